import { tryBoolean, tryDouble } from '#app/arch/converters.ts'
import { camelToSnake } from '#app/arch/texts.ts'
import { BrimloTipsState } from '#app/services/flags/BrimloTipsState.ts'

/** Switches that the provider can turn, with what holds until it does. */
const defaults = {
  disableOhosSteamCookieFix: false,
  showOriginImageRatio: 0,
  gameDetailNewStyle: false,
  disableRemoteControlFixedEntry: false,
  disableGameReport: false,
  disableGameBlock: false,
  disableGameCardTagTruncation: false,
  enableMessageUnifiedExperience: false,
  /** Post pages leave the comments to a web page. */
  enableWebCommentSection: false,
  disableGameTypeReplace: false,
  enableDisplayWishList: false,
  useMallOrderQuery: false,
  enableCommentPickerOptimize: false,
  enableFriendStateOptimize: false,
  enableBlockGameDiscount: false,
  enableBlockSystemSender: false,
  userMessageAddNotifySwitch: false,
  enableArticlePressSearch: false,
  enableMsgCenterNewPath: false,
  disableMessageRecommendFriend: false,
  disableMiniProgramCommentShare: false,
  disableOhosPostTextToImage: false,
  disableLivePhotoLoading: false,
  enableGestureSensitivePageView: true,
  disableUserMiniprogramDisplay: false,
  disableGameAssetsOwnedListV2: false,
  disableGameAssetsV2: false,
  enableNewFeedback: false,
  disableSearchPostGuide: false,
}

type Switches = typeof defaults

/** Names that the provider spells in its own way. */
const keys: { readonly [Name in keyof Switches]?: string } = {
  disableGameAssetsV2: 'ohos_disable_game_assets_v2',
}

/** How a switch of the provider stands: `abTest('enableNewFeedback')`. */
export function abTest<Name extends keyof Switches>(name: Name): Switches[Name] {
  const value = BrimloTipsState.switches[keys[name] ?? camelToSnake(name)]
  const read = typeof defaults[name] === 'number' ? tryDouble(value) : tryBoolean(value)
  return (read as Switches[Name] | undefined) ?? defaults[name]
}

/** The same once the provider has told it, or has been asked in vain. */
export async function loadAbTest<Name extends keyof Switches>(name: Name): Promise<Switches[Name]> {
  await BrimloTipsState.getState().catch(() => {})
  return abTest(name)
}
