/** Ends of names below which everybody can register one: "com.cn", "co.uk". */
const sharedEnd = /(?:^|\.)(?:ac|co|com|edu|gov|net|org)\.[a-z]{2}$/

/**
 * The part of a host name that one owner holds: "example.com.cn" for "api.example.com.cn". Hosts of
 * the same site may share cookies.
 */
export function siteOf(host: string): string {
  if (/^[\d.]+$|:/.test(host)) return host // An IP address
  return host
    .split('.')
    .slice(sharedEnd.test(host) ? -3 : -2)
    .join('.')
}
