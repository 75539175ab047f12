/**
 * The key of this start. It comes behind the "#" of the address, which no request carries, and is
 * kept for a reload under the window's name: a window that a web page opens inherits the storage,
 * but not the name, so it can't use the phone.
 */
export function readKey(page: string): string {
  const given = location.hash.slice(1)
  if (given) {
    window.name = `${page}-${crypto.randomUUID()}`
    sessionStorage.setItem(window.name, given)
    history.replaceState(null, '', location.pathname + location.search)
  }
  return sessionStorage.getItem(window.name) ?? ''
}
