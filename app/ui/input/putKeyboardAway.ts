import type { FormEvent } from 'react'

/** What Enter does in a search that follows the typing: `<form onSubmit={putKeyboardAway}>`. */
export function putKeyboardAway(event: FormEvent<HTMLFormElement>): void {
  event.preventDefault()
  event.currentTarget.querySelector('input')?.blur()
}
