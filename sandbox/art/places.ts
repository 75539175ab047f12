/*
 * Landscapes and still scenes in the same form as the other drawings: backdrop names, three sky
 * colours and SVG markup in a space 256 units high. picture reads the finished strings, so markup
 * put together by sail or by a loop gets its gradients just like markup written out by hand. Depth
 * comes from paint order alone, which is why many shapes run on beneath the ones that follow them.
 */
import { both, type Drawing } from '#sandbox/art/Drawing.ts'

/**
 * The five circles of the cloud are shaded one by one, but the filter on their group gives them a
 * single outline. Cloud and flame come before the cone, which hides the flame's foot. The bright
 * ellipse at the crater spans 94 to 162, exactly the width of the lava's upper edge, and covers
 * that straight edge. The dark flank ends at the cone's own corner (250, 250).
 */
export const volcano: Drawing = {
  backdrop: ['rays'],
  sky: ['3a1050', 'ff5d3a', 'ffb13d'],
  figure: `
<g filter="url(#solid)" fill="url(#orb-ffe9cf)"><circle cx="82" cy="46" r="26"/><circle cx="176" cy="40" r="28"/><circle cx="128" cy="30" r="34"/><circle cx="106" cy="64" r="20"/><circle cx="152" cy="64" r="20"/></g>
<path fill="#ffdf6b" d="M110 108C104 84 116 76 128 62C140 76 152 84 146 108Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-6b3048)" d="M96 98H160C172 150 206 204 250 250H6C50 204 84 150 96 98Z"/>
<path fill="url(#lit-ff8a1f)" d="M94 98H162C166 116 160 124 158 142C156 160 146 158 146 142C144 130 134 132 134 148C136 178 132 206 122 206S108 178 112 154C112 138 102 138 100 152C98 166 88 160 90 140C92 122 92 112 94 98Z"/></g>
<ellipse cx="128" cy="98" rx="34" ry="9" fill="#ffe88a"/>
<path fill="#3a1530" opacity=".5" d="M170 130C186 176 216 216 250 250H160C176 216 176 170 170 130Z"/>
<g fill="#ffd45c"><circle cx="52" cy="104" r="6"/><circle cx="210" cy="112" r="7"/><circle cx="70" cy="136" r="4"/><circle cx="192" cy="88" r="4"/></g>`,
}

/**
 * The dark side and the snow reuse the summit (128, 26), and the dark side also the right foot
 * (268, 256), so moving the mountain means changing them together. The trail is a dashed line:
 * dashes of 1 with round caps 7 wide become dots 12 units apart. The flag starts at y=-2, so a
 * sliver of it is cut off at the top.
 */
export const mountain: Drawing = {
  backdrop: ['hills'],
  sky: ['ff7e6b', 'ffd6a0', 'fff2c4'],
  figure: `
<circle cx="186" cy="74" r="40" fill="url(#orb-fff3b0)"/>
<g filter="url(#solid)"><path fill="url(#lit-4b5fa8)" d="M128 26L268 256H-12Z"/></g>
<path fill="#26316e" opacity=".65" d="M128 26L268 256H150L166 190L140 140L152 92Z"/>
<path fill="#fff" d="M128 26L174 102L156 94L146 118L130 96L112 120L102 98L82 102Z"/><path fill="#c6d2f2" d="M128 26L174 102L156 94L146 118L138 106L146 82Z"/>
<path fill="none" stroke="#ffd76a" stroke-width="7" stroke-linejoin="round" stroke-linecap="round" stroke-dasharray="1 11" d="M88 250L150 226L86 196L146 172L104 146L134 128"/>
<path d="M128 28V-2" stroke="#5c2a20" stroke-width="4"/><path fill="url(#lit-e5344a)" d="M129 -2L162 8L129 20Z"/>`,
}

/**
 * Each of the three large crystals is a full shape with a lighter left face over it that shares
 * its outer corners; the small pink ones have one face. The ground comes after them and hides
 * their flat feet at y=214 to 222. It has its own filter, so its edge shows against the crystals,
 * and it reaches from -300 to 520 to fill wide pictures.
 */
export const crystals: Drawing = {
  backdrop: ['stars'],
  sky: ['06293d', '0d7a86', '3dffd8'],
  figure: `
<g filter="url(#solid)">
<path fill="url(#lit-8a5cff)" d="M58 110L86 84L104 118L110 214H52Z"/><path fill="url(#lit-b697ff)" d="M58 110L86 84L82 214H52Z"/>
<path fill="url(#lit-8a5cff)" d="M174 96L204 116L208 214H152Z"/><path fill="url(#lit-b697ff)" d="M174 96L204 116L186 214H152Z"/>
<path fill="url(#lit-18b7c9)" d="M128 14L164 64L158 222H98L92 64Z"/><path fill="url(#lit-6ff2ec)" d="M128 14L92 64L98 222H122L126 72Z"/>
<path fill="url(#lit-ff5fb0)" d="M20 164L40 146L60 170L66 222H24Z"/><path fill="url(#lit-ff5fb0)" d="M212 160L232 146L240 172L232 222H200Z"/>
</g>
<path fill="#fff" opacity=".7" d="M128 14L164 64L126 72L92 64Z"/>
<g filter="url(#solid)"><path fill="url(#lit-4a3a52)" d="M-300 214C-180 196 -60 216 6 206C40 194 70 212 100 204S170 212 200 202S240 206 252 208C340 216 420 196 520 212V262H-300Z"/></g>
<g fill="#fff"><path d="M210 40L214 54L228 58L214 62L210 76L206 62L192 58L206 54ZM42 72L45 82L55 85L45 88L42 98L39 88L29 85L39 82Z"/></g>`,
}

/**
 * The panes fill exactly the gap between the upper ledge and the base, y=98 to 202. Then come the
 * flame, its pale core and, last, the posts and thin bars, which have to follow the flame to
 * appear in front of it. The roof, ledges and foot are one path, so one gradient runs over their
 * whole height instead of starting again on each piece.
 */
export const lantern: Drawing = {
  backdrop: ['trees'],
  sky: ['05060f', '123040', 'ff9a3c'],
  figure: `
<path d="M128 -10V26" stroke="#c9a46a" stroke-width="5"/>
<g filter="url(#solid)">
<path fill="none" stroke="#a87a3c" stroke-width="9" d="M88 76C88 14 168 14 168 76"/>
<path fill="url(#lit-8a5a2a)" d="M128 50L178 84H78ZM70 84H186V98H70ZM74 202H182V216H74ZM86 216H170L162 236H94Z"/></g>
<path fill="#ffb54a" d="M82 98H174V202H82Z"/><path fill="#ffe9a6" opacity=".8" d="M96 98H160V202H96Z"/>
<path fill="#ff7a1f" d="M128 116C156 146 154 190 128 194C102 190 100 146 128 116Z"/><path fill="#fffbe0" d="M128 146C142 164 140 188 128 190C116 188 114 164 128 146Z"/>
<g filter="url(#solid)" fill="url(#lit-8a5a2a)"><path d="M78 98H88V202H78ZM168 98H178V202H168Z"/></g><path d="M112 98V202M144 98V202" stroke="#8a5a2a" stroke-width="4" opacity=".8"/>
<g fill="#ffd98a"><circle cx="38" cy="120" r="4"/><circle cx="220" cy="90" r="5"/><circle cx="208" cy="170" r="3.5"/><circle cx="48" cy="186" r="5"/><circle cx="30" cy="62" r="3"/></g>`,
}

/**
 * Stems come before their caps, which hide the stems' upper ends. The dark band under the large
 * cap starts with the same curve as the cap's lower edge, from (34, 130) to (230, 130), and lies
 * over the stem as its shadow; reshaping the cap means reshaping the band. The ground is painted
 * first, so the stems stand on it with their feet visible.
 */
export const mushroom: Drawing = {
  backdrop: ['stars', 'trees'],
  sky: ['10164d', '4a3fb0', '7cf0ff'],
  figure: `
<path fill="#141544" d="M-256 226C-60 214 60 220 128 216S330 214 512 228V256H-256Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-e9dcff)" d="M52 168H70L76 230H46Z"/><path fill="url(#orb-ff8ac2)" d="M60 124C88 124 100 150 98 170C82 178 38 178 22 170C20 150 32 124 60 124Z"/>
<path fill="url(#lit-f3ecff)" d="M112 124H152C150 160 156 200 168 232H98C110 200 114 160 112 124Z"/>
<path fill="url(#orb-25c8d8)" d="M132 22C194 22 232 80 230 130C196 150 68 150 34 130C32 80 70 22 132 22Z"/></g>
<path fill="#0c6f96" opacity=".7" d="M34 130C68 150 196 150 230 130C214 160 160 156 132 156S50 160 34 130Z"/>
<g fill="#d6fff6"><ellipse cx="104" cy="64" rx="18" ry="14"/><ellipse cx="166" cy="78" rx="15" ry="13"/><ellipse cx="80" cy="108" rx="13" ry="9"/><ellipse cx="136" cy="112" rx="16" ry="9"/><ellipse cx="202" cy="112" rx="11" ry="9"/></g>
<g fill="#fff7a8"><circle cx="206" cy="186" r="5"/><circle cx="222" cy="158" r="3.5"/><circle cx="190" cy="210" r="4"/><circle cx="24" cy="92" r="4"/></g>`,
}

/**
 * The bone given to both is a whole one, running from corner to corner, unlike the eye socket and
 * teeth further down, which lie on one side. It is painted first so that the skull covers its
 * middle. The tooth line at x=128 lies on the middle line and is written once, outside both, as
 * are the nose and the crack, which belongs on the right side only.
 */
export const skull: Drawing = {
  backdrop: ['rays'],
  sky: ['0d1f14', '2f7a3c', 'a8ff5c'],
  figure: `
<g filter="url(#solid)">${both('<path fill="url(#lit-e8dcc0)" d="M16 184C8 170 26 160 36 172C48 164 58 178 50 188L206 222C216 214 230 224 222 234C228 248 210 256 202 244L44 206C32 214 18 204 24 196C16 196 12 190 16 184Z"/>')}</g>
<g filter="url(#solid)">
<path fill="url(#orb-fff6e0)" d="M128 18C188 18 216 60 214 108C212 138 196 152 184 160L180 200C164 214 92 214 76 200L72 160C60 152 44 138 42 108C40 60 68 18 128 18Z"/></g>
${both(`<path fill="#12240f" d="M116 118C114 142 92 154 74 146C56 136 60 104 84 100C104 98 116 104 116 118Z"/><circle cx="90" cy="124" r="10" fill="#b4ff4a"/><circle cx="90" cy="124" r="4" fill="#fff"/>
<path d="M106 178V206M88 174V202" stroke="#8c7f62" stroke-width="5" stroke-linecap="round"/>`)}
<path fill="#12240f" d="M128 138L140 164L128 158L116 164Z"/><path d="M128 180V208" stroke="#8c7f62" stroke-width="5" stroke-linecap="round"/>
<path fill="none" stroke="#c9b98f" stroke-width="5" stroke-linejoin="round" d="M150 22L142 42L156 54L146 72"/>`,
}

/**
 * One sail pointing straight up from the hub at (128, 92), turned about that point by angle in
 * degrees. The cloth hangs only to the right of the spar, so sails turned round the hub all trail
 * the same way. Like petal among the machines, it isn't exported and so doesn't count as a
 * picture.
 */
const sail = (angle: number) =>
  `<g transform="rotate(${angle} 128 92)"><path fill="url(#lit-7a4a2a)" d="M124 -14H132V92H124Z"/><path fill="url(#lit-fffaf0)" d="M132 -10H160V66L132 76Z"/><path d="M132 8H160M132 26H160M132 44H160M146 -10V70" stroke="#c9a878" stroke-width="2.5"/></g>`

/**
 * The sails stand a quarter turn apart, starting at 22 degrees; the first one's tip lands near
 * (168, -6), just past the upper edge. map also passes an index, which sail ignores. The hub
 * follows to cover the crossing spars. For the tulips, place picks the colour that belongs to each
 * x, so both lists need the same length: a fifth x alone would ask for lit-undefined, which has no
 * gradient.
 */
export const windmill: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['3f9ae0', 'ffe6b0', 'fffbe0'],
  figure: `
<path fill="#6fb84a" d="M-256 218C-60 206 60 226 128 218S330 206 512 220V256H-256Z"/>
<g filter="url(#solid)"><path fill="url(#lit-f0dcc0)" d="M98 96H158L176 236H80Z"/><path fill="url(#lit-d8543a)" d="M86 100C88 62 108 46 128 46S168 62 170 100Z"/></g>
<path fill="#6b3a22" d="M114 236V204A14 16 0 0 1 142 204V236Z"/><path fill="#8fd4f0" d="M118 140A10 10 0 0 1 138 140V158H118Z"/><path d="M128 132V158M118 146H138" stroke="#6b3a22" stroke-width="3"/>
<g filter="url(#solid)">${[22, 112, 202, 292].map(sail).join('')}</g>
<g filter="url(#solid)"><circle cx="128" cy="92" r="13" fill="url(#orb-ffc534)"/></g>
${[22, 50, 196, 226]
  .map(
    (x, place) =>
      `<path d="M${x} 252V226" stroke="#2f7a3c" stroke-width="4"/><path fill="url(#lit-${['ff5f7d', 'ffc22e', 'b45cff', 'ff5f7d'][place]})" d="M${x - 10} 204L${x - 4} 212L${x} 202L${x + 4} 212L${x + 10} 204C${x + 12} 224 ${x + 6} 230 ${x} 230S${x - 12} 224 ${x - 10} 204Z"/>`,
  )
  .join('')}`,
}
