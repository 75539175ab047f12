import type { MiniProgramItemDM } from '#app/domain/miniApp/MiniProgramItemDM.ts'
import type { GameThirdPartyPlatform } from '#app/domain/platform/GameThirdPartyPlatform.ts'
import type { BrimloUser } from '#app/domain/user/BrimloUser.ts'

/** A user of a game platform; the same one wherever the id is the same. */
export interface PlatformUser {
  readonly id: string
  readonly name: string
  readonly avatar?: string
  /** Whether this user has an account of this application, too. */
  readonly hasBrimloAccount: boolean
  readonly brimloUser?: BrimloUser
  /** A protocol message that opens the friend. */
  readonly protocol?: string
  readonly serverName?: string
}

/** One statistic: its label and its value. */
export interface PlatformAccountStatInfoItem {
  readonly key: string
  readonly value: string
}

/** The card of one platform account. Protocols are messages that the card runs. */
export interface PlatformAccountInfo {
  readonly platform: GameThirdPartyPlatform
  /** Absent while nothing is bound. */
  readonly user?: PlatformUser
  readonly description?: string
  readonly protocol?: string
  readonly friendsProtocol?: string
  readonly apiKeyDescription?: string
  readonly apiKeyProtocol?: string
  readonly levelIcon?: string
  readonly logoImage?: string
  readonly bound: boolean
  /** Whether the platform shows the account's data to everybody. */
  readonly open: boolean
  readonly hasHistory: boolean
  readonly certified: boolean
  readonly certifyProtocol?: string
  readonly statistics: readonly PlatformAccountStatInfoItem[]
  readonly friends: readonly PlatformUser[]
  readonly helpId?: string
  readonly helpLabel?: string
  readonly level?: number
  readonly miniPrograms?: readonly MiniProgramItemDM[]
  readonly copywriting?: string
  /** Values of the four statistics of a PlayStation card. */
  readonly statisticValues: readonly string[]
}

export interface PCHardWareInfo extends PlatformAccountInfo {
  readonly updateTime?: number
  readonly prefLevel?: string
  readonly board?: string
  readonly cpu?: string
  readonly gpu?: string
}

export interface MobileAccountInfo extends PlatformAccountInfo {
  readonly deviceName?: string
  readonly deviceId?: string
  readonly deviceModel?: string
  readonly deviceImage?: string
  readonly updateTime?: number
  readonly isDefault?: boolean
}

export interface SteamFriendInfo {
  readonly friends: readonly PlatformUser[]
  /** As many as the server counts. */
  readonly count: number
}

/** One platform on the card of a user's games. */
export interface GameAssetsPlatformStatInfo {
  readonly platform?: GameThirdPartyPlatform
  readonly platformKey?: string
  readonly color?: number
  readonly description?: string
  readonly playedTime?: number
}

/** The account on the card of one game's statistics. */
export interface GameAccountInfo {
  readonly platform: GameThirdPartyPlatform
  readonly user?: PlatformUser
  /** Key of the game. */
  readonly gameStat?: string
  readonly description?: string
  readonly background?: string
  readonly topLeftIcon?: string
  readonly bottomRightImage?: string
  readonly bottomLeftIcon?: string
  readonly statistics: readonly PlatformAccountStatInfoItem[]
}

/** The card on which a user binds an account of one game. */
export interface GameBindCardTemplate {
  readonly appId?: unknown
  readonly topicId?: unknown
  readonly displayText?: string
  readonly bindTextColor?: string
  readonly tipsDescColor?: string
  readonly gameStat?: string
  readonly shrinkLogoImg?: string
  readonly tipsDesc?: string
  readonly inputDesc?: string
  readonly helpUrlValue?: unknown
  readonly gameBindLogo?: string
  readonly bindDesc?: string
  readonly bindBgColor?: string
  /** Whether the user types the account or a protocol message leads through the binding. */
  readonly inputStyle: 'input' | 'protocol'
  readonly bgImg?: string
  readonly titleImg?: string
  readonly titleTop?: string
  readonly server: readonly PlatformAccountStatInfoItem[]
  readonly protocol?: string
}
