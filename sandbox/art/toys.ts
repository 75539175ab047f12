/*
 * Builds drawings of toys, instruments, food and other objects in the same form: backdrop names,
 * three colours and SVG markup painted from back to front. Most figures are one string, while the
 * playing cards and the game tiles are put together from small functions that return markup. Those
 * functions are constants called while the module loads, so they have to stand above the drawings
 * that use them. Where a shape is symmetric, one side is often passed to both, with its middle at
 * x = 128. Gradient and filter ids are only referred to here, never defined.
 */
import { both, type Drawing } from '#sandbox/art/Drawing.ts'

/**
 * The card turns about (128, 250), 64 units below its lower edge at 186, so cards with different
 * angles spread like a hand. At 26 degrees the centre moves from (128, 111) to about (189, 125).
 * The sign is drawn for the upright card, centred on (128, 111), and turns along with it. The
 * colour is six hex digits without #, because it becomes part of a gradient id.
 */
const card = (angle: number, colour: string, sign: string) => `
<g transform="rotate(${angle} 128 250)"><g filter="url(#solid)"><rect x="76" y="36" width="104" height="150" rx="14" fill="url(#lit-fffaf0)"/></g>
<rect x="86" y="46" width="84" height="130" rx="8" fill="url(#lit-${colour})"/>${sign}</g>`

/**
 * The upright card is joined last and so lies on top of the two tilted ones. Its sun has shorter
 * rays at the sides: they end 37 from the centre, and the round cap adds 3.5, which stays within
 * the panel's half width of 42. The upper and lower rays have more room and reach 41.
 */
export const cards: Drawing = {
  backdrop: ['rays', 'sea'],
  sky: ['0b4f8a', '38c0c8', 'c8fff0'],
  figure:
    card(
      -26,
      '3b3f9c',
      '<path fill="#ffe9a8" d="M140 78A36 36 0 1 0 156 130A30 30 0 1 1 140 78Z"/>',
    ) +
    card(
      26,
      '1f9e6e',
      '<path fill="#eaffd8" d="M128 70L137 100L168 111L137 122L128 152L119 122L88 111L119 100Z"/>',
    ) +
    card(
      0,
      'e5434a',
      `<circle cx="128" cy="111" r="21" fill="#ffe27a"/>
<path stroke="#ffe27a" stroke-width="7" stroke-linecap="round" d="M128 78V70M128 152V144M95 111H91M165 111H161M104 87L100 83M156 139L152 135M104 135L100 139M156 83L152 87"/>`,
    ),
}

/**
 * Moves first and turns second, so the tile rotates about its own origin and the face is drawn in
 * coordinates around zero. The ivory front spans y from -62 to 56, which puts its middle at -3,
 * not 0. The green back reaches down to 70 and shows as a strip of 14 below the front.
 */
const tile = (x: number, y: number, angle: number, face: string) => `
<g transform="translate(${x} ${y}) rotate(${angle})"><g filter="url(#solid)"><rect x="-44" y="-52" width="88" height="122" rx="14" fill="url(#lit-1f9960)"/>
<rect x="-44" y="-62" width="88" height="118" rx="14" fill="url(#lit-fffdf2)"/></g>${face}</g>`

/**
 * Three circles on one centre, the middle one in the ivory of the tile so that it looks like a
 * gap. The default size of 13 gives radii 13, 7.8 and 4.16. Unlike in card, the colour gets its #
 * here and is a plain fill.
 */
const dot = (x: number, y: number, colour: string, size = 13) =>
  `<circle cx="${x}" cy="${y}" r="${size}" fill="#${colour}"/><circle cx="${x}" cy="${y}" r="${size * 0.6}" fill="#fffdf2"/><circle cx="${x}" cy="${y}" r="${size * 0.32}" fill="#${colour}"/>`

/**
 * The first tile has two columns of three dots, with rows at -3 and 31 above and below it. Two
 * dots of radius 13 thus keep 5 units between them. Joining with an empty string matters, since
 * the default comma would end up as text in the markup. The single large dot sits on the tile
 * painted last, in front.
 */
export const tiles: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['7a1f2b', 'd9713a', 'ffd98a'],
  figure:
    tile(
      74,
      96,
      -14,
      [-34, -3, 28].map((y) => dot(-18, y, '1b6fb8') + dot(18, y, '1b6fb8')).join(''),
    ) +
    tile(
      184,
      100,
      13,
      '<path stroke="#1f9960" stroke-width="11" stroke-linecap="round" d="M-20 -38V-14M0 -38V-14M20 -38V-14M-20 8V34M20 8V34"/><path stroke="#d8343f" stroke-width="11" stroke-linecap="round" d="M0 8V34"/>',
    ) +
    tile(128, 158, 0, dot(0, -3, 'd8343f', 31)),
}

/**
 * The dark side of the horse repeats the right outline of the body, from 114 42 to 182 196, point
 * for point, so a change to one has to be made in the other. The neck ends at y = 196 and the base
 * starts at 192; this overlap keeps the background from showing between them.
 */
export const chess: Drawing = {
  backdrop: ['floor'],
  sky: ['0f3a5c', '2fa0a8', 'b8fff0'],
  figure: `
<path fill="#0a2c46" opacity=".55" d="M-256 200H512V256H-256Z"/><path fill="#bff5ee" opacity=".3" d="M40 200H84L56 256H-4ZM128 200H172L200 256H128ZM216 200H260L330 256H272Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-2ec4b6)" d="M94 196C102 160 84 146 112 112C92 120 78 128 64 140C52 146 40 134 44 122C54 98 74 74 92 58L90 30L114 42C172 38 204 84 196 142C192 166 180 178 182 196Z"/>
<path fill="url(#lit-12899c)" d="M114 42C172 38 204 84 196 142C192 166 180 178 182 196H152C166 150 168 84 114 42Z"/>
<path fill="url(#lit-ffd05a)" d="M82 192H194L202 212H74ZM62 210H214L222 236H54Z"/></g>
<path fill="#fff" opacity=".5" d="M96 66C86 78 70 96 60 114C80 104 100 88 110 70C106 64 100 62 96 66Z"/>
<circle cx="104" cy="82" r="6.5" fill="#06283a"/><circle cx="102" cy="80" r="2.4" fill="#fff"/><path d="M52 128L62 124" stroke="#06283a" stroke-width="4" stroke-linecap="round"/>`,
}

/**
 * The liquid is painted over the bottle, not behind it, and the white shine follows later to make
 * it look enclosed. The pale strip on the surface starts with the same curve as the liquid, from
 * 50 150 to 206 150. Raise or bend both together, or a gap or a step appears.
 */
export const potion: Drawing = {
  backdrop: ['rays'],
  sky: ['35206e', 'b04ad8', 'ffb8f4'],
  figure: `
<g filter="url(#solid)"><path fill="url(#lit-b5723a)" d="M106 8H150L146 44H110Z"/>
<path fill="url(#lit-cfeaff)" d="M96 40H160V56H150V90C190 102 218 132 218 168C218 212 178 240 128 240S38 212 38 168C38 132 66 102 106 90V56H96Z"/></g>
<path fill="url(#lit-ff4f9a)" d="M50 150C80 138 100 164 128 152S178 138 206 150C214 200 176 228 128 228S42 200 50 150Z"/>
<path fill="#ffb3d4" opacity=".8" d="M50 150C80 138 100 164 128 152S178 138 206 150L207 158C178 148 156 152 128 162S80 148 49 158Z"/>
<g fill="#ffe0ee"><circle cx="92" cy="190" r="10"/><circle cx="146" cy="184" r="14"/><circle cx="118" cy="210" r="7"/><circle cx="176" cy="198" r="6"/><circle cx="128" cy="130" r="8"/><circle cx="148" cy="112" r="5"/></g>
<path fill="#fff" opacity=".7" d="M60 158C62 134 78 116 100 108C104 112 102 118 96 122C82 132 76 146 74 162C70 170 60 168 60 158Z"/>
<path fill="#ffe27a" d="M214 30L220 48L238 54L220 60L214 78L208 60L190 54L208 48ZM38 60L42 72L54 76L42 80L38 92L34 80L22 76L34 72Z"/>`,
}

/**
 * The ball has its centre at (128, 128) and radius 98, so it spans 30 to 226, and the outer
 * patches are fitted to that rim: the corner at (92, 37) is 97.9 from the centre. The upper patch
 * in the mirrored part stops at x = 128 as a half, while the lower one is written out whole.
 */
export const football: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['0b5a34', '2fbf62', 'e6ff9a'],
  figure: `
<g stroke="#d8ffe4" stroke-width="5" stroke-linecap="round" opacity=".65"><path d="M30 10L10 50M70 4L56 32M214 8L198 40M246 60L232 88M26 108L14 132M238 132L226 156"/></g>
<g filter="url(#solid)"><circle cx="128" cy="128" r="98" fill="url(#orb-f7f8fc)"/></g>
<path fill="#20243f" d="M128 86L168 115L153 162H103L88 115Z"/>
${both('<path fill="#20243f" d="M92 37L104 58L128 48V30C114 30 102 32 92 37ZM31 118L52 110L62 78L48 72C38 86 32 102 31 118ZM62 200L84 194L82 168L50 158L42 174C46 184 54 194 62 200Z"/><path d="M104 58L128 86M62 78L88 115M52 110L88 115M82 168L103 162M84 194L112 214L128 226" stroke="#20243f" stroke-width="4.5" fill="none"/>')}
<path fill="#20243f" d="M112 212H144L140 225C132 227 124 227 116 225Z"/>`,
}

/**
 * Board, net, ball and rim are painted in this order, which puts the ball in front of the net but
 * behind the front of the rim. The straight seams end exactly on the ball's edge: 128 plus or
 * minus 64 across and 106 plus or minus 64 down, so moving or resizing the ball means redoing
 * them.
 */
export const basketball: Drawing = {
  backdrop: ['city'],
  sky: ['3b1f8a', 'ff7a5c', 'ffd08a'],
  figure: `
<g filter="url(#solid)"><rect x="22" y="20" width="212" height="132" rx="12" fill="url(#lit-f6f9ff)"/></g><path fill="none" stroke="#e8413c" stroke-width="9" d="M84 66H172V138H84Z"/>
<g stroke="#fff" stroke-width="5" fill="none"><path d="M70 160L96 246M98 164L116 250M158 164L140 250M186 160L160 246M76 186L180 186M86 216H170"/></g>
<g filter="url(#solid)"><circle cx="128" cy="106" r="64" fill="url(#orb-ff8a2a)"/></g>
<path d="M64 106H192M128 42V170M84 60C112 84 112 130 84 152M172 60C144 84 144 130 172 152" stroke="#3a1830" stroke-width="5" fill="none"/>
<g filter="url(#solid)"><path fill="none" stroke="#e8413c" stroke-width="13" stroke-linecap="round" d="M58 152C70 176 186 176 198 152"/></g>`,
}

/**
 * The wooden frame comes after glass and sand and covers the cut ends of the glass, which runs
 * from 40 to 216 while the boards reach in to 44 and 212. The arcs at the board ends ask for
 * radius 8 across a height of 24; SVG enlarges such a radius until it fits, here to 12, which
 * gives half circles.
 */
export const hourglass: Drawing = {
  backdrop: ['stars', 'hills'],
  sky: ['3a2a9c', 'ff9a5c', 'ffe08a'],
  figure: `
<g filter="url(#solid)"><path fill="url(#lit-d5f1ff)" d="M74 40H182C184 84 162 106 144 128C162 150 184 172 182 216H74C72 172 94 150 112 128C94 106 72 84 74 40Z"/></g>
<path fill="url(#lit-ffb02e)" d="M82 46H174C172 72 160 90 146 104C134 92 122 92 110 104C96 90 84 72 82 46Z"/>
<path fill="#ffb02e" d="M124 96H132V190H124Z"/><path fill="url(#lit-ffb02e)" d="M84 208C96 196 112 190 128 176C144 190 160 196 172 208Z"/>
<path fill="#fff" opacity=".65" d="M86 56C86 80 98 98 110 112L104 116C88 98 78 80 78 56ZM104 144C90 158 82 176 80 200H88C90 178 100 160 110 148Z"/>
<g filter="url(#solid)"><path fill="url(#lit-8c3f2a)" d="M58 20H198A8 8 0 0 1 198 44H58A8 8 0 0 1 58 20ZM58 212H198A8 8 0 0 1 198 236H58A8 8 0 0 1 58 212Z"/>
<path fill="url(#lit-b5603a)" d="M58 44H70V212H58ZM186 44H198V212H186Z"/></g>
<g fill="#ffe08a"><circle cx="112" cy="72" r="4"/><circle cx="146" cy="62" r="5"/><circle cx="128" cy="84" r="3.5"/></g>`,
}

/**
 * The sound bars stand 22 apart and lie behind everything else. The headband's control points are
 * at y = 20, but the curve itself peaks at (150 + 60 + 60 + 150) / 8 = 52.5. The orange line peaks
 * at 54.5 and, being 8 wide, stays on the band's 22 there. The cups are painted later and cover
 * the band's ends at y = 150.
 */
export const headphones: Drawing = {
  backdrop: ['trees'],
  sky: ['05463f', '3fd08a', 'e2ff8a'],
  figure: `
<g stroke-linecap="round" stroke-width="11"><path stroke="#f4ffb0" d="M84 136V168M106 112V192M128 90V214M150 118V186M172 138V166"/></g>
<g filter="url(#solid)">
<path fill="none" stroke="#f7f3e8" stroke-width="22" stroke-linecap="round" d="M44 150C34 20 222 20 212 150"/>
<path fill="none" stroke="#ff7a4a" stroke-width="8" stroke-linecap="round" d="M66 86C90 44 166 44 190 86"/>
${both('<path fill="url(#lit-ff7a4a)" d="M34 128H60C70 128 76 134 76 144V200C76 210 70 216 60 216H46C20 212 10 192 12 168C12 148 20 132 34 128Z"/><path fill="url(#lit-3a2440)" d="M60 126H70C80 126 84 132 84 142V202C84 212 80 218 70 218H60Z"/>')}</g>
<g filter="url(#solid)"><path fill="url(#lit-8ae04a)" d="M128 38C104 36 92 20 94 0C116 0 130 16 128 38ZM130 38C132 20 146 8 166 12C166 30 150 42 130 38Z"/></g>`,
}

/**
 * The bowl is painted in two parts with the food between them: first the inside, then soup,
 * noodles and toppings, and last the front wall, which hides their lower edges. Both parts share
 * the corners 18 118 and 238 118. The chopsticks come before the inside, which covers their tips;
 * the left one ends near (153, 117) after turning.
 */
export const noodles: Drawing = {
  backdrop: ['city'],
  sky: ['1b1548', 'c04a5e', 'ffb36a'],
  figure: `
<g fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".5"><path d="M92 74C80 56 104 44 92 22M128 66C116 48 140 34 128 10M164 74C152 56 176 44 164 22"/></g>
<g transform="rotate(24 190 70)"><g filter="url(#solid)"><path fill="url(#lit-b5482e)" d="M170 -8H180L178 128H172ZM194 -8H204L200 128H194Z"/></g></g>
<g filter="url(#solid)"><path fill="url(#lit-f6ead0)" d="M18 118C50 84 206 84 238 118C230 146 180 152 128 152S26 146 18 118Z"/></g>
<path fill="#d9762a" d="M32 119C62 96 194 96 224 119C210 136 170 142 128 142S46 136 32 119Z"/>
<g fill="none" stroke="#ffe08a" stroke-width="8" stroke-linecap="round"><path d="M58 122C80 106 104 128 128 114S176 108 198 124M72 130C92 118 108 136 132 124S170 122 186 132"/></g>
<g filter="url(#solid)"><ellipse cx="92" cy="112" rx="26" ry="16" fill="url(#lit-fffdf6)"/><ellipse cx="156" cy="108" rx="24" ry="15" fill="url(#lit-fff3f6)"/><path fill="url(#lit-1f4a38)" d="M182 66L218 74L210 124L176 114Z"/></g>
<ellipse cx="93" cy="112" rx="13" ry="9" fill="url(#orb-ff9a1f)"/><path d="M156 108C150 102 164 98 168 106C170 116 148 118 146 108" stroke="#ff5f8f" stroke-width="4.5" fill="none" stroke-linecap="round"/>
<g fill="#6ad06a"><circle cx="122" cy="122" r="5"/><circle cx="134" cy="132" r="5"/><circle cx="112" cy="134" r="4"/></g>
<g filter="url(#solid)"><path fill="url(#lit-e0323c)" d="M18 118C60 152 196 152 238 118C240 176 206 212 172 222V236H84V222C50 212 16 176 18 118Z"/></g>
<path d="M34 166C60 184 196 184 222 166" stroke="#ffe0b0" stroke-width="6" fill="none"/><path fill="none" stroke="#ffe0b0" stroke-width="5" d="M112 196H144V214H122V204H136"/>`,
}

/**
 * The half face reaches x = 129, one unit past the middle, because two halves that merely touch at
 * 128 can show a hairline. Here the filter is on the group around both, so it works on the joined
 * face; inside the string, as with the bells, it belongs to one side's markup. The eyes and red
 * marks follow afterwards, outside the filter.
 */
export const mask: Drawing = {
  backdrop: ['stars', 'city'],
  sky: ['2a0f3e', 'd8483a', 'ffc27a'],
  figure: `
${both('<path d="M40 116C10 130 -4 160 4 210" stroke="#e8354f" stroke-width="7" fill="none" stroke-linecap="round"/><g filter="url(#solid)"><circle cx="4" cy="210" r="13" fill="url(#orb-ffc934)"/></g><path d="M-6 212H14" stroke="#8a5a10" stroke-width="3"/>')}
<g filter="url(#solid)">
${both('<path fill="url(#lit-fffaf2)" d="M129 62C112 58 98 58 86 62L50 12C38 36 34 66 38 94C26 150 52 204 94 224C108 232 120 234 129 234Z"/>')}
</g>
${both(`<path fill="#e8354f" d="M54 36C48 56 46 72 50 88C58 80 66 74 76 70Z"/>
<path fill="#1c1030" d="M58 134C74 114 102 118 114 142C96 150 72 148 58 134Z"/><path fill="#e8354f" d="M52 124C70 100 100 102 116 124C98 112 74 112 52 124ZM50 168L88 174L88 180L50 178ZM56 192L90 186L91 192L60 200Z"/>`)}
<path fill="#e8354f" d="M128 64C138 78 138 92 128 106C118 92 118 78 128 64ZM116 166H140L128 180Z"/><circle cx="128" cy="118" r="4.5" fill="#e8354f"/>
<path d="M128 180V190M102 192C110 204 122 202 128 190C134 202 146 204 154 192" stroke="#1c1030" stroke-width="5" fill="none" stroke-linecap="round"/>
<path fill="#ffc934" d="M112 210H144L128 220Z"/>`,
}

/**
 * The dotted trail relies on its round caps: a dash of 2 grows by the stroke width of 7 to a pill
 * of 9, and the gap of 15 shrinks to 8. All four folds of the plane start at the nose, 240 22, so
 * moving the nose means changing each of them.
 */
export const paperPlane: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['1f7ae0', 'a8e4ff', 'ffffff'],
  figure: `
<g fill="#fff" opacity=".9"><path d="M-10 70C-6 52 14 52 20 62C32 56 44 68 44 80H-14ZM186 226C188 208 208 204 216 216C232 210 246 222 246 236H182Z"/></g>
<path fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-dasharray="2 15" d="M-20 236C30 250 66 226 62 200C58 180 34 186 38 204C44 224 80 214 98 186"/>
<g filter="url(#solid)">
<path fill="url(#lit-a9bddb)" d="M240 22L92 148L104 226L134 170Z"/>
<path fill="url(#lit-ffffff)" d="M240 22L14 108L92 148Z"/>
<path fill="url(#lit-e9f1fb)" d="M240 22L120 160L196 206Z"/></g>
<path fill="#7f97bd" d="M240 22L104 226L120 160Z"/>
<path fill="#e8354f" d="M62 90L86 81L130 128L112 142ZM186 110L200 84L214 130L204 156Z" opacity=".92"/>
<path fill="#ffd24a" d="M92 78L100 75L139 120L133 126Z"/>`,
}

/**
 * The guitar is drawn upright and placed by the transform, which is read from right to left: (124,
 * 122) goes to the origin, is scaled and turned, and lands in the middle at (128, 128). A point
 * 100 above it, (124, 22), ends up near (180, 57). Frets are 22 apart. The yellow star is outside
 * the group and is not turned.
 */
export const guitar: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['1a0f3a', 'd0306a', 'ff9ad0'],
  figure: `
<g transform="translate(128 128) rotate(36) scale(.88) translate(-124 -122)"><g filter="url(#solid)">
<path fill="url(#lit-5a3220)" d="M116 -30H140V150H116Z"/><path fill="url(#lit-e8b87a)" d="M112 -62L150 -72L146 -26H110Z"/>
<path fill="url(#lit-27c0d8)" d="M128 146C118 128 104 118 88 120C70 124 68 146 76 162C82 176 70 184 62 200C50 228 76 262 128 262S206 228 194 200C186 184 174 176 180 162C190 142 196 120 178 112C160 108 146 126 140 146Z"/>
<path fill="url(#lit-fffaf0)" d="M96 164C108 152 150 152 160 164C164 184 178 196 170 214C150 204 110 224 92 214C82 196 92 184 96 164Z"/></g>
<g fill="#2a1a30"><rect x="106" y="168" width="44" height="11" rx="5"/><rect x="106" y="194" width="44" height="11" rx="5"/><rect x="102" y="226" width="52" height="9" rx="4"/></g>
<path d="M119 -40V228M125 -40V228M131 -40V228M137 -40V228" stroke="#fff" stroke-width="1.6" opacity=".85"/>
<path d="M116 -6H140M116 16H140M116 38H140M116 60H140M116 82H140M116 104H140M116 126H140" stroke="#e8d0a0" stroke-width="2.5"/>
<g fill="#fff"><circle cx="108" cy="-54" r="5"/><circle cx="107" cy="-38" r="5"/><circle cx="155" cy="-60" r="5"/><circle cx="153" cy="-42" r="5"/></g><circle cx="166" cy="232" r="7" fill="url(#orb-ffd24a)"/></g>
<path fill="#ffe27a" d="M46 60L52 82L70 66L60 94L82 100L52 106L40 130L38 104L14 104L36 92L24 72L42 82Z"/>`,
}

/**
 * The three faces meet at (128, 116), and the white edge lines run through that same corner. The
 * spots are ellipses squashed to suit each face, and their rows follow its slant: on the right
 * they rise 24 over a width of 48, close to the edge's 50 over 98. The doorway is painted last, on
 * the right face.
 */
export const dice: Drawing = {
  backdrop: ['grid'],
  sky: ['12104a', '6a2fd0', '8affea'],
  figure: `
<g filter="url(#solid)">
<path fill="url(#lit-fff6e6)" d="M128 18L226 66L128 116L30 66Z"/>
<path fill="url(#lit-ff6a5c)" d="M30 66L128 116V236L30 182Z"/><path fill="url(#lit-2fb0e8)" d="M226 66L128 116V236L226 182Z"/></g>
<g fill="#2a1a4a"><ellipse cx="128" cy="67" rx="17" ry="9"/></g>
<g fill="#fff4e0"><ellipse cx="56" cy="108" rx="9" ry="12"/><ellipse cx="102" cy="194" rx="9" ry="12"/><ellipse cx="79" cy="151" rx="9" ry="12"/>
<ellipse cx="154" cy="130" rx="8.5" ry="11.5"/><ellipse cx="202" cy="106" rx="8.5" ry="11.5"/><ellipse cx="154" cy="194" rx="8.5" ry="11.5"/><ellipse cx="202" cy="170" rx="8.5" ry="11.5"/></g>
<path fill="none" stroke="#fff" stroke-width="4" opacity=".7" d="M34 68L128 116L222 68M128 116V230"/>
<path fill="#1a0f3a" d="M168 190V160C168 146 188 136 188 150V180Z"/><path fill="#ffe27a" d="M173 186V163C173 154 183 148 183 156V181Z"/>`,
}

/**
 * Painted from the back to the front: open lid, glow, small chest, coins and finally the front of
 * the large chest. That front begins at y = 118 with its metal band and hides the lower part of
 * the coins and of the small chest, which reaches down to 136, so both seem to stand inside.
 */
export const chest: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['2a1458', '9a3fa0', 'ffe08a'],
  figure: `
<g filter="url(#solid)"><path fill="url(#lit-6b3a1c)" d="M34 112C28 60 44 24 72 20H184C212 24 228 60 222 112Z"/><path fill="url(#lit-4a2412)" d="M52 112C48 72 58 42 78 38H178C198 42 208 72 204 112Z"/></g>
<ellipse cx="128" cy="96" rx="92" ry="52" fill="#ffe99a" opacity=".55"/><ellipse cx="128" cy="100" rx="66" ry="40" fill="#fff6cc" opacity=".7"/>
<g filter="url(#solid)"><path fill="url(#lit-c9822e)" d="M84 88C82 66 90 56 100 54H156C166 56 174 66 172 88Z"/><path fill="url(#lit-a8602a)" d="M80 88H176V136H80Z"/><path fill="url(#lit-ffd24a)" d="M118 80H138V106H118Z"/></g><path fill="#5a3010" d="M124 88H132L130 100H126Z"/>
<g filter="url(#solid)"><g fill="url(#orb-ffcf3a)"><circle cx="54" cy="124" r="15"/><circle cx="74" cy="116" r="15"/><circle cx="186" cy="116" r="15"/><circle cx="204" cy="125" r="15"/></g><path fill="url(#lit-ff4d7d)" d="M46 100L58 92L70 100L58 116Z"/><path fill="url(#lit-3de0c0)" d="M188 98L200 90L212 98L200 114Z"/></g>
<g filter="url(#solid)"><path fill="url(#lit-a5602c)" d="M26 124H230L222 232H34Z"/><path fill="url(#lit-e8b23a)" d="M24 118H232V138H24ZM54 138H76L80 232H60ZM202 138H180L176 232H196Z"/><path fill="url(#lit-ffd24a)" d="M104 126H152V176C152 188 104 188 104 176Z"/></g>
<circle cx="128" cy="150" r="9" fill="#4a2412"/><path fill="#4a2412" d="M124 152H132L135 172H121Z"/>`,
}

/**
 * As with the guitar, the key is drawn upright, then shrunk and turned about (136, 116), which
 * lands at (128, 128). A point 100 below, (136, 216), comes out near (181, 187), so the bit points
 * to the lower right. The evenodd rule cuts the second outline out as a hole, whichever way it is
 * drawn. The sparkles stay outside the turned group.
 */
export const key: Drawing = {
  backdrop: ['stars', 'rays'],
  sky: ['0c2f3e', '2a8a6e', 'fff0a0'],
  figure: `
<g transform="translate(128 128) rotate(-42) scale(.8) translate(-136 -116)"><g filter="url(#solid)">
<path fill="url(#lit-ffc534)" fill-rule="evenodd" d="M128 -34C170 -34 192 -4 186 30C200 44 190 74 166 76C156 92 146 96 142 98V214H184V232H168V246H184V264H128L114 258V98C110 96 100 92 90 76C66 74 56 44 70 30C64 -4 86 -34 128 -34ZM128 -10C104 -10 92 8 96 28C100 34 112 34 118 28C122 20 134 20 138 28C144 34 156 34 160 28C164 8 152 -10 128 -10Z"/>
<path fill="url(#lit-e89a1e)" d="M106 104H150V118H106ZM108 126H148V136H108Z"/></g>
<g filter="url(#solid)"><circle cx="128" cy="58" r="17" fill="url(#orb-ff4d7d)"/></g><path fill="#fff" opacity=".55" d="M118 142H123V250H118Z"/></g>
<g fill="#fff6c0"><path d="M40 40L45 56L61 61L45 66L40 82L35 66L19 61L35 56ZM210 178L214 190L226 194L214 198L210 210L206 198L194 194L206 190Z"/><circle cx="214" cy="132" r="4"/><circle cx="60" cy="124" r="4"/></g>`,
}
