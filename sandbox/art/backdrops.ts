/*
 * Paints the scenery behind a figure as SVG fragments, sized by the stage and coloured from its
 * sky. The sky itself is not filled here, so a fragment is meant to lie on top of one. Scenes with
 * depth are built from the far layer to the near one, and the colour moves from the sky's bottom
 * towards a darkened top. Chance comes from the stage alone: if its generator repeats its
 * sequence, the picture repeats too, and so adding or reordering calls to it changes the scenery.
 */
import { darker, lighter, mix } from '#sandbox/art/colours.ts'

/** What a backdrop is drawn with. Its middle is where the figure will stand. */
export interface Stage {
  readonly width: number
  readonly height: number
  readonly middle: number
  /** Colours of the sky from top to bottom, and of the light behind the figure. */
  readonly sky: readonly [top: string, bottom: string, glow: string]
  readonly random: () => number
}

type Paint = (stage: Stage) => string

const turn = Math.PI * 2

function points(list: readonly (readonly [number, number])[]): string {
  return list.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join(' ')
}

/** A silhouette along the whole width, whose upper edge is given by `edge`. */
function ground(
  { width, height }: Stage,
  colour: string,
  step: number,
  edge: (x: number) => number,
): string {
  const ridge: [number, number][] = []
  // Starts one step left of the picture and ends past its right edge, so the slanting sides of the
  // shape stay out of sight. With width 256 and step 6 the points run from -6 to 258.
  for (let x = -step; x <= width + step; x += step) ridge.push([x, edge(x)])
  return `<path fill="#${colour}" d="M${points([[-step, height], ...ridge, [width + step, height]])}Z"/>`
}

const rays: Paint = ({ width, height, middle, sky }) => {
  // Longer than the way from the middle to any corner, so the beams' outer ends fall outside the
  // picture.
  const reach = width + height
  const beams = Array.from({ length: 12 }, (_, beam) => {
    // Twelve beams start 30 degrees apart and are 15 degrees wide, so light and gap are equal;
    // 0.13 radians tilts the whole fan off the axes.
    const from = (beam / 12) * turn + 0.13
    const at = (angle: number): [number, number] => [
      middle + Math.cos(angle) * reach,
      height / 2 + Math.sin(angle) * reach,
    ]
    return `M${points([[middle, height / 2], at(from), at(from + turn / 24)])}Z`
  })
  return `<path fill="#${lighter(sky[2], 0.3)}" opacity=".2" d="${beams.join('')}"/>`
}

const stars: Paint = ({ width, height, sky, random }) => {
  // Keeps the density the same at any size: 256 by 256 gives 50 stars.
  const count = Math.round((width * height) / 1300)
  return Array.from({ length: count }, () => {
    // The fifth power keeps most stars tiny: a draw of 0.5 gives a radius of 0.58, while the
    // largest come close to 3.1.
    const size = 0.5 + random() ** 5 * 2.6
    const [x, y] = [random() * width, random() * height]
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(2)}" fill="#${lighter(sky[2], 0.6)}" opacity="${(0.35 + random() * 0.6).toFixed(2)}"/>`
  }).join('')
}

const hills: Paint = (stage) => {
  const { height, sky, random } = stage
  return [0.3, 0.55, 0.82]
    .map((near, layer) => {
      // Nearer hills start lower and are flatter: the base goes from 0.6 to 0.88 of the height,
      // the roughness from 0.16 to 0.09.
      const base = height * (0.6 + layer * 0.14)
      const rough = height * (0.16 - layer * 0.035)
      const [a, b, c] = [random() * 9, random() * 9, random() * 9]
      const edge = (x: number) =>
        base -
        rough *
          (Math.abs(Math.sin(x / 67 + a)) + 0.5 * Math.sin(x / 31 + b) + 0.18 * Math.sin(x / 9 + c))
      return ground(stage, mix(sky[1], darker(sky[0], 0.55), near), 6, edge)
    })
    .join('')
}

const sea: Paint = (stage) => {
  const { height, sky, random } = stage
  return [0, 1, 2, 3]
    .map((layer) => {
      const base = height * (0.62 + layer * 0.1)
      const phase = random() * 9
      const edge = (x: number) => base + Math.sin(x / (17 + layer * 5) + phase) * (2 + layer * 1.6)
      return ground(
        stage,
        mix(lighter(sky[1], 0.18), darker(sky[0], 0.4), 0.2 + layer * 0.24),
        4,
        edge,
      )
    })
    .join('')
}

const city: Paint = (stage) => {
  const { width, height, sky, random } = stage
  let towers = ''
  // The far row comes first and rises higher, so it shows above the near one. The same share sets
  // the colour and how bright the windows are.
  for (const [near, base] of [
    [0.35, 0.42],
    [0.75, 0.58],
  ] as const) {
    const colour = mix(sky[1], darker(sky[0], 0.6), near)
    for (let x = -8; x < width; ) {
      const wide = 16 + random() * 22
      const top = height * (base + random() * 0.24)
      towers += `<rect x="${x.toFixed(1)}" y="${top.toFixed(1)}" width="${wide.toFixed(1)}" height="${height}" fill="#${colour}"/>`
      for (let y = top + 7; y < height; y += 9) {
        // The limit keeps a window, 3 wide, at least 2 from the right wall; a tower 16 wide gets
        // one column.
        for (let window = x + 4; window < x + wide - 5; window += 7) {
          if (random() < 0.3)
            towers += `<rect x="${window.toFixed(1)}" y="${y.toFixed(1)}" width="3" height="4" fill="#${lighter(sky[2], 0.3)}" opacity="${near}"/>`
        }
      }
      x += wide + random() * 5
    }
  }
  return towers
}

const trees: Paint = (stage) => {
  const { width, height, sky, random } = stage
  return [0.25, 0.5, 0.8]
    .map((near, layer) => {
      const colour = mix(sky[1], darker(sky[0], 0.6), near)
      const base = height * (0.72 + layer * 0.09)
      let row = ground(stage, colour, 20, () => base)
      for (let x = random() * 20; x < width + 20; x += 20 + random() * 16 + layer * 6) {
        const tall = 46 + random() * 40 + layer * 14
        const wide = tall * 0.24
        // Three triangles per tree, each a quarter of its height lower and wider than the last.
        // They overlap, because one is 0.42 of the height.
        for (const part of [0, 1, 2]) {
          const top = base - tall + part * tall * 0.25
          const half = wide * (0.5 + part * 0.28)
          row += `<path fill="#${colour}" d="M${points([
            [x, top],
            [x + half, top + tall * 0.42],
            [x - half, top + tall * 0.42],
          ])}Z"/>`
        }
      }
      return row
    })
    .join('')
}

/** A floor that runs to the horizon under neon light. */
const grid: Paint = ({ width, height, middle, sky }) => {
  const horizon = height * 0.6
  const lines: string[] = []
  for (let line = -24; line <= 24; line++)
    lines.push(`M${middle + line * 9} ${horizon}L${middle + line * 62} ${height}`)
  for (let row = 0; row < 8; row++) {
    // The power crowds the lines towards the horizon: row 4 of 8 lies about 27% of the way down,
    // not half.
    const y = horizon + (height - horizon) * (row / 8) ** 1.9
    lines.push(`M0 ${y.toFixed(1)}H${width}`)
  }
  return `<rect y="${horizon}" width="${width}" height="${height}" fill="#${darker(sky[0], 0.55)}"/><path d="${lines.join('')}" stroke="#${sky[2]}" stroke-width="1.4" opacity=".75"/>`
}

/** A lit floor in an empty room. */
const floor: Paint = ({ width, height, middle, sky }) =>
  `<rect y="${height * 0.74}" width="${width}" height="${height}" fill="#${darker(mix(sky[0], sky[1], 0.45), 0.2)}"/>` +
  `<ellipse cx="${middle}" cy="${height * 0.86}" rx="${height * 0.52}" ry="${height * 0.11}" fill="#${lighter(sky[2], 0.2)}" opacity=".45"/>`

/** Motes of light, out of focus, that give a wide picture its foreground. */
const sparks: Paint = ({ width, height, sky, random }) =>
  Array.from({ length: 26 }, () => {
    // Large motes are rare and faint: radius 4 gives an opacity of 0.18, radius 25 only 0.07.
    const size = 2 + random() ** 3 * 26
    const [x, y] = [random() * width, height * (0.1 + random() * 0.85)]
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(1)}" fill="#${lighter(sky[2], 0.35)}" opacity="${(0.36 / Math.sqrt(size)).toFixed(2)}"/>`
  }).join('')

/**
 * The keys are the names a drawing may list as its backdrop, so renaming one breaks the drawings
 * that use it at compile time.
 */
export const backdrops = { sparks, rays, stars, hills, sea, city, trees, grid, floor }
