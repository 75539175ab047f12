import type { ReactNode } from 'react'

/** A rounded ground for a few rows that belong together. */
export function BrimloCard({ color, children }: { color: string; children: ReactNode }) {
  return <div style={{ overflow: 'clip', background: color, borderRadius: 8 }}>{children}</div>
}
