/** The platforms on which users have game accounts, with the keys that servers send for them. */
const keys = {
  steam: ['steam'],
  ns: ['ns', 'switch', 'Switch', 'switchjp', 'switchall'],
  ps: ['ps', 'psn'],
  xbox: ['xbox'],
  epic: ['epic'],
  pc: ['pc'],
  dota2: ['dota2'],
  csgo: ['csgo'],
  mobile: ['mobile'],
  gameAssets: ['game_assets'],
} as const

export type GameThirdPartyPlatform = keyof typeof keys

export function gameThirdPartyPlatformFrom(
  key: string | undefined,
): GameThirdPartyPlatform | undefined {
  const platforms = Object.keys(keys) as GameThirdPartyPlatform[]
  return platforms.find((platform) => (keys[platform] as readonly unknown[]).includes(key))
}
