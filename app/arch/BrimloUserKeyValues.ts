/*
 * Declares stored values whose keys depend on who is signed in. The prefix comes from a function
 * that asks the auth service for the user's id and lets `KeyValueStorageMigrator` build the user's
 * part of the key, so both agree on its form.
 */
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { KeyValueStorageMigrator } from '#app/arch/KeyValueStorageMigrator.ts'
import { keyValueEntries } from '#app/arch/keyValueEntries.ts'
import { getGlobalInstanceOr } from '#app/arch/serviceLocator.ts'

/**
 * The fallback for the auth service, so that a prefix can be built without one. Its id is a text
 * like a real user's.
 */
const nobody = { brimloId: '-1' }

/**
 * A function rather than a fixed text, because the user isn't settled when this module is loaded
 * and may change later.
 */
const entry = keyValueEntries(() => {
  const { brimloId } = getGlobalInstanceOr(IBrimloAuthService, nobody)
  return KeyValueStorageMigrator.userScopedKey(brimloId, '')
})

/** What the application stores for each user apart. */
export const BrimloUserKeyValues = {
  purchasePolicyStatus: entry('purchasePolicyStatus', 'bool'),
  purchaseAgreedPolicyVersion: entry('purchaseAgreedPolicyVersion', 'int'),
  accountPopupLastFetchTime: entry('accountPopupLastFetchTime', 'int'),
  accountPopupLastDisplayTime: entry('accountPopupLastDisplayTime', 'int'),
  accountNewcomerNotifyInfo: entry('accountNewcomerNotifyInfo', 'text'),
  /** Whether the pinned messages are folded. */
  messageCenterTopMessageCollapseStatus: entry('messageCenterTopMessageCollapseStatus', 'bool'),
  messageCenterNotificationBannerClosed: entry('messageCenterNotificationBannerClosed', 'bool'),
  messageCenterRecommendUsersClosed: entry('messageCenterRecommendUsersClosed', 'bool'),
  messageCenterFriendRecommendUsersClosed: entry('messageCenterFriendRecommendUsersClosed', 'bool'),
  steamId: entry('steamId', 'text'),
  profilePreferPlatform: entry('profilePreferPlatform', 'text'),
  inviteInfo: entry('invite_info', 'text'),
}
