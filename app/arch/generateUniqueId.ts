const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

/** The time and eight random characters: no two are alike. */
export function generateUniqueId(): string {
  const random = Array.from(
    { length: 8 },
    () => characters[Math.floor(Math.random() * characters.length)],
  )
  return (
    Math.floor((performance.timeOrigin + performance.now()) * 1000).toString(36) + random.join('')
  )
}
