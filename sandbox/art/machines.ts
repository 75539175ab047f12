/*
 * Scenes of vehicles, robots and space as plain data: backdrop layers, three sky colours and a
 * string of SVG markup for the figure. The markup uses a space 256 units high, whose x=128 picture
 * places at the chosen middle, and its parts paint in the order they are written, so later ones
 * cover earlier ones. It refers to url(#solid) and to fills such as lit-1d3fae or orb-ff5a48 that
 * it doesn't define; picture adds the filter and builds the gradients from the names it finds. An
 * exported name becomes a key of drawings, the argument of renderPicture and the seed of the
 * backdrop's random numbers, so renaming one can change its picture.
 */
import { both, type Drawing } from '#sandbox/art/Drawing.ts'

/**
 * The sky's first two colours run from top to bottom and the third makes the glow; they have no #
 * because picture adds it. The road spans x -256 to 512 since a wide picture shows more than 0 to
 * 256: at 512 by 256 it shows about -179 to 333. The body shapes given to both stop at x=128, the
 * middle line, while the two stripes are written out in full and the glint stays on one side.
 */
export const car: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['d9481c', 'ffb04a', 'ffe08a'],
  figure: `
<path fill="#7a2a12" d="M-256 198H512V256H-256Z"/><path fill="#fff" opacity=".16" d="M112 198H144L196 256H60Z"/>
${both('<path fill="#ffd9a0" opacity=".7" d="M40 206C10 214 -6 190 -26 204C-34 178 -8 168 6 176C10 156 36 160 44 176Z"/>')}
<g filter="url(#solid)">
${both(`<path fill="url(#lit-23202f)" d="M34 168H74V222C74 228 70 230 66 230H44C38 230 34 226 34 220Z"/>
<path fill="url(#lit-1d3fae)" d="M128 62H86C74 62 66 70 60 82L44 118H128Z"/>
<path fill="url(#lit-2d64f2)" d="M128 112H54C36 116 24 130 22 150V190C22 198 28 202 36 202H128Z"/>`)}
</g>
${both(`<path fill="url(#lit-a8e3ff)" d="M128 70H92C84 70 79 76 75 84L62 112H128Z"/>
<path fill="#fffbd1" d="M34 142L84 152C80 164 66 168 50 166C38 162 32 154 34 142Z"/><path fill="#141225" d="M128 176H74L86 198H128Z"/>`)}
<path fill="#fff" d="M108 112H121V174H108ZM135 112H148V174H135Z"/><path fill="#fff" opacity=".5" d="M96 72H112L90 110H72Z"/>`,
}

/**
 * The disc is an arc of radius 70 round (128, 100), cut flat at y=154, where the dark horizon
 * strip hides the cut. Three bars of 4, 6 and 9 units cross it, thicker towards the bottom. The
 * two cyan strokes repeat the curves of the road's outline, so a change to the road has to be made
 * in them too. The strokes end at y=262, which keeps their ends below the lower edge at 256.
 */
export const neonRoad: Drawing = {
  backdrop: ['stars', 'grid'],
  sky: ['1a0650', 'f0348e', 'ff4fd8'],
  figure: `
<path fill="url(#lit-ff9d2e)" d="M83.5 154A70 70 0 1 1 172.5 154Z"/>
<path fill="#b02a8c" d="M58 104H198V108H58ZM60 118H196V124H60ZM68 134H188V143H68Z"/>
<path fill="#120634" d="M-256 154H512V158H-256Z"/>
<path fill="#0d0726" d="M120 156C150 168 176 176 168 192C158 212 70 214 34 262H226C236 228 238 204 214 186C196 172 160 164 136 156Z"/>
<path fill="none" stroke="#33f0ff" stroke-width="5" d="M120 156C150 168 176 176 168 192C158 212 70 214 34 262"/><path fill="none" stroke="#33f0ff" stroke-width="5" d="M136 156C160 164 196 172 214 186C238 204 236 228 226 262"/>
<path fill="none" stroke="#fff27a" stroke-width="5" stroke-dasharray="9 8" d="M130 158C160 168 196 178 190 198C182 218 148 224 130 262"/>`,
}

/**
 * The rails and sleepers come before the engine, which therefore covers their far ends; the lower
 * sleeper is wider, 40 against 64 at its outer end, and so looks nearer. The snow on the roof is
 * already symmetrical, from 74 to 182, and stands outside both. The halo of radius 46 is painted
 * after the lamp, so it veils the lamp as well as the front around it.
 */
export const train: Drawing = {
  backdrop: ['stars', 'hills'],
  sky: ['16356e', 'a9d8f5', 'e8f7ff'],
  figure: `
<path fill="#eaf6ff" d="M-256 206C-60 196 60 212 128 204S330 196 512 208V256H-256Z"/>
${both('<path fill="#5b6f94" d="M92 216H106L70 256H44Z"/><path fill="#8a6a58" d="M128 226H64L58 234H128ZM128 244H48L40 254H128Z"/>')}
<g filter="url(#solid)">
${both(`<path fill="url(#lit-1f8a6d)" d="M128 34H92C66 34 52 50 50 76L44 180C44 192 52 198 64 198H128Z"/>
<path fill="url(#lit-e8b23a)" d="M128 140H47L45 158H128Z"/><path fill="url(#lit-8e2f2a)" d="M128 194H50L36 222C62 230 98 232 128 232Z"/>`)}
<path fill="url(#lit-fbfdff)" d="M74 40C84 22 108 24 128 24S172 22 182 40C164 48 148 40 128 46S92 48 74 40Z"/>
</g>
${both('<path fill="url(#lit-bfeaff)" d="M120 62H92C80 62 74 68 73 80L71 116H120Z"/><circle cx="72" cy="176" r="9" fill="url(#orb-ff5a48)"/>')}
<circle cx="128" cy="150" r="25" fill="#5c3d12"/><circle cx="128" cy="150" r="19" fill="#fff7c2"/>
<circle cx="128" cy="150" r="46" fill="#fff4b0" opacity=".3"/>
<g fill="#fff"><circle cx="26" cy="60" r="5"/><circle cx="226" cy="40" r="6"/><circle cx="214" cy="112" r="4"/><circle cx="18" cy="132" r="4"/><circle cx="238" cy="168" r="5"/></g>`,
}

/**
 * The armour plates share one solid group, which gives them a common outer edge and shadow instead
 * of one for each plate. Their order matters: the orange parts lie on the pale head and the chin
 * comes last. The visor is three shapes, each inside the one before, left outside the filter so
 * that it stays flat. The slots below narrow by 4 units a step, 32, 28 and 24, evenly about x=128.
 */
export const mecha: Drawing = {
  backdrop: ['city'],
  sky: ['1d1a66', 'ff6f5a', 'ff9a7a'],
  figure: `
<g filter="url(#solid)">
${both(`<path fill="url(#lit-39485c)" d="M52 64L28 14L46 16L74 62ZM30 108H56V176H40L22 158V120Z"/>
<path fill="url(#lit-6b7f95)" d="M128 208H92L70 182V150H128Z"/>
<path fill="url(#lit-e9edf2)" d="M128 30L84 40L52 74L44 130L60 150L128 150Z"/>
<path fill="url(#lit-e8632c)" d="M128 30L112 34L106 96H128ZM60 150L48 196L80 232L102 236L92 196L74 178Z"/>
<path fill="url(#lit-dfe5ec)" d="M128 186H104L98 204L110 238H128Z"/>`)}
</g>
${both('<path fill="#0e1826" d="M128 112L58 100L54 130L74 144H128Z"/><path fill="#3df2e0" d="M116 122L66 111L65 126L80 135H116Z"/><path fill="#dcfffb" d="M110 125L72 116L72 121L108 130Z"/>')}
<path fill="#0e1826" d="M112 196H144V201H112ZM114 208H142V213H114ZM116 220H140V225H116Z"/>
<circle cx="128" cy="64" r="11" fill="url(#orb-3df2e0)"/>`,
}

/**
 * The ring is two half ellipses with the planet painted between them: the darker upper half goes
 * behind, the brighter lower half in front. Both turn by -20 degrees about the same point, or
 * their ends wouldn't meet. The front half has its filter outside the rotation, so its light and
 * shadow still fall straight down. The small blue ball comes last and may cover anything.
 */
export const planet: Drawing = {
  backdrop: ['stars'],
  sky: ['1b1258', '7a2f9c', 'ff8a6b'],
  figure: `
<g transform="rotate(-20 128 128)"><path fill="none" stroke="#c98a5c" stroke-width="16" d="M6 128A122 34 0 0 1 250 128"/></g>
<g filter="url(#solid)"><circle cx="128" cy="124" r="80" fill="url(#orb-ff7d4d)"/></g>
<path fill="#ffd08a" opacity=".55" d="M58 84C94 96 150 62 182 66C192 74 198 84 202 92C160 90 100 120 50 100Z"/>
<path fill="#a82d5e" opacity=".45" d="M48 130C96 146 160 104 208 120C208 130 207 138 204 146C160 134 106 168 54 154Z"/>
<g filter="url(#solid)"><g transform="rotate(-20 128 128)"><path fill="none" stroke="#ffe3a3" stroke-width="16" stroke-linecap="round" d="M6 128A122 34 0 0 0 250 128"/></g></g>
<g filter="url(#solid)"><circle cx="208" cy="206" r="22" fill="url(#orb-8fd6ff)"/></g>`,
}

/**
 * The rocket is drawn upright and then turned by 40 degrees about (128, 128), so its coordinates
 * may leave the range 0 to 256. The nose at (128, -4) lands near (213, 27) and the flame's tip at
 * (128, 282) near (29, 246), both inside. New parts of it belong in the rotated group. The flame
 * comes before the hull, which hides its upper end.
 */
export const rocket: Drawing = {
  backdrop: ['stars'],
  sky: ['04143d', '1577b8', '58e0ff'],
  figure: `
<circle cx="210" cy="44" r="66" fill="url(#orb-f3f6ff)"/><g fill="#b9c3dd"><circle cx="192" cy="40" r="12"/><circle cx="226" cy="70" r="9"/><circle cx="222" cy="20" r="7"/></g>
<g transform="rotate(40 128 128)">
<path fill="#ff6a2b" d="M98 186C92 226 108 246 128 282C148 246 164 226 158 186Z"/><path fill="#ffe066" d="M110 186C106 214 118 228 128 250C138 228 150 214 146 186Z"/>
<g filter="url(#solid)">
${both('<path fill="url(#lit-e23a4e)" d="M90 120C66 136 56 164 60 200L98 184Z"/>')}
<path fill="url(#lit-f7f9ff)" d="M128 -4C168 30 176 84 168 130C164 156 158 174 154 190H102C98 174 92 156 88 130C80 84 88 30 128 -4Z"/>
<path fill="url(#lit-e23a4e)" d="M128 -4C148 14 160 34 166 56H90C96 34 108 14 128 -4Z"/>
<path fill="url(#lit-e23a4e)" d="M120 140H136V204H120Z"/></g>
<circle cx="128" cy="94" r="25" fill="url(#lit-8b97b8)"/><circle cx="128" cy="94" r="17" fill="url(#orb-35b6f0)"/></g>`,
}

/**
 * Three shapes hang from the same top point (128, 12) and end at y=168, each narrower than the one
 * before: 50 to 206, 88 to 168, 112 to 144. Painted in that order they read as stripes, and the
 * shared filter shades them as one body. The ropes come first, so the envelope and the basket
 * cover their ends. The clouds take their opacity from their group and have none of their own.
 */
export const balloon: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['2f8df5', 'c6ecff', 'ffffff'],
  figure: `
<g fill="#fff" opacity=".92"><path d="M-6 92C-2 74 18 74 24 84C36 78 50 88 48 100H-10ZM192 188C194 170 214 166 222 178C238 172 252 184 252 198H188Z"/></g>
<path d="M94 158L112 204M162 158L144 204" stroke="#6b3f22" stroke-width="4"/>
<g filter="url(#solid)">
<path fill="url(#lit-f2473f)" d="M128 12C186 12 212 54 206 94C200 128 172 146 162 168H94C84 146 56 128 50 94C44 54 70 12 128 12Z"/>
<path fill="url(#lit-ffc83a)" d="M128 12C160 22 174 60 168 96C164 130 152 150 148 168H108C104 150 92 130 88 96C82 60 96 22 128 12Z"/>
<path fill="url(#lit-fffaf0)" d="M128 12C142 30 146 64 144 96C142 130 138 150 136 168H120C118 150 114 130 112 96C110 64 114 30 128 12Z"/>
<path fill="url(#lit-a8642f)" d="M104 200H152L146 238C146 242 142 244 138 244H118C114 244 110 242 110 238Z"/></g>
<path d="M107 214H149M109 228H147" stroke="#6b3a18" stroke-width="4"/>`,
}

/**
 * One petal with the tooth above it, drawn for the twelve o'clock position of a wheel round (128,
 * 128). The tooth reaches from y=44 up to 16, beyond the wheel's rim at y=42, and the petal's
 * lower tip stops 10 units short of the centre, where the hub covers it. It isn't exported, since
 * every export here would become a picture of its own in drawings.
 */
const petal =
  '<path fill="url(#lit-f4b63f)" d="M114 44L118 16H138L142 44Z"/><path fill="url(#lit-ff7fa0)" d="M128 42C152 58 152 92 128 118C104 92 104 58 128 42Z"/>'

/**
 * Eight copies of the petal stand 45 degrees apart. The filter wraps the wheel and the copies
 * together, so light falls from the same side on each of them and the teeth join the rim without a
 * seam. The whole head is moved up by 14, which puts the top tooth at y=2 and covers the upper end
 * of the stem, painted earlier. The sixteen fills of the copies need just two gradients, as paints
 * drops repeated names.
 */
export const gearFlower: Drawing = {
  backdrop: ['rays'],
  sky: ['0e7a6b', '9be3b0', 'fbffd0'],
  figure: `
<g filter="url(#solid)"><path fill="url(#lit-2f9c52)" d="M120 180H136V270H120ZM132 236C150 204 190 200 214 214C200 240 160 250 132 244ZM124 252C106 224 70 218 46 230C60 254 96 264 124 260Z"/></g>
<g transform="translate(0 -14)"><g filter="url(#solid)"><circle cx="128" cy="128" r="86" fill="url(#lit-d48a22)"/>
${[0, 45, 90, 135, 180, 225, 270, 315].map((angle) => `<g transform="rotate(${angle} 128 128)">${petal}</g>`).join('')}</g>
<g filter="url(#solid)"><circle cx="128" cy="128" r="34" fill="url(#orb-ffd95c)"/></g><circle cx="128" cy="128" r="13" fill="#6b3a12"/></g>`,
}

/**
 * Parts overlap so that no gaps show: the feet start at y=226 under a body that ends at 232, and
 * the body starts at 176 under a head that reaches 184. The face is painted after the filtered
 * group and so gets no edge or shadow. The spanner has its own filter group and turns by 24
 * degrees about (214, 206), a point on its handle, which keeps it in place when the angle changes.
 */
export const robot: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['1c6f7a', '8fe0c0', 'fbffd0'],
  figure: `
<g filter="url(#solid)"><path fill="url(#lit-6b7f95)" d="M123 20H133V54H123Z"/><circle cx="128" cy="18" r="13" fill="url(#orb-ff5a48)"/>
${both('<path fill="url(#lit-6b7f95)" d="M26 96H46V138H26C18 138 14 132 14 126V108C14 102 18 96 26 96Z"/><path fill="url(#lit-6b7f95)" d="M84 226H112V244H76C76 234 78 228 84 226Z"/>')}
<path fill="url(#lit-e8a53a)" d="M84 176H172L180 232H76Z"/>
<path fill="url(#lit-ffc95c)" d="M62 48H194C208 48 216 56 216 70V162C216 176 208 184 194 184H62C48 184 40 176 40 162V70C40 56 48 48 62 48Z"/></g>
<rect x="60" y="70" width="136" height="88" rx="20" fill="#12303c"/><path fill="#fff" opacity=".12" d="M80 70H124L96 158H80C68 158 60 150 60 138V90C60 78 68 70 80 70Z"/>
${both('<path d="M84 114C88 98 104 98 108 114" stroke="#5cffe0" stroke-width="8" stroke-linecap="round" fill="none"/>')}
<path d="M114 130C120 138 136 138 142 130" stroke="#5cffe0" stroke-width="6" stroke-linecap="round" fill="none"/>
<g fill="#a86f1a"><circle cx="54" cy="62" r="4"/><circle cx="202" cy="62" r="4"/><circle cx="54" cy="170" r="4"/><circle cx="202" cy="170" r="4"/></g>
<path fill="#e8354f" d="M128 222C112 210 108 204 110 198C114 190 124 192 128 199C132 192 142 190 146 198C148 204 144 210 128 222Z"/>
<g transform="rotate(24 214 206)"><g filter="url(#solid)"><path fill="url(#lit-dfe5ec)" d="M207 176V246H221V176C232 170 236 158 232 146L222 156H206L196 146C192 158 196 170 207 176Z"/></g></g>`,
}

/**
 * Two translucent beams overlap, which makes the inner one look brighter, and the ground painted
 * over them hides their feet. The dome is opaque, so the pilot is painted on top of it and the
 * pale streak after that makes it look like glass. The hull follows and covers the lower ends of
 * both. Its darker underside repeats the lower rim of the first hull shape; the two curves have to
 * stay equal.
 */
export const ufo: Drawing = {
  backdrop: ['stars', 'hills'],
  sky: ['0d1a4a', '2f6f8a', '9affc8'],
  figure: `
<path fill="#d8ffb0" opacity=".35" d="M96 118H160L214 256H42Z"/><path fill="#f4ffd8" opacity=".35" d="M112 118H144L176 256H80Z"/>
<path fill="#1c4a34" d="M-256 232C-60 222 60 238 128 232S330 222 512 234V256H-256Z"/>
<g filter="url(#solid)"><path fill="url(#orb-b8f4ff)" d="M78 82C78 34 100 16 128 16S178 34 178 82Z"/></g>
<g filter="url(#solid)"><path fill="url(#orb-6fdc5a)" d="M128 38C146 38 154 52 152 66C150 78 140 86 128 86S106 78 104 66C102 52 110 38 128 38Z"/></g>
${both('<ellipse cx="117" cy="64" rx="6" ry="9" fill="#10240f" transform="rotate(-16 117 64)"/>')}
<path fill="#fff" opacity=".55" d="M92 66C92 46 100 32 112 26C104 40 102 54 102 70C98 76 92 74 92 66Z"/>
<g filter="url(#solid)"><path fill="url(#lit-9a8cff)" d="M12 100C40 70 216 70 244 100C226 132 176 138 128 138S30 132 12 100Z"/><path fill="url(#lit-5b49c8)" d="M12 100C60 116 196 116 244 100C226 132 176 138 128 138S30 132 12 100Z"/></g>
<g fill="#ffe66a"><circle cx="58" cy="116" r="7"/><circle cx="104" cy="123" r="7"/><circle cx="152" cy="123" r="7"/><circle cx="198" cy="116" r="7"/></g>
<g filter="url(#solid)"><circle cx="128" cy="194" r="29" fill="url(#orb-8be06a)"/><path fill="url(#lit-4fb04a)" d="M98 188C96 214 112 228 128 228C118 216 112 202 98 188ZM158 188C160 214 144 228 128 228C138 216 144 202 158 188Z"/></g>
<path d="M128 170V220M128 190C118 186 112 180 110 174M128 190C138 186 144 180 146 174" stroke="#e6ffd0" stroke-width="3.5" fill="none" stroke-linecap="round"/>`,
}

/**
 * The barrel, turret, hull and track are painted from back to front, each covering the joint of
 * the one before. The wheels take their gradient from their group, yet it is fitted to each
 * circle, so each looks round. The flowers are given as x, y and size; three ellipses through the
 * centre at 0, 60 and 120 degrees make six petals. Moving comes before scaling, so size leaves the
 * position alone: the last flower sits at the muzzle, (252, 52), with petals 13.5 long.
 */
export const tank: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['3a7fa8', 'ffd08a', 'fff6d0'],
  figure: `
<path fill="#5aa04a" d="M-256 208C-60 196 60 214 128 208S330 196 512 210V256H-256Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-5a6f3a)" d="M150 74L246 46L250 60L158 96Z"/><path fill="url(#lit-48592e)" d="M236 42L256 36L260 62L242 68Z"/>
<path fill="url(#lit-7d9448)" d="M70 116C72 76 92 56 124 56C158 56 172 76 176 116Z"/><path fill="url(#lit-5a6f3a)" d="M96 46H140V60H96Z"/>
<path fill="url(#lit-94ad56)" d="M30 112H206L240 152H14Z"/>
<path fill="url(#lit-3a3d36)" d="M42 148H214C240 148 248 166 240 182C230 208 214 216 196 216H60C42 216 26 208 16 182C8 166 16 148 42 148Z"/></g>
<g fill="url(#orb-8fa35a)"><circle cx="48" cy="178" r="18"/><circle cx="88" cy="186" r="18"/><circle cx="128" cy="186" r="18"/><circle cx="168" cy="186" r="18"/><circle cx="208" cy="178" r="18"/></g>
<g fill="#2a2c26"><circle cx="48" cy="178" r="6"/><circle cx="88" cy="186" r="6"/><circle cx="128" cy="186" r="6"/><circle cx="168" cy="186" r="6"/><circle cx="208" cy="178" r="6"/></g>
<path fill="#fff" d="M118 74L123 86L136 87L126 95L129 108L118 101L107 108L110 95L100 87L113 86Z"/>
${[
  [34, 226, 1],
  [84, 238, 0.8],
  [150, 234, 1.1],
  [214, 232, 0.9],
  [252, 52, 0.9],
]
  .map(
    ([x, y, size]) =>
      `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff">${[0, 60, 120].map((angle) => `<ellipse rx="15" ry="5" transform="rotate(${angle})"/>`).join('')}<circle r="6" fill="#ffc22e"/></g>`,
  )
  .join('')}`,
}
