/*
 * Holds the art for pictures of animals and other characters, in the same form of backdrop names,
 * sky colours and SVG text that the rest of the art uses. Most faces are drawn as a left half and
 * mirrored about x 128; what sits on one side or is off centre is written out whole. Parts are
 * ordered from back to front, so moving a line changes what covers what. Where a half lies inside
 * a filtered group, the filter sees the joined shape and not two halves with a seam.
 */
import { both, type Drawing } from '#sandbox/art/Drawing.ts'

/**
 * The flames come first and stay outside the filter, behind the head. The pale cheek repeats the
 * last points of the orange head, from (24, 148) down to (128, 228), so that both have the same
 * edge; a change to the jaw has to be made in both paths. Nose and forehead mark cross the middle
 * and are drawn whole.
 */
export const fox: Drawing = {
  backdrop: ['trees'],
  sky: ['120b3c', '3a2a8c', '4d7dff'],
  figure: `
${both(`<path fill="#59d8ff" d="M30 250C-2 238 -2 204 20 184C20 200 32 204 36 214C46 202 44 190 40 180C70 202 70 244 30 250Z"/>
<path fill="#e4fbff" d="M30 246C14 238 14 220 26 210C28 222 38 224 38 232C44 228 44 222 42 216C54 228 50 244 30 246Z"/>`)}
<g filter="url(#solid)">
${both(`<path fill="url(#lit-f0742a)" d="M128 62C112 60 98 62 86 68L44 18C34 58 34 96 46 126L24 148C52 166 72 188 100 214C110 224 120 228 128 228Z"/>
<path fill="url(#lit-fff3e0)" d="M128 152C112 152 104 138 84 136C66 134 46 140 24 148C52 166 72 188 100 214C110 224 120 228 128 228Z"/>
<path fill="url(#lit-4a1f2c)" d="M52 42C48 66 48 84 54 100C62 86 70 78 80 72Z"/>`)}
</g>
${both(`<path fill="#2a1020" d="M62 120C76 106 100 110 112 134C94 142 72 136 62 120Z"/><circle cx="89" cy="124" r="8" fill="#7cecff"/><circle cx="89" cy="124" r="3.5" fill="#fff"/>`)}
<path fill="#2a1020" d="M114 196H142C142 208 134 214 128 214S114 208 114 196Z"/>
<path fill="#ffd257" d="M128 72C138 84 138 96 128 108C118 96 118 84 128 72Z"/>`,
}

/**
 * The face discs have their centre at x 90 and a radius of 38, so they just touch their mirror
 * images at 128, and the beak covers that point. The glints are mirrored too: at 88 on the left
 * and 168 on the right, each on the outer side of its eye. The letter is tilted, so it is drawn
 * whole, and late, to lie over the belly.
 */
export const owl: Drawing = {
  backdrop: ['stars', 'trees'],
  sky: ['0c2a4a', '2d7c8c', 'ffd98a'],
  figure: `
<g filter="url(#solid)">
${both(`<path fill="url(#lit-7d4a32)" d="M128 34C100 34 84 44 72 42C58 40 48 28 42 18C36 48 40 66 46 80C34 116 36 168 62 204C82 226 106 230 128 230Z"/>
<path fill="url(#lit-5a3226)" d="M44 98C22 130 22 180 48 212C66 196 68 140 44 98Z"/>`)}
<path fill="url(#lit-e8c79a)" d="M128 128C164 128 182 150 178 182C172 214 150 226 128 226S84 214 78 182C74 150 92 128 128 128Z"/>
${both('<circle cx="90" cy="98" r="38" fill="url(#lit-f6e2bf)"/>')}
</g>
${both(`<circle cx="92" cy="98" r="27" fill="url(#orb-ffb324)"/><circle cx="94" cy="98" r="15" fill="#1d0f16"/><circle cx="88" cy="91" r="5.5" fill="#fff"/>`)}
<path fill="url(#lit-f08a24)" d="M114 112C122 106 134 106 142 112L128 142Z"/>
<g filter="url(#solid)"><path fill="url(#lit-fffaf0)" d="M82 158L172 150L178 206L88 214Z"/></g>
<path d="M84 160L132 188L171 152" stroke="#c9b79c" stroke-width="4" fill="none"/><circle cx="132" cy="188" r="11" fill="url(#orb-e0383e)"/>`,
}

/**
 * Inside the half, horns and frill come before the face, which covers their roots. The crest
 * pieces lie with their straight side on x 128, so mirroring turns them into whole diamonds: the
 * upper one reaches from 114 to 142. The eye is three layers, socket, yellow and slit, and the
 * slit has to come last. Jaw and face both end at (128, 238), which closes the chin.
 */
export const dragon: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['5a0d1c', 'ff7a2e', 'ffb84a'],
  figure: `
<g filter="url(#solid)">
${both(`<path fill="url(#lit-f3d9a4)" d="M92 70C70 60 50 36 52 8C24 34 28 76 74 98Z"/>
<path fill="url(#lit-a3182c)" d="M60 96L18 84L40 112L10 122L42 138L22 158L62 158Z"/>
<path fill="url(#lit-d92b38)" d="M128 50C104 52 84 62 70 82C54 104 54 134 72 152C84 166 88 182 92 204C98 226 112 236 128 238Z"/>
<path fill="url(#lit-a3182c)" d="M128 150C112 152 98 162 92 180C92 196 94 208 98 216C108 230 118 236 128 238Z"/>
<path fill="url(#lit-ff8f3c)" d="M128 40L114 66L128 96ZM128 104L118 120L128 140Z"/>`)}
</g>
${both(`<path fill="#2b0510" d="M66 112L112 132C106 146 84 148 70 134Z"/><path fill="#ffe45c" d="M76 120L106 133C100 141 86 141 77 131Z"/><path fill="#2b0510" d="M90 126L95 139L91 141L87 129Z"/>
<path fill="#4a0714" d="M106 186C114 182 120 186 120 194C112 196 106 194 106 186Z"/>
<path fill="#fff3dc" d="M100 214L112 220L108 236ZM116 222L127 224L122 236Z"/>`)}`,
}

/**
 * The bamboo has the filter inside its half, which does no harm here because the stalks at 8 to 30
 * and 226 to 248 never touch. They run from y -8 to 262, past the box, with gaps of 6 as joints.
 * The knot of the headband is on the right only, so it stays outside the mirrored parts. The pupil
 * is 2 further in than the white around it, and mirroring turns both eyes to the middle.
 */
export const panda: Drawing = {
  backdrop: ['rays'],
  sky: ['1f8a52', 'c8f08c', 'f4ffb8'],
  figure: `
${both(`<g filter="url(#solid)"><path fill="url(#lit-3fa34d)" d="M8 -8H30V74H8ZM8 80H30V164H8ZM8 170H30V262H8Z"/></g>`)}
<g filter="url(#solid)">
${both('<circle cx="62" cy="72" r="31" fill="url(#lit-2b2738)"/>')}
<path fill="url(#lit-fffdf6)" d="M128 44C188 44 222 88 222 138C222 194 182 226 128 226S34 194 34 138C34 88 68 44 128 44Z"/>
<path fill="url(#lit-e0323c)" d="M44 92C92 76 164 76 212 92L219 118C166 102 90 102 37 118Z"/>
<path fill="url(#lit-c0222e)" d="M210 96L250 74L244 104L254 130L216 116Z"/>
</g>
<circle cx="128" cy="93" r="12" fill="url(#orb-ffd24a)"/>
${both(`<path fill="#2b2738" d="M66 168C58 144 76 122 96 124C112 128 108 152 98 166C88 180 72 182 66 168Z"/><circle cx="90" cy="148" r="8" fill="#fff"/><circle cx="92" cy="148" r="5" fill="#15121f"/>`)}
<path fill="#2b2738" d="M114 174C120 168 136 168 142 174C140 184 134 188 128 188S116 184 114 174Z"/>
<path d="M128 188V196M106 200C112 208 122 206 128 197C134 206 144 208 150 200" stroke="#2b2738" stroke-width="5" fill="none" stroke-linecap="round"/>`,
}

/**
 * The leaves come before the body, which hides where they join. Eyes, cheeks and gloves share one
 * half, with the glove last, so it covers the body's edge and the outer part of the cheek. The
 * glove carries its own filter, since the face parts beside it have none. The headband is mirrored
 * by hand, 54 against 202 and 49 against 207.
 */
export const dumpling: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['ff5f8f', 'ffc14d', 'fff0a3'],
  figure: `
<g filter="url(#solid)">
<path fill="url(#lit-49c26b)" d="M126 54C118 28 134 10 160 10C164 30 150 50 132 56ZM122 54C112 36 94 32 82 40C88 54 106 62 122 58Z"/>
<path fill="url(#orb-fff1ea)" d="M128 46C182 46 214 104 212 160C210 206 176 222 128 222S46 206 44 160C42 104 74 46 128 46Z"/>
</g>
<path fill="url(#lit-3d6df0)" d="M54 110C96 92 160 92 202 110L207 132C158 114 98 114 49 132Z"/>
${both(`<path fill="#2b1830" d="M88 140L110 149C110 164 102 170 96 170S84 160 88 140Z"/><circle cx="98" cy="156" r="4.5" fill="#fff"/><ellipse cx="76" cy="178" rx="12" ry="7" fill="#ff8fa8" opacity=".8"/>
<g filter="url(#solid)"><path fill="url(#orb-e92f45)" d="M14 176C12 150 36 138 56 146C76 152 80 176 70 194C58 212 20 210 14 176Z"/></g>`)}
<path d="M110 184C118 176 138 176 146 184" stroke="#2b1830" stroke-width="6" fill="none" stroke-linecap="round"/>`,
}

/**
 * The antlers are one path of thick strokes without a fill; each "M" begins another branch. They
 * start at (112, 108), under the head, which is drawn later and hides the root. The pale muzzle
 * ends with the same curve as the head, from (108, 204) to (128, 228), so the two have to be
 * changed together or the chin shows an edge.
 */
export const deer: Drawing = {
  backdrop: ['stars', 'trees'],
  sky: ['0b3b52', '58c7a6', 'd8fff0'],
  figure: `
<circle cx="128" cy="92" r="78" fill="url(#orb-f2fff0)" opacity=".9"/>
<g filter="url(#solid)">
${both(`<path fill="none" stroke="#6b3d2b" stroke-width="10" stroke-linecap="round" stroke-linejoin="round" d="M112 108C96 92 66 92 52 66C44 48 46 32 52 18M60 78C44 78 30 68 24 52M78 92C78 70 76 54 84 38M96 98C104 84 104 72 104 62"/>
<path fill="url(#lit-8a5236)" d="M96 122C76 108 52 108 38 116C48 136 70 144 94 140Z"/>
<path fill="url(#lit-a8663f)" d="M128 100C112 100 98 108 94 124C92 152 104 176 108 204C112 222 120 228 128 228Z"/>
<path fill="url(#lit-f3dcbc)" d="M128 186C116 184 108 192 108 204C112 222 120 228 128 228Z"/>`)}
</g>
${both('<ellipse cx="106" cy="148" rx="6" ry="8.5" fill="#22110f"/><circle cx="104" cy="145" r="2.4" fill="#fff"/>')}
<path fill="#22110f" d="M114 200H142C142 212 134 216 128 216S114 212 114 200Z"/>
<path fill="#7cf5cf" d="M128 110L136 124L128 140L120 124Z"/>`,
}

/**
 * The cat is centred on x 125, as its pupils at 103 to 107 and 143 to 147 show, and so it is
 * written whole instead of being mirrored about 128. The roofs run from -256 to 512 to fill a
 * wider picture, and come before the cat, which sits on them. The tail comes before the body,
 * which hides its root.
 */
export const cat: Drawing = {
  backdrop: ['city'],
  sky: ['2a1a6e', 'f0679e', 'ffc18a'],
  figure: `
<circle cx="150" cy="88" r="72" fill="url(#orb-ffe6ad)"/>
<path fill="#1a1038" d="M-256 256V214H0L36 200L70 212L104 198L138 210L172 196L206 208L256 190L512 204V256Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-2e2452)" d="M180 206C222 206 236 176 226 146C222 132 206 130 202 140C214 156 208 182 176 182Z"/>
<path fill="url(#lit-3a2d66)" d="M78 42L84 14L108 34C120 30 132 30 142 34L166 14L172 44C184 68 176 90 160 102C184 128 196 170 190 208H70C62 170 72 130 92 102C74 90 68 64 78 42Z"/>
</g>
<path fill="#ffdf5a" d="M92 64C100 56 112 58 116 70C108 76 96 74 92 64ZM158 64C150 56 138 58 134 70C142 76 154 74 158 64Z"/>
<path fill="#1a1038" d="M103 60H107V73H103ZM143 60H147V73H143Z"/><path fill="#ff8fb0" d="M120 80H130L125 86Z"/>
<path fill="url(#lit-e8354f)" d="M94 98C112 108 142 108 158 98L162 110C142 120 110 120 90 110Z"/><circle cx="126" cy="119" r="8" fill="url(#orb-ffd24a)"/>`,
}

/**
 * A side view with the head on the left, so nothing is mirrored. Of the four cells of honeycomb
 * the upper right one has a lighter fill, and needs a group of its own because the fill is set on
 * the group. Wings and sting come before the body, which covers their roots. The stripes end at y
 * 88 and 212, the body's own top and bottom, and must follow if its shape changes.
 */
export const bee: Drawing = {
  backdrop: ['rays'],
  sky: ['ff9d1f', 'ffcf3d', 'fff2a0'],
  figure: `
<g filter="url(#solid)" fill="url(#lit-e07c12)"><path d="M44 12L82 34V78L44 100L6 78V34ZM212 156L250 178V222L212 244L174 222V178ZM44 156L82 178V222L44 244L6 222V178Z"/></g>
<g filter="url(#solid)" fill="url(#lit-ffdc5e)"><path d="M212 12L250 34V78L212 100L174 78V34Z"/></g>
<g filter="url(#solid)">
<path fill="url(#lit-d9f4ff)" d="M118 92C92 60 96 22 124 14C150 12 156 52 140 92ZM146 94C150 56 178 34 200 46C218 62 192 94 158 104Z"/>
<path fill="url(#lit-3a2417)" d="M206 154L236 164L206 176Z"/>
<path fill="url(#lit-ffc21f)" d="M120 88C172 84 212 118 212 160C210 200 168 214 120 212C70 210 34 186 34 150C34 114 70 90 120 88Z"/>
<path fill="url(#lit-3a2417)" d="M112 88C94 124 94 178 112 212H138C122 178 122 124 138 88ZM160 94C148 126 148 176 160 206L184 194C174 170 174 132 184 108Z"/>
</g>
<circle cx="66" cy="140" r="12" fill="#2a1710"/><circle cx="62" cy="135" r="4.5" fill="#fff"/><path d="M52 168C58 176 70 178 78 172" stroke="#2a1710" stroke-width="5" fill="none" stroke-linecap="round"/>
<path d="M70 98C62 80 50 72 38 72M88 92C86 74 78 62 66 58" stroke="#3a2417" stroke-width="6" fill="none" stroke-linecap="round"/>`,
}

/**
 * Each half of the white belly goes to x 129, one past the middle, so the halves overlap from 127
 * to 129 and no line of the dark body shows between them. Wings and feet come before the body and
 * look tucked behind it. The ribbon crosses over the belly, and the medal, drawn after it in the
 * same group, hides the crossing.
 */
export const penguin: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['1a5fc4', 'b4e8ff', 'ffffff'],
  figure: `
<path fill="#eefaff" d="M-256 212C-60 200 60 220 128 212S330 202 512 214V256H-256Z"/>
<g filter="url(#solid)">
${both(`<path fill="url(#lit-1c2858)" d="M62 108C34 126 18 164 26 194C46 190 62 170 70 146Z"/>
<path fill="url(#lit-ff9a2e)" d="M72 222C78 206 108 206 116 222L112 238H66C62 232 66 226 72 222Z"/>`)}
<path fill="url(#lit-2a3b7a)" d="M128 20C178 20 200 58 204 118C208 180 176 226 128 226S48 180 52 118C56 58 78 20 128 20Z"/>
${both('<path fill="url(#lit-fdfeff)" d="M129 88C120 62 92 54 78 74C66 94 76 112 74 134C68 180 96 216 129 216Z"/>')}
</g>
${both('<circle cx="102" cy="92" r="10" fill="#10143a"/><circle cx="99" cy="88" r="3.8" fill="#fff"/><ellipse cx="84" cy="112" rx="10" ry="6" fill="#ff9fb4" opacity=".7"/>')}
<path fill="url(#lit-ff9a2e)" d="M108 102C118 94 138 94 148 102C144 118 136 124 128 124S112 118 108 102Z"/>
<g filter="url(#solid)"><path fill="url(#lit-e8354f)" d="M84 134L112 134L134 178L120 186ZM172 134L144 134L122 178L136 186Z"/><circle cx="128" cy="188" r="23" fill="url(#orb-ffc22e)"/></g>
<path fill="#fff3c0" d="M128 173L132.5 183L143 184L135 191L137.5 202L128 196L118.5 202L121 191L113 184L123.5 183Z"/>`,
}

/**
 * The meteor comes first, so the frill passes in front of it. It is drawn level and turned by -38
 * degrees about (216, 40), which sends the tail's far end from (306, 26) to about (278, -26),
 * outside the box. Frill and head are two filtered groups on purpose of depth: in one group the
 * filter would see a single outline. The nose horn crosses the middle and is drawn whole.
 */
export const dinosaur: Drawing = {
  backdrop: ['stars', 'hills'],
  sky: ['4a1a66', 'ff8a4a', 'ffd27a'],
  figure: `
<g transform="rotate(-38 216 40)"><path fill="#ffb347" opacity=".75" d="M206 26H306L216 54Z"/><circle cx="208" cy="40" r="15" fill="url(#orb-ff6a2b)"/></g>
<g filter="url(#solid)">
${both(`<path fill="url(#lit-e8603c)" d="M128 28C98 18 66 28 50 52L26 54L34 78L12 94L32 112L20 136L46 142C54 166 84 184 128 184Z"/>
<path fill="url(#lit-ffc25e)" d="M128 46C100 38 76 48 64 70C52 96 58 124 76 142L128 150Z"/>`)}
</g>
<g filter="url(#solid)">
${both(`<path fill="url(#lit-2fa868)" d="M128 80C100 78 78 96 78 122C80 150 96 168 102 194C108 216 120 226 128 228Z"/>
<path fill="url(#lit-fff3d6)" d="M80 116C58 100 44 68 48 30C72 48 96 70 108 100Z"/>`)}
<path fill="url(#lit-e8c27a)" d="M100 192C112 182 144 182 156 192C150 218 138 234 128 238C118 234 106 218 100 192Z"/>
<path fill="url(#lit-fff3d6)" d="M128 126L144 176C136 182 120 182 112 176Z"/></g>
${both('<ellipse cx="98" cy="136" rx="8" ry="10" fill="#12210f"/><circle cx="95" cy="132" r="3.4" fill="#fff"/><path d="M84 122L108 128" stroke="#17633a" stroke-width="6" stroke-linecap="round"/><circle cx="116" cy="200" r="3.5" fill="#7a5620"/>')}`,
}

/**
 * The ears come before the head, which covers their lower ends: they reach down to y 112, while
 * the head begins at 88. Their tips rise slightly above the box, to about y -3. The craters share
 * a fill and an opacity set on their group, and must stay within the moon's radius of 100. The
 * headband lies on the head, in the same filtered group, and its gem comes after.
 */
export const rabbit: Drawing = {
  backdrop: ['stars'],
  sky: ['17124a', '5b47b8', 'ffe9a8'],
  figure: `
<circle cx="128" cy="112" r="100" fill="url(#orb-ffe9a0)"/><g fill="#eccb78" opacity=".6"><circle cx="62" cy="70" r="12"/><circle cx="190" cy="58" r="16"/><circle cx="206" cy="112" r="9"/></g>
<g filter="url(#solid)">
${both(`<path fill="url(#lit-f6f2ff)" d="M124 112C92 100 72 58 78 12C82 -8 102 -8 112 10C126 38 132 74 128 112Z"/>
<path fill="url(#lit-ff9fc0)" d="M112 92C96 78 86 48 90 20C92 12 100 14 104 22C114 44 118 68 116 92Z"/>`)}
<path fill="url(#orb-fffbff)" d="M128 88C178 88 210 120 210 160C210 204 174 226 128 226S46 204 46 160C46 120 78 88 128 88Z"/>
<path fill="url(#lit-3d7ff0)" d="M52 130C94 108 162 108 204 130L208 148C162 128 94 128 48 148Z"/></g>
<circle cx="128" cy="122" r="11" fill="url(#orb-ffd24a)"/>
${both('<ellipse cx="94" cy="164" rx="11" ry="14" fill="#3a1238"/><circle cx="90" cy="158" r="4.5" fill="#fff"/><path d="M80 184C88 190 98 190 106 184" stroke="#cdb8e6" stroke-width="4" stroke-linecap="round" fill="none"/><ellipse cx="68" cy="190" rx="12" ry="7" fill="#ff9fc0" opacity=".75"/>')}
<path fill="#ff6f9c" d="M118 178H138L128 189Z"/><path d="M128 188V196M108 198C114 207 124 205 128 196C132 205 142 207 148 198" stroke="#3a1238" stroke-width="5" fill="none" stroke-linecap="round"/>`,
}

export const cactus: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['e0562a', 'ffc46a', 'fff0b0'],
  figure: `
<path fill="#c9702e" d="M-256 224C-60 214 60 232 128 224S330 214 512 226V256H-256Z"/>
<g filter="url(#solid)" fill="none" stroke-linecap="round" stroke-linejoin="round" stroke-width="34"><path stroke="url(#lit-2f9c58)" d="M96 186H46V142"/><path stroke="url(#lit-2f9c58)" d="M160 168H212V116"/></g>
<g filter="url(#solid)"><path fill="url(#lit-3cb268)" d="M82 96C82 40 174 40 174 96V236C150 244 106 244 82 236Z"/></g>
<path d="M102 180V232M128 208V238M154 180V232" stroke="#1f7a44" stroke-width="5" stroke-linecap="round"/>
<g filter="url(#solid)">
<path fill="url(#lit-8a4f2a)" d="M82 72C80 30 90 10 108 12C118 14 122 20 128 20S138 14 148 12C166 10 176 30 174 72Z"/>
<path fill="url(#lit-a5633a)" d="M26 62C52 58 66 76 128 76S204 58 230 62C220 92 172 98 128 98S36 92 26 62Z"/></g>
<path fill="#ffd24a" d="M82 60C106 70 150 70 174 60V70C150 80 106 80 82 70Z"/>
${both('<circle cx="108" cy="118" r="8.5" fill="#12240f"/><circle cx="105" cy="115" r="3" fill="#fff"/><path fill="#3a2114" d="M129 142C118 132 102 134 92 150C84 154 80 150 78 146C80 164 96 168 108 162C118 158 126 156 129 152Z"/>')}
<g filter="url(#solid)"><path fill="url(#lit-ffce3a)" d="M128 168L135 183L151 185L139 196L142 212L128 204L114 212L117 196L105 185L121 183Z"/></g>`,
}

/**
 * The arms reach in to x 70, past the body's side at 52, and the body is drawn over them, so no
 * gap can open there. The body is one closed path whose hem waves between y 220 and 236. Drop and
 * tag are on the right only and so are not mirrored; the tag comes last to lie over the body's
 * edge at 204, and its string starts in the hole at (215, 157).
 */
export const ghost: Drawing = {
  backdrop: ['stars', 'trees'],
  sky: ['20124f', '7a4fb0', 'ffb8e0'],
  figure: `
<g filter="url(#solid)">
${both('<path fill="url(#lit-e6e2ff)" d="M64 128C42 120 26 128 22 146C20 160 32 166 44 158L70 152Z"/>')}
<path fill="url(#orb-fcfbff)" d="M128 16C180 16 204 56 204 104V214C204 232 190 234 180 220C172 210 162 210 154 222C146 236 136 236 128 222C120 236 110 236 102 222C94 210 84 210 76 220C66 234 52 232 52 214V104C52 56 76 16 128 16Z"/></g>
${both('<ellipse cx="100" cy="96" rx="13" ry="18" fill="#241446"/><circle cx="96" cy="88" r="5.5" fill="#fff"/><circle cx="104" cy="104" r="3" fill="#fff"/><path d="M82 66C90 58 100 58 108 64" stroke="#241446" stroke-width="5" fill="none" stroke-linecap="round"/><ellipse cx="76" cy="124" rx="12" ry="7" fill="#ffa3cc" opacity=".8"/>')}
<path fill="#241446" d="M106 134C112 124 120 134 128 130S144 124 150 134C152 150 142 156 128 156S104 150 106 134Z"/><path fill="#ff7a9c" d="M116 150C122 144 134 144 140 150C136 155 120 155 116 150Z"/>
<path fill="#7fd4ff" d="M186 44C196 58 198 66 190 72C180 74 176 64 186 44Z"/>
<g filter="url(#solid)"><path fill="url(#lit-b8323c)" d="M200 152L228 146L240 198L212 204Z"/></g><circle cx="215" cy="157" r="5" fill="#fff"/><path d="M215 157C206 148 212 138 222 142" stroke="#ffd24a" stroke-width="4" fill="none"/><path d="M216 174L230 171M219 186L232 183" stroke="#ffd9a0" stroke-width="5" stroke-linecap="round"/>`,
}
