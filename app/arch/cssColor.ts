/** A colour for CSS: "#80ff0000" is written as "#ff000080". */
export function cssColor(color: number): string {
  const digits = color.toString(16).padStart(8, '0')
  return `#${digits.slice(2)}${digits.slice(0, 2)}`
}
