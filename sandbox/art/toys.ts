import { both, type Drawing } from '#sandbox/art/Drawing.ts'

const card = (angle: number, colour: string, sign: string) => `
<g transform="rotate(${angle} 128 250)"><g filter="url(#solid)"><rect x="76" y="36" width="104" height="150" rx="14" fill="url(#lit-fffaf0)"/></g>
<rect x="86" y="46" width="84" height="130" rx="8" fill="url(#lit-${colour})"/>${sign}</g>`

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

const tile = (x: number, y: number, angle: number, face: string) => `
<g transform="translate(${x} ${y}) rotate(${angle})"><g filter="url(#solid)"><rect x="-44" y="-52" width="88" height="122" rx="14" fill="url(#lit-1f9960)"/>
<rect x="-44" y="-62" width="88" height="118" rx="14" fill="url(#lit-fffdf2)"/></g>${face}</g>`

const dot = (x: number, y: number, colour: string, size = 13) =>
  `<circle cx="${x}" cy="${y}" r="${size}" fill="#${colour}"/><circle cx="${x}" cy="${y}" r="${size * 0.6}" fill="#fffdf2"/><circle cx="${x}" cy="${y}" r="${size * 0.32}" fill="#${colour}"/>`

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
