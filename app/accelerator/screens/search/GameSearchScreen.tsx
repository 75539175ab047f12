/*
 * Puts a text field above one of two bodies: the history while no keyword is set, the results once
 * there is one. A submitted text passes the throttle, is settled to a word, written back to the
 * field and set as the keyword, which swaps the body. A tap on a word of the history takes the
 * same path. Emptying the field drops the keyword, and the history comes back.
 */
import { useEffect, useState } from 'react'
import { AccSearchTextField } from '#app/accelerator/screens/search/AccSearchTextField.tsx'
import { CrossFade } from '#app/accelerator/screens/search/CrossFade.tsx'
import styles from '#app/accelerator/screens/search/GameSearchScreen.module.css'
import { SearchHistory } from '#app/accelerator/screens/search/SearchHistory.tsx'
import { SearchResult } from '#app/accelerator/screens/search/SearchResult.tsx'
import { addToSearchHistory } from '#app/accelerator/screens/search/searchHistory.ts'
import { useRouteArguments } from '#app/arch/stack/EntryContext.ts'
import { blankStr, mustNotBlank } from '#app/arch/texts.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'
import { TextController } from '#app/ui/input/TextController.ts'
import { BaseBrimloAppBar } from '#app/ui/scaffold/BaseBrimloAppBar.tsx'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'

/** What the search is opened with. */
export interface SearchArguments {
  /** The first one is searched for when nothing was typed. */
  readonly hot_keywords?: readonly string[]
  /** Stands in the empty field where there are no hot keywords. */
  readonly hint?: string
}

/** Searches the games that can be accelerated. */
export function GameSearchScreen() {
  // A page opened without data falls back to an empty list, so hot is undefined and the hint
  // stands in the field.
  const { hot_keywords = [], hint = '搜索游戏' } = (useRouteArguments().data ??
    {}) as SearchArguments
  const [hot] = hot_keywords
  const page = useViewContext()
  const throttle = useThrottle()
  const [field] = useState(() => new TextController())
  /** What was submitted; nothing while the history shows. */
  const [keyword, setKeyword] = useState<string>()

  // Leaving the page within the half second cancels the timer, so it doesn't reach for a field
  // that is gone.
  useEffect(() => {
    const timer = setTimeout(() => field.focus(), 500)
    return () => clearTimeout(timer)
  }, [field])

  const submit = (text: string) =>
    throttle(() => {
      // With the hot keywords 狐火 and 鲸歌, a field of two spaces becomes 狐火. Without hot keywords it
      // becomes an empty string: the field is cleared and the submit ends before anything is
      // stored or searched for.
      const wanted = mustNotBlank(text) ?? hot ?? ''
      field.text = wanted
      if (blankStr(wanted)) return
      // Only a search that starts from the history is stored. A word typed over shown results
      // replaces them without being remembered.
      if (keyword === undefined) addToSearchHistory(wanted)
      setKeyword(wanted)
    })
  const searchAgain = (word: string) => {
    field.text = word
    submit(word)
  }
  return (
    <BrimloScaffold
      appBar={
        <BaseBrimloAppBar
          centerTitle={false}
          head={
            <div className={styles.bar}>
              <div className={styles.field}>
                <AccSearchTextField
                  controller={field}
                  hintText={hot ?? hint}
                  onChanged={(text) => blankStr(text) && setKeyword(undefined)}
                  onSubmitted={submit}
                />
              </div>
              <BrimloInkWell className={styles.cancel} onTap={() => page.close()}>
                取消
              </BrimloInkWell>
            </div>
          }
        />
      }
    >
      <main className={styles.body}>
        <CrossFade name={keyword === undefined ? 'history' : 'result'}>
          {keyword === undefined ? (
            <SearchHistory onSelect={searchAgain} />
          ) : (
            <SearchResult keyword={keyword} />
          )}
        </CrossFade>
      </main>
    </BrimloScaffold>
  )
}
