/*
 * Lists the stored words as buttons that hand their word to the caller, which does the searching.
 * Clearing goes straight to the store instead, and the list empties because the hook follows the
 * stored value.
 */
import styles from '#app/accelerator/screens/search/SearchHistory.module.css'
import {
  clearSearchHistory,
  useSearchHistory,
} from '#app/accelerator/screens/search/searchHistory.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'

/** What was searched for before, to search for it again. */
export function SearchHistory({ onSelect }: { onSelect: (word: string) => void }) {
  // The hook drops blanks and duplicates, which lets each word serve as its own key below. A
  // stored text with a comma in it arrives here as several words.
  const words = useSearchHistory()
  return (
    <Scroller>
      <section className={styles.history}>
        <header className={styles.header}>
          <h2>搜索历史</h2>
          <ExpandTapWidget tapPadding={12} aria-label="清空搜索历史" onTap={clearSearchHistory}>
            <GlyphIcon icon={accIcons.remove} size={20} color="var(--colorIconSecondary)" />
          </ExpandTapWidget>
        </header>
        <div className={styles.words}>
          {words.map((word) => (
            <BrimloInkWell key={word} className={styles.word} onTap={() => onSelect(word)}>
              {word}
            </BrimloInkWell>
          ))}
        </div>
      </section>
    </Scroller>
  )
}
