import { putKeyboardAway } from '#app/ui/input/putKeyboardAway.ts'
import { SearchInput } from '#app/ui/input/SearchInput.tsx'

/** Searches the list below it while somebody types; Enter only puts the keyboard away. */
export function ZQSearchBar(props: { hintText: string; onChanged: (text: string) => void }) {
  return (
    <form onSubmit={putKeyboardAway}>
      <SearchInput debounce hint={props.hintText} onChanged={props.onChanged} />
    </form>
  )
}
