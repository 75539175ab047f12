import { both, type Drawing } from '#sandbox/art/Drawing.ts'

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
