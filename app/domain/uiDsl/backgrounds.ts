/*
 * Describes what is drawn behind a view, along with insets for its four sides, and decides when
 * the stops of a gradient can be used. Background reads its gradient and its stroke as nested
 * records. Stops are read as they come; validGradientLocations compares them with the number of
 * colours only when a caller asks.
 */
import { int, list, one, real } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { darkableColor } from '#app/domain/DarkableColor.ts'
import { dimension } from '#app/domain/uiDsl/dimensions.ts'

export class ViewInset extends record({
  top: dimension('top'),
  right: dimension('right'),
  bottom: dimension('bottom'),
  left: dimension('left'),
}) {}

export class BackgroundGradient extends record({
  start: darkableColor('background_color_start'),
  end: darkableColor('background_color_end'),
  orientation: int('background_color_orientation').or(0),
  locations: list('locations', real),
}) {}

export class BackgroundStroke extends record({
  color: darkableColor('color'),
  width: real('width'),
}) {}

export class Background extends record({
  color: darkableColor('background_color'),
  gradient: one('background_gradient', () => BackgroundGradient),
  stroke: one('background_stroke', () => BackgroundStroke),
  radius: real('background_corner_radius'),
}) {}

/** The stops of a gradient, if they fit its colours; else the colours are spread evenly. */
export function validGradientLocations(
  locations: readonly number[] | undefined,
  colorCount: number,
): readonly number[] | undefined {
  // Stops may repeat but not fall, and the first is compared with 0: [0.3, 0.3] fits two colours,
  // [0.5, 0.2] and [-1, 0] do not. NaN fails the comparisons too.
  const fit =
    colorCount > 1 &&
    locations?.length === colorCount &&
    locations.every((stop, index) => stop >= (locations[index - 1] ?? 0) && stop <= 1)
  return fit ? locations : undefined
}
