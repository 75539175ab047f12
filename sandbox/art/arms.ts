/*
 * Holds the art for pictures of weapons, armour and a castle gate as plain data: a list of
 * backdrop names, three sky colours and a string of SVG. The sky colours are bare hex digits,
 * since the backdrops put the "#" in front themselves and the mixing of colours cuts the digits at
 * fixed places. Within a figure, order is depth: what is written later covers what came before.
 * The lit-, orb- and solid ids are references, so the SVG around a figure has to define them.
 */
import { both, type Drawing } from '#sandbox/art/Drawing.ts'

/**
 * The sword is drawn upright and then turned 38 degrees about the centre, so its own coordinates
 * may leave the box: the tip at (128, -26) lands near (223, 7). Both halves of the blade meet at x
 * 128, the light one beside the dark one, which makes the ridge. The disc stays outside the turned
 * group.
 */
export const sword: Drawing = {
  backdrop: ['hills'],
  sky: ['f4efe3', 'b9c4c9', 'ffffff'],
  figure: `
<circle cx="176" cy="84" r="54" fill="url(#lit-e23a2e)"/>
<g transform="rotate(38 128 128)"><g filter="url(#solid)">
<path fill="url(#lit-f4f8fa)" d="M128 -26L146 4V166H128Z"/><path fill="url(#lit-8fa3b0)" d="M128 -26L110 4V166H128Z"/>
<path fill="url(#lit-23303a)" d="M116 184H140V244H116Z"/>
<path fill="url(#lit-c99a3c)" d="M78 160C96 172 112 164 128 164S160 172 178 160C182 178 160 190 128 190S74 178 78 160Z"/>
<path fill="url(#lit-c99a3c)" d="M112 240H144L138 258H118Z"/></g>
<path d="M116 198L140 206M116 212L140 220M116 226L140 234" stroke="#c0392b" stroke-width="5"/>
<circle cx="128" cy="176" r="8" fill="url(#orb-2fc6a0)"/></g>`,
}

/**
 * The plume leans to one side, so it stands outside the mirrored halves and comes first, to lie
 * behind the metal. The metal halves end at x 128, and the gold strip from 118 to 138 covers their
 * seam. An eye at x 88 gets its twin at 168.
 */
export const helmet: Drawing = {
  backdrop: ['rays'],
  sky: ['1c3b8f', '6fb4ff', 'd8ecff'],
  figure: `
<g filter="url(#solid)"><path fill="url(#lit-e5344a)" d="M128 50C116 20 140 -2 176 6C214 12 236 42 232 84C222 70 212 68 204 72C210 92 206 108 198 118C192 84 166 56 128 50Z"/></g>
<g filter="url(#solid)">
${both(`<path fill="url(#lit-aebccd)" d="M128 38C82 40 54 74 52 120L50 182L76 220L128 240Z"/>
<path fill="url(#lit-e9eff6)" d="M128 112L52 104L48 146L78 204L128 226Z"/>`)}
<path fill="url(#lit-e8b23a)" d="M118 36H138L142 112L134 232H122L114 112Z"/>
</g>
${both(`<path fill="#131a33" d="M112 126L60 118L62 140L108 148Z"/><circle cx="88" cy="133" r="5" fill="#8fe0ff"/>
<path d="M108 170L84 164M108 184L88 179M109 198L93 194" stroke="#4c5c78" stroke-width="5" stroke-linecap="round"/>`)}`,
}

/**
 * Bow, string and arrow share one group turned by 45 degrees, which takes the arrow's tip from
 * (128, -32) to about (241, 15). The string bends at (128, 196), on the arrow's line, so the two
 * must move together. The stalks come after that group and stay upright; they start at y 262,
 * below the box.
 */
export const bow: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['f28a1e', 'ffe07a', 'fffbd0'],
  figure: `
<g transform="rotate(45 128 128)">
<path d="M40 112L128 196L216 112" stroke="#fff8e4" stroke-width="3.5" fill="none"/>
<g filter="url(#solid)">
<path fill="url(#lit-8c4a22)" d="M34 118C30 108 34 100 44 98C64 58 96 40 128 40S192 58 212 98C222 100 226 108 222 118C212 120 206 114 202 106C186 74 158 60 128 60S70 74 54 106C50 114 44 120 34 118Z"/>
<path fill="url(#lit-2f7f5f)" d="M106 36H150V64H106Z"/></g>
<g filter="url(#solid)"><path fill="url(#lit-f6e6c8)" d="M123 16H133V214H123Z"/><path fill="url(#lit-dfe8f2)" d="M128 -32L150 22L128 12L106 22Z"/>
<path fill="url(#lit-e5344a)" d="M124 176L104 196V232L124 214ZM132 176L152 196V232L132 214Z"/></g></g>
<g fill="none" stroke="#b8660f" stroke-width="5" stroke-linecap="round"><path d="M24 262C30 232 26 214 34 196M52 262C54 240 62 228 64 212M204 262C206 236 214 224 214 204M234 262C232 240 238 222 244 210"/></g>
<g fill="#ffcf4a"><path d="M34 172C44 184 42 200 34 206C26 200 24 184 34 172ZM64 190C74 200 72 216 64 222C56 216 54 200 64 190ZM214 180C224 192 222 208 214 214C206 208 204 192 214 180ZM244 186C254 198 252 214 244 220C236 214 234 198 244 186Z"/></g>`,
}

/**
 * The lens of radius 88 on a disc of 108 leaves a rim 20 wide. Both strips of land close with an
 * arc of the same radius 88, which keeps them inside the lens; a new lens size needs new arcs. The
 * cross lines stop 24 from the centre, exactly where the red ring runs.
 */
export const scope: Drawing = {
  backdrop: ['hills'],
  sky: ['0a6e5a', 'b8f59a', 'f0ffb8'],
  figure: `
<g filter="url(#solid)"><circle cx="128" cy="128" r="108" fill="url(#lit-2a3440)"/></g>
<circle cx="128" cy="128" r="88" fill="url(#orb-ffb347)"/>
<path fill="#d9632b" opacity=".75" d="M44 154L82 112L104 136L138 88L176 142L190 128L212 152A88 88 0 0 1 44 154Z"/>
<path fill="#7a2f3a" opacity=".8" d="M42 150C80 166 140 150 214 148A88 88 0 0 1 42 150Z"/>
<path d="M128 42V104M128 152V214M42 128H104M152 128H214" stroke="#1b1430" stroke-width="5"/><path d="M116 172H140M120 188H136M116 84H140M120 68H136" stroke="#1b1430" stroke-width="4"/>
<circle cx="128" cy="128" r="24" fill="none" stroke="#ff2f45" stroke-width="5"/><circle cx="128" cy="128" r="6.5" fill="#ff2f45"/>
<path fill="#fff" opacity=".35" d="M60 104C68 70 96 50 126 48C104 60 84 78 76 112C72 120 58 116 60 104Z"/>`,
}

/**
 * The shards, the balls on the points and the red gems take their fill from the group around them.
 * The dark inside of the crown comes before the gold, so it shows between the points. Pairs are
 * mirrored by hand about x 128, as with the balls at 26 and 230, so move both.
 */
export const crown: Drawing = {
  backdrop: ['stars', 'rays'],
  sky: ['2a0d52', '8c2fb0', 'e58bff'],
  figure: `
<g filter="url(#solid)" fill="url(#lit-bfe6ff)"><path d="M20 42L58 26L50 74Z"/><path d="M204 22L240 48L212 66Z"/><path d="M14 178L46 196L20 226Z"/><path d="M222 186L246 214L206 226Z"/><path d="M118 10L142 14L130 40Z"/></g>
<g filter="url(#solid)">
<path fill="url(#lit-a8452c)" d="M58 156C92 138 164 138 198 156V186H58Z"/>
<path fill="url(#lit-ffc534)" d="M48 196L26 92L82 134L128 54L174 134L230 92L208 196C160 214 96 214 48 196Z"/>
<path fill="url(#lit-e89a1e)" d="M46 186C96 204 160 204 210 186L205 220C158 236 98 236 51 220Z"/>
<g fill="url(#orb-ffe27a)"><circle cx="26" cy="88" r="13"/><circle cx="128" cy="50" r="15"/><circle cx="230" cy="88" r="13"/></g></g>
<path fill="url(#lit-37c8ff)" d="M128 112L150 144L128 178L106 144Z"/><path fill="#fff" opacity=".5" d="M128 112L106 144H128Z"/>
<g fill="url(#orb-ff4d7d)"><circle cx="82" cy="212" r="10"/><circle cx="174" cy="212" r="10"/></g><circle cx="128" cy="216" r="11" fill="url(#orb-4de0a0)"/>`,
}

/**
 * The ground runs from x -256 to 512, three times the box, so that it goes on at both sides in a
 * wider picture. The bars follow the arch: its top is 166 - 34 = 132, where the middle bar starts,
 * and the outer ones start at 138. Both flags fly to the right, so they can't be mirrored.
 */
export const gate: Drawing = {
  backdrop: ['hills'],
  sky: ['f0552e', 'ffca7a', 'fff0b0'],
  figure: `
<path fill="#4a2540" d="M-256 222H512V256H-256Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-5a3d8f)" d="M52 8H57V60H52ZM199 8H204V60H199Z"/>
<path fill="url(#lit-2f8fe0)" d="M57 10L96 20L57 34ZM204 10L243 20L204 34Z"/>
<path fill="url(#lit-b98f7a)" d="M70 104H84V88H102V104H118V88H138V104H154V88H172V104H186V232H70Z"/>
<path fill="url(#lit-dcb79a)" d="M14 58H32V74H46V58H64V74H78V58H94V92L88 100V236H20V100L14 92ZM162 58H178V74H192V58H210V74H224V58H242V92L236 100V236H168V100L162 92Z"/>
</g>
<path fill="#2b1530" d="M96 236V166A32 34 0 0 1 160 166V236Z"/>
<path d="M112 138V236M128 132V236M144 138V236M96 168H160M96 192H160M96 216H160" stroke="#c98a3c" stroke-width="5"/>
<path fill="#2b1530" d="M48 150V128A6 7 0 0 1 60 128V150ZM196 150V128A6 7 0 0 1 208 128V150Z"/>
<path d="M26 178H50M62 198H82M24 214H44M206 176H230M172 196H194M208 214H232" stroke="#a87860" stroke-width="4"/>`,
}

/**
 * The transforms work from right to left: centre the axe, flip and shrink it, turn it, then move
 * it to (128, 136). The handle's end at (128, 264) lands near (208, 225), and its mirror image
 * near (48, 225). The handles cross on the middle line, where the round boss, drawn later, hides
 * the crossing.
 */
export const axes: Drawing = {
  backdrop: ['stars', 'hills'],
  sky: ['10284a', '6fa8c8', 'e0f6ff'],
  figure: `
${both(`<g transform="translate(128 136) rotate(-42) scale(-.88 .88) translate(-128 -128)"><g filter="url(#solid)">
<path fill="url(#lit-7a4a2a)" d="M120 -2H136V264H120Z"/>
<path fill="url(#lit-dfe9f2)" d="M136 14C160 20 178 8 194 -10C216 30 216 76 194 112C178 94 160 84 136 90Z"/>
<path fill="url(#lit-5a6f86)" d="M112 18H146V86H112Z"/></g>
<path fill="#fff" opacity=".6" d="M194 -10C216 30 216 76 194 112C204 76 204 30 194 -10Z"/>
<path d="M118 186L138 178M118 202L138 194M118 218L138 210M118 234L138 226" stroke="#d94a3a" stroke-width="6"/></g>`)}
<g filter="url(#solid)"><circle cx="128" cy="128" r="33" fill="url(#lit-b8862e)"/><circle cx="128" cy="128" r="23" fill="url(#orb-2fb8e8)"/></g>
<path d="M128 112V144M128 120L138 112M128 130L138 122" stroke="#f0fdff" stroke-width="5" stroke-linecap="round"/>`,
}

/**
 * The spears come first, so the shield hides where they cross. The rest is built on the centre
 * (128, 134): the face has radius 86, the rim 98, and the studs sit between them at 92. The plank
 * lines end on the face's edge: 54 from the middle gives a half height of 67, hence 67 to 201.
 */
export const shield: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['6a2a1c', 'e89a4a', 'ffe6a8'],
  figure: `
${both('<g transform="rotate(-24 128 128)"><g filter="url(#solid)"><path fill="url(#lit-8a5a32)" d="M122 10H134V270H122Z"/><path fill="url(#lit-e6eef6)" d="M128 -46L146 -8L136 16H120L110 -8Z"/></g></g>')}
<g filter="url(#solid)"><circle cx="128" cy="134" r="98" fill="url(#lit-a8b4c4)"/></g>
<circle cx="128" cy="134" r="86" fill="url(#lit-1f6fa8)"/>
<path fill="url(#lit-f6ead0)" d="M128 134V48A86 86 0 0 1 214 134ZM128 134V220A86 86 0 0 1 42 134Z"/>
<path d="M74 67V201M101 52V216M155 52V216M182 67V201" stroke="#12243a" stroke-width="3.5" opacity=".45"/>
<path d="M128 48V220M42 134H214" stroke="#a8b4c4" stroke-width="9"/>
<g filter="url(#solid)"><circle cx="128" cy="134" r="32" fill="url(#orb-ffc534)"/></g>
<g fill="url(#orb-f4f8fc)"><circle cx="128" cy="42" r="6"/><circle cx="128" cy="226" r="6"/><circle cx="36" cy="134" r="6"/><circle cx="220" cy="134" r="6"/><circle cx="63" cy="69" r="6"/><circle cx="193" cy="69" r="6"/><circle cx="63" cy="199" r="6"/><circle cx="193" cy="199" r="6"/></g>
<path d="M166 84L184 102M172 78L178 108" stroke="#8a6a4a" stroke-width="4" stroke-linecap="round"/>`,
}

/**
 * The ball's centre is at x 120, not 128, so the face is mirrored by hand about 120, with eyes at
 * 90 and 150; the shared mirroring would put them out of place. The cap comes before the ball,
 * which covers its lower edge, and the fuse before both.
 */
export const bomb: Drawing = {
  backdrop: ['rays'],
  sky: ['f0442e', 'ffb02e', 'fff2a0'],
  figure: `
<path fill="none" stroke="#f6e2bf" stroke-width="11" stroke-linecap="round" d="M168 66C176 34 204 22 214 44"/>
<path fill="#fff27a" d="M216 10L224 34L248 26L234 46L254 62L230 62L228 88L212 68L190 80L200 56L180 42L206 38Z"/><circle cx="216" cy="50" r="9" fill="#fff"/>
<g filter="url(#solid)"><g transform="rotate(28 164 72)"><path fill="url(#lit-5a5478)" d="M138 60H190V92H138Z"/></g><circle cx="120" cy="146" r="92" fill="url(#orb-3d3660)"/></g>
<path fill="#fff" opacity=".35" d="M48 128C52 98 72 78 98 72C104 78 100 84 92 88C74 98 66 112 62 132C58 140 48 138 48 128Z"/>
<path fill="#ffe45c" d="M62 128L108 146C104 162 82 166 72 154ZM178 128L132 146C136 162 158 166 168 154Z"/><circle cx="90" cy="147" r="5.5" fill="#1a1433"/><circle cx="150" cy="147" r="5.5" fill="#1a1433"/>
<path fill="#fff" d="M76 180C104 190 136 190 164 180C158 206 140 216 120 216S82 206 76 180Z"/><path d="M98 186V211M120 188V216M142 186V211" stroke="#3d3660" stroke-width="4"/>`,
}
