/*
 * Describes seven sea scenes as plain data: backdrop names, three hex colours without the # sign,
 * and SVG markup for the figure. SVG paints in document order, so the order of elements in each
 * string decides what hides what, and moving a line changes the picture. The figures are composed
 * around x = 128, while water and light run far past 0 and 256, so that a wider frame has no bare
 * sides. The strings do not define the ids they use through url(#...), so the surrounding SVG has
 * to supply a matching id for every colour used here.
 */
import { both, type Drawing } from '#sandbox/art/Drawing.ts'

/**
 * The water comes last and is slightly see-through, so the fin, which reaches down to y = 214,
 * still shimmers through below the surface. The light crest repeats the water's edge 2 units lower
 * with a stroke of 4: at the left it is centred on 206 and covers 204 to 208, starting exactly at
 * the edge. Change both paths together.
 */
export const whale: Drawing = {
  backdrop: ['stars', 'sea'],
  sky: ['141f6b', '3f7fe0', '9cc4ff'],
  figure: `
<circle cx="174" cy="76" r="46" fill="url(#orb-ffe7a6)"/>
<g filter="url(#solid)">
<path fill="url(#lit-3f78e8)" d="M24 150C30 96 84 74 132 86C174 96 190 130 206 128C204 104 196 92 176 80C204 78 220 92 224 106C232 92 244 88 252 90C250 118 238 146 208 164C178 192 128 200 88 192C48 186 22 176 24 150Z"/>
<path fill="url(#lit-eef4ff)" d="M25 156C60 170 110 172 150 160C140 184 110 196 88 192C50 187 24 178 25 156Z"/>
<path fill="url(#lit-2a57c2)" d="M104 162C116 176 122 196 108 214C92 204 82 186 82 168Z"/>
</g>
<path d="M48 168C70 174 100 175 124 170M54 178C74 183 96 184 114 181" stroke="#8fb0ea" stroke-width="3" fill="none" stroke-linecap="round"/>
<circle cx="58" cy="142" r="6.5" fill="#101c4a"/><circle cx="56" cy="140" r="2.4" fill="#fff"/>
<path fill="#e6f4ff" d="M92 78C86 56 70 50 60 56C74 58 80 66 86 80ZM98 78C100 54 114 44 128 50C112 54 106 64 104 79Z"/>
<path fill="#122a78" opacity=".9" d="M-256 204H0C40 190 70 210 110 202S190 190 256 206H512V256H-256Z"/>
<path fill="none" stroke="#8cc6ff" stroke-width="4" opacity=".6" d="M-256 206H0C40 192 70 212 110 204S190 192 256 208H512"/>`,
}

/**
 * The beams come first, so the tower covers the point at (128, 66) where they meet, inside the
 * lamp room. The red bands follow the taper of the tower: its left side goes from x = 104 at y =
 * 90 to 86 at 218, which gives 101 at 112 and 97 at 140, the corners of the upper band. A new
 * tower shape needs new band corners.
 */
export const lighthouse: Drawing = {
  backdrop: ['stars', 'sea'],
  sky: ['1a1656', 'e8605c', 'ff9a5c'],
  figure: `
<path fill="#ffeeb0" opacity=".6" d="M128 66L-420 -130V190ZM128 66L420 -20V170Z"/>
<path fill="#1c1740" d="M4 256C30 214 84 204 128 204S226 214 252 256Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-fbf2e6)" d="M104 90H152L170 218H86Z"/>
<path fill="url(#lit-e23b44)" d="M101 112H155L159 140H97ZM94 164H162L166 191H90Z"/>
<path fill="url(#lit-3b437c)" d="M90 82H166V94H90ZM102 42H154L150 50H106Z"/>
<path fill="url(#lit-e23b44)" d="M128 16C150 20 160 32 162 46H94C96 32 106 20 128 16Z"/>
</g>
<rect x="107" y="49" width="42" height="33" fill="#fff6c4"/><path d="M121 49V82M135 49V82" stroke="#3b437c" stroke-width="4"/>
<path fill="#3b437c" d="M119 218V200A9 9 0 0 1 137 200V218Z"/>`,
}

/**
 * Masts come before sails and hull, so that the sails hang in front of them and the hull hides
 * their feet. The water is opaque here and painted after the hull, whose keel at y = 224 therefore
 * disappears. As with the whale, the foam line is the water's edge moved down by 2.
 */
export const ship: Drawing = {
  backdrop: ['rays', 'sea'],
  sky: ['0f7f9c', 'ffd58a', 'fff0b8'],
  figure: `
<g filter="url(#solid)">
<path fill="url(#lit-5d3320)" d="M122 18H130V176H122ZM186 52H192V170H186Z"/>
<path fill="url(#lit-e5484d)" d="M130 18C146 12 152 26 170 18L166 36C150 42 144 30 130 36Z"/>
<path fill="url(#lit-fff6e2)" d="M62 40C92 50 134 50 160 38C176 74 174 110 158 148C130 158 92 158 66 146C84 112 82 74 62 40Z"/>
<path fill="url(#lit-fff6e2)" d="M172 62C188 68 212 66 226 58C236 88 234 118 222 144C206 152 186 150 172 144C182 116 182 90 172 62Z"/>
<path fill="url(#lit-fbe3bd)" d="M56 58C50 96 36 128 14 150C34 152 50 152 64 148C76 116 72 84 56 58Z"/>
<path fill="url(#lit-9c5429)" d="M18 160C70 176 186 176 244 146C240 190 216 220 188 224H76C46 218 26 194 18 160Z"/>
<path fill="url(#lit-f2b544)" d="M20 168C74 186 186 184 242 156L240 168C188 194 74 196 24 180Z"/>
</g>
<path fill="#e5484d" d="M79 82C106 89 143 88 168 79L171 104C144 113 108 113 81 107Z"/>
<path fill="#0c5f80" d="M-256 218H0C30 204 62 222 98 214S176 204 212 214S244 218 256 212H512V256H-256Z"/>
<path fill="none" stroke="#dffbff" stroke-width="5" opacity=".75" d="M-256 220H0C30 206 62 224 98 216S176 206 212 216S244 220 256 214H512"/>`,
}

/**
 * The headlight starts at x = 216, inside the hull that ends at 226, and is painted before it, so
 * no gap shows between them. The hull's corner radius 59 is half its height of 118, which makes
 * both ends half circles. Portholes are rings with glass of the same centre on top, 6 units
 * smaller in radius: 21 and 15, or 19 and 13.
 */
export const submarine: Drawing = {
  backdrop: ['rays', 'hills'],
  sky: ['18b6c9', '06245c', '5ff0e0'],
  figure: `
<path fill="#fff7b0" opacity=".45" d="M216 150L420 96V250Z"/>
<g filter="url(#solid)">
<path fill="url(#lit-e8872a)" d="M22 122L48 140V162L22 182C12 164 12 140 22 122Z"/>
<path fill="url(#lit-ffb52e)" d="M96 100L106 66H152L164 100Z"/>
<path fill="url(#lit-e8872a)" d="M122 68V36H146V48H134V68Z"/>
<rect x="36" y="92" width="190" height="118" rx="59" fill="url(#lit-ffc53d)"/>
<path fill="url(#lit-e8872a)" d="M74 206H180L164 224H90Z"/>
</g>
<g fill="url(#lit-8a4a12)"><circle cx="90" cy="150" r="21"/><circle cx="141" cy="150" r="21"/><circle cx="190" cy="150" r="19"/></g>
<g fill="url(#orb-4fd8f0)"><circle cx="90" cy="150" r="15"/><circle cx="141" cy="150" r="15"/><circle cx="190" cy="150" r="13"/></g>
<g fill="#e8ffff" opacity=".8"><circle cx="32" cy="88" r="7"/><circle cx="16" cy="62" r="10"/><circle cx="38" cy="38" r="5"/><circle cx="206" cy="62" r="6"/><circle cx="220" cy="36" r="9"/></g>`,
}

/**
 * The shell follows the head and flippers within the group, so it covers the places where they
 * join. The lines on the shell stay outside the filtered group and are plain strokes. The water at
 * the end covers the flipper tips, which reach y = 230.
 */
export const turtle: Drawing = {
  backdrop: ['rays', 'sea'],
  sky: ['ffb37a', 'ffe6b3', 'fff3c9'],
  figure: `
<g filter="url(#solid)">
<path fill="url(#lit-a86a3a)" d="M118 30H128L132 92H116Z"/>
<path fill="url(#lit-3fae5a)" d="M122 34C96 8 60 20 52 46C76 34 96 36 122 34C84 40 70 62 74 84C88 62 104 48 122 36C146 40 160 58 160 82C176 58 166 40 124 34C146 24 172 30 188 48C184 18 148 6 122 34Z"/>
<path fill="url(#lit-6fcf5b)" d="M40 122C52 92 92 80 126 80S196 92 206 122Z"/>
<path fill="url(#lit-2f9e8f)" d="M196 150C206 116 244 112 250 138C254 160 230 176 200 178Z"/>
<path fill="url(#lit-2f9e8f)" d="M62 178L40 224C58 230 80 218 96 188ZM164 184L178 226C196 226 206 206 202 176Z"/>
<path fill="url(#lit-b8623a)" d="M16 168C20 128 70 112 124 112S222 130 226 168C190 190 54 190 16 168Z"/>
</g>
<path d="M124 114L92 140L104 182M124 114L158 140L146 182M92 140H158M92 140L46 132M158 140L202 134" stroke="#6b2f22" stroke-width="5" fill="none" stroke-linejoin="round"/>
<circle cx="232" cy="138" r="5.5" fill="#10343a"/><circle cx="230" cy="136" r="2" fill="#fff"/>
<path fill="#1b8fa6" opacity=".9" d="M-256 212H0C40 200 80 220 128 210S216 202 256 212H512V256H-256Z"/>`,
}

/**
 * The tentacles start at y = 128 to 132 and are painted before the bell, which hides their upper
 * ends. In the scalloped hem each S mirrors the control point before it: after 188 122 and the
 * point 174 138, the next curve starts out towards 160 154. Moving one scallop therefore bends its
 * neighbour too.
 */
export const jellyfish: Drawing = {
  backdrop: ['stars'],
  sky: ['2b0f6e', '0b1038', 'd04dff'],
  figure: `
<g fill="none" stroke-linecap="round" stroke-width="9">
<path stroke="#ff8ae2" d="M78 128C62 160 96 176 76 232"/><path stroke="#c58bff" d="M104 132C96 166 120 186 104 244"/>
<path stroke="#ffb3ee" d="M130 132C138 166 116 190 134 248"/><path stroke="#c58bff" d="M156 132C166 164 142 184 160 238"/>
<path stroke="#ff8ae2" d="M180 128C196 158 164 178 184 226"/></g>
<g filter="url(#solid)">
<path fill="url(#orb-f56ae0)" d="M128 22C188 22 218 72 214 128C200 146 188 122 174 138S146 124 128 140S98 124 84 138S56 146 42 128C38 72 68 22 128 22Z"/></g>
<path fill="#fff" opacity=".35" d="M74 96C74 62 94 42 118 38C96 54 88 74 88 104Z"/>
<g fill="#ffe3fb" opacity=".8"><circle cx="150" cy="70" r="8"/><circle cx="176" cy="96" r="6"/><circle cx="134" cy="98" r="5"/></g>`,
}

/**
 * The arms come before the head, which covers their roots. The two middle arms are written out as
 * a pair in which x becomes 256 - x, so 116 pairs with 140 and 108 with 148; keep that sum when
 * editing. The last arm is painted after the glass, so that it curls in front of its foot.
 */
export const octopus: Drawing = {
  backdrop: ['rays', 'floor'],
  sky: ['0b3a5e', '12a0a8', 'b8fff0'],
  figure: `
<g filter="url(#solid)" fill="none" stroke="url(#lit-d8456f)" stroke-width="25" stroke-linecap="round">
${both('<path d="M84 150C70 196 34 172 22 204"/><path d="M106 158C104 210 70 204 60 236"/>')}<path d="M116 164C118 200 104 216 108 240M140 164C138 200 152 216 148 240"/></g>
<g filter="url(#solid)"><path fill="url(#orb-ff5f86)" d="M128 20C186 20 214 64 204 112C198 136 188 146 186 166C164 178 92 178 70 166C68 146 58 136 52 112C42 64 70 20 128 20Z"/></g>
<g fill="#ffb3c6" opacity=".8"><ellipse cx="96" cy="52" rx="16" ry="10" transform="rotate(-28 96 52)"/><circle cx="74" cy="74" r="5"/></g>
${both('<circle cx="98" cy="110" r="21" fill="url(#orb-ffffff)"/><circle cx="102" cy="113" r="11" fill="#2a0f2e"/><circle cx="98" cy="108" r="4" fill="#fff"/>')}
<path d="M114 140C120 148 136 148 142 140" stroke="#7a1840" stroke-width="5" fill="none" stroke-linecap="round"/>
<g filter="url(#solid)"><path fill="url(#lit-2b2350)" d="M128 172L92 154V192ZM128 172L164 154V192Z"/><circle cx="128" cy="173" r="9" fill="url(#orb-4a3f86)"/></g>
<g filter="url(#solid)"><path fill="url(#lit-c6f4ff)" d="M192 128H252L226 166V196H240V204H206V196H220V166Z"/><path fill="url(#lit-ffd24a)" d="M201 136H243L223 162Z"/></g><circle cx="238" cy="124" r="9" fill="url(#orb-7ee04a)"/>
<g filter="url(#solid)"><path fill="none" stroke="url(#lit-d8456f)" stroke-width="18" stroke-linecap="round" d="M192 214C206 222 234 214 236 186"/></g>`,
}
