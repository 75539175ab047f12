import type { FormEvent } from 'react'
import { SearchInput } from '#app/ui/input/SearchInput.tsx'

/** Searches the list below it while somebody types; Enter only puts the keyboard away. */
export function ZQSearchBar(props: { hintText: string; onChanged: (text: string) => void }) {
  const putKeyboardAway = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault()
    event.currentTarget.querySelector('input')?.blur()
  }
  return (
    <form onSubmit={putKeyboardAway}>
      <SearchInput debounce hint={props.hintText} onChanged={props.onChanged} />
    </form>
  )
}
