import type { IconNode } from 'lucide'
import { type CSSProperties, Fragment, type ReactNode } from 'react'
import styles from '#app/ui/bars/BrimloBottomNavigationBar.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'

export interface NavigationBarItemType {
  readonly label: string
  readonly icon: IconNode
  /** Drawn while the item is selected. */
  readonly activeIcon: IconNode
}

/** The application's main parts along the bottom edge, with a view of its own in their middle. */
export function BrimloBottomNavigationBar(props: {
  items: readonly NavigationBarItemType[]
  currentIndex: number
  onTap: (index: number) => void
  /** Stands between the items. */
  center: ReactNode
  /** The bar's ground and lines. */
  decoration?: CSSProperties
}) {
  const { items, currentIndex, onTap, center, decoration } = props
  return (
    <nav className={styles.bar} style={decoration}>
      {items.map(({ label, icon, activeIcon }, index) => {
        const selected = index === currentIndex
        return (
          <Fragment key={label}>
            {index === Math.floor(items.length / 2) && center}
            <button
              type="button"
              className={styles.item}
              aria-current={selected && 'page'}
              onClick={() => onTap(index)}
            >
              <GlyphIcon icon={selected ? activeIcon : icon} size={26} />
              {label}
            </button>
          </Fragment>
        )
      })}
    </nav>
  )
}
