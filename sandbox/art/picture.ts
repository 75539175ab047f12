/*
 * Builds one SVG string from a drawing's data, ready for renderPicture to send to its worker.
 * Definitions come first, then the layers from back to front: sky, glow, backdrops, darkened edge,
 * figure. The ids defined here are the ones that figures refer to, so they have to change
 * together. The name serves only as the seed, which keeps a picture the same from one run to the
 * next.
 */
import { backdrops } from '#sandbox/art/backdrops.ts'
import { darker, lighter } from '#sandbox/art/colours.ts'
import type { Drawing } from '#sandbox/art/Drawing.ts'
import { randomFor } from '#sandbox/art/random.ts'

/** Gives flat shapes an edge that catches the light, a shaded foot and a shadow behind them. */
const solid = `<filter id="solid" x="-15%" y="-15%" width="130%" height="135%" color-interpolation-filters="sRGB">
<feGaussianBlur in="SourceAlpha" stdDeviation="7"/><feOffset dy="7" result="blurred"/>
<feFlood flood-color="#0a0424" flood-opacity=".55"/><feComposite in2="blurred" operator="in" result="shadow"/>
<feOffset in="SourceAlpha" dx="1.5" dy="3.5" result="below"/>
<feFlood flood-color="#fffbe8" flood-opacity=".6"/><feComposite in2="SourceAlpha" operator="in"/>
<feComposite in2="below" operator="out" result="light"/>
<feOffset in="SourceAlpha" dx="-1" dy="-5" result="above"/>
<feFlood flood-color="#140a33" flood-opacity=".38"/><feComposite in2="SourceAlpha" operator="in"/>
<feComposite in2="above" operator="out" result="shade"/>
<feMerge><feMergeNode in="shadow"/><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/><feMergeNode in="light"/></feMerge>
</filter>`

/**
 * The picture of a game as SVG: its backdrop over the whole size, and its figure as high as that;
 * in a wide picture to the right of the middle, which leaves room for a title.
 */
export function picture(name: string, drawing: Drawing, width: number, height: number): string {
  const { sky, figure } = drawing
  const wide = width > height
  const middle = wide ? width * 0.6 : width / 2
  // The layers share this one generator, so numbers taken by one layer shift those that later
  // layers get.
  const stage = { width, height, middle, sky, random: randomFor(name) }
  // Copies the list, which leaves the drawing itself unchanged.
  const layers = wide ? [...drawing.backdrop, 'sparks' as const] : drawing.backdrop
  // Figures are 256 units high. At 1024 by 512 the scale is 2 and the middle 614.4, so the figure
  // moves by 358.4 and its x=128 lands on the middle.
  const scale = height / 256
  const night = darker(sky[0], 0.8)
  const all = `width="${width}" height="${height}"`
  // The dark edge is painted before the figure, which therefore keeps its full brightness out to
  // the corners.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>${solid}
<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#${sky[0]}"/><stop offset="1" stop-color="#${sky[1]}"/></linearGradient>
<radialGradient id="glow"><stop stop-color="#${lighter(sky[2], 0.35)}" stop-opacity=".95"/>
<stop offset=".45" stop-color="#${sky[2]}" stop-opacity=".55"/><stop offset="1" stop-color="#${sky[2]}" stop-opacity="0"/></radialGradient>
<radialGradient id="edge" r=".75"><stop offset=".6" stop-color="#${night}" stop-opacity="0"/><stop offset="1" stop-color="#${night}" stop-opacity=".45"/></radialGradient>
${paints(figure)}</defs>
<rect ${all} fill="url(#sky)"/>
<circle cx="${middle}" cy="${height * 0.47}" r="${height * 0.62}" fill="url(#glow)"/>
${layers.map((layer) => backdrops[layer](stage)).join('')}
<rect ${all} fill="url(#edge)"/>
<g transform="translate(${middle - 128 * scale}) scale(${scale})">${figure}</g></svg>`
}

/** The gradients that a figure refers to. */
function paints(figure: string): string {
  // A figure without such names gives null here, and so an empty set. Capital hex digits don't
  // match and would leave a fill without its gradient.
  const names = new Set(figure.match(/(lit|orb)-[0-9a-f]{6}/g))
  return [...names]
    .map((name) => {
      // Both prefixes are four characters long with their hyphen: lit-ff9d2e gives ff9d2e.
      const colour = name.slice(4)
      const stops = `<stop stop-color="#${lighter(colour, 0.42)}"/><stop offset=".42" stop-color="#${colour}"/><stop offset="1" stop-color="#${darker(colour, 0.45)}"/>`
      return name.startsWith('lit')
        ? `<linearGradient id="${name}" x1=".35" y1="0" x2=".65" y2="1">${stops}</linearGradient>`
        : `<radialGradient id="${name}" cx=".36" cy=".28" r=".78">${stops}</radialGradient>`
    })
    .join('')
}
