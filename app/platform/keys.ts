/** Values that the application shares with its provider. */

/** Seals the keys of encrypted request bodies. */
export const serverPublicKey = `-----BEGIN RSA PUBLIC KEY-----
MIGfMA0GCSqGSIb3DQEBAQUAA4GNADCBiQKBgQDyhjxTEVTP3Wnu0o10MMVW/0gz
6Zf9y0EAYAjMAITiC6g1Op8jfv+Ez7W/qb8MbbMMJCELwD1BWjrvnoISQ4HsfKyT6sL8zZzEW3+B7asUFkJMI/D4dpSi2+pLXkviFYDNwgLBfOLuf924TXcbCrtPXR6t5WilCbz/GpSCoMfPZQIDAQAB
-----END RSA PUBLIC KEY-----`

/** Initialisation vectors of encrypted request bodies. */
export const aesBodyVector = 'zyxwqrstuvzyxwqr'
export const desBodyVector = 'tqzwyvxs'

/** Key of enciphered answers, and their initialisation vector as well. */
export const answerKey = '7b41f0c3a95d2e86'
