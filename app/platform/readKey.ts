/**
 * The key of this start. It comes behind the "#" of the address, which no request carries, and is
 * kept for a reload.
 */
export function readKey(name: string): string {
  const given = location.hash.slice(1)
  if (given) {
    sessionStorage.setItem(name, given)
    history.replaceState(null, '', location.pathname)
  }
  return sessionStorage.getItem(name) ?? ''
}
