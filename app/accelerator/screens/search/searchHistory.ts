import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { useValue } from '#app/arch/useValue.ts'

const { searchHistory: stored } = BrimloAccKeyValues
const separator = ','

function read(text = ''): readonly string[] {
  return [...new Set(text.split(separator).filter(notBlankStr))]
}

/** What was searched for, the latest first. */
export function useSearchHistory(): readonly string[] {
  return read(useValue(stored.notifier))
}

/** A word that is there already moves to the front. */
export function addToSearchHistory(word: string): void {
  const others = read(stored.get()).filter((other) => other !== word)
  stored.set([word, ...others].join(separator))
}

export function clearSearchHistory(): void {
  stored.remove()
}
