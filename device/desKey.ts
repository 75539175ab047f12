/** Plain DES isn't built in: "des-ede3" with three times the same key comes to the same. */
export function desKey(key: Uint8Array): Uint8Array {
  return Buffer.concat([key, key, key])
}
