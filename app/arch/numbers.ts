/** A count for people: from 10,000 on in units of "万" with one decimal. */
export function labelNumber(count: number | null | undefined): string {
  if (count == null) return '0'
  return count < 10_000 ? String(Math.trunc(count)) : `${(count / 10_000).toFixed(1)}万`
}

/** What a number of Vell coins is worth in yuan: "1,234.57". */
export function vellToYuan(coins: number): string {
  return (coins / 1000).toLocaleString('zh-CN', {
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
  })
}

export function approximatelyEquals(a: number, b: number): boolean {
  return Math.abs(a - b) < 0.01
}
