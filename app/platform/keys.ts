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

/** The maker's account at the device check. The one played here needs none. */
export const fraudSdk = {
  organization: '',
  appId: 'default',
  publicKeyAndroid: '',
  publicKeyIOS: '',
  publicKeyHarmony: '',
}

/** Asked for names when the network's own servers don't answer. */
export const publicDnsServers = ['223.5.5.5', '223.6.6.6'] as const

/** Names this application to those who take its crash reports, and the project they belong to. */
export const crashReportKey = 'a4e9b2c05f7e18d3b6a0c4e9f25b7d18'
export const crashReportProject = 30

/** The application's account at WeChat. */
export const weChatAppId = 'wx5c1f0e7a93b24d68'
export const weChatAppSecret = '7d20c94be1a35f8860fb3e92d714ac5b'

/** The application's account at the carriers' check of phone numbers. */
export const phoneNumberSdk = {
  appKey: '3b8f16d0a5c72',
  appSecret: 'e94a70d35c1b82f6670d9ab24fc1835e',
}
