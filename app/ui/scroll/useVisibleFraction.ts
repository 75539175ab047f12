import { type RefObject, useEffect } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'

/** The first step is the first sight. */
const steps = Array.from({ length: 21 }, (_, step) => Math.max(0.0001, step / 20))

/**
 * Tells how much of an element a person can see, from 0 to 1 in steps of about a twentieth: at first,
 * and whenever that changes. On a page that another one covers nothing is seen.
 */
export function useVisibleFraction(
  element: RefObject<Element | null>,
  onChange: (fraction: number) => void,
): void {
  const { shown } = useViewContext()
  const latest = useLatest(onChange)
  useEffect(() => {
    let inSight: number | undefined
    let last: number | undefined
    const report = () => {
      const fraction = shown.value ? inSight : 0
      if (fraction === undefined || fraction === last) return
      last = fraction
      latest.current(fraction)
    }
    const observer = new IntersectionObserver(
      (changes) => {
        inSight = changes.at(-1)?.intersectionRatio
        report()
      },
      { threshold: steps },
    )
    if (element.current) observer.observe(element.current)
    const unlisten = shown.listen(report)
    return () => {
      unlisten()
      observer.disconnect()
    }
  }, [element, shown, latest])
}
