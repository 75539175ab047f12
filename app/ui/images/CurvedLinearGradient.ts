import { easeIn } from '#app/ui/motion/curves.ts'

const stops = Array.from({ length: 20 }, (_, stop) => `rgb(82 88 84 / ${easeIn(stop / 19)})`)

/** A background that darkens the foot of a picture, slowly at first, so that text can be read. */
export const CurvedLinearGradient = `linear-gradient(${stops.join()})`
