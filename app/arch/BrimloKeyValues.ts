import { keyValueEntries } from '#app/arch/keyValueEntries.ts'

const entry = keyValueEntries(() => '')

/** What the application stores for whoever uses it. */
export const BrimloKeyValues = {
  kvVersion: entry('kvVersion', 'int'),
  /** Whether the privacy policy was accepted. */
  privacyStatus: entry('privacyStatus', 'bool'),
  /** The signed-in user's id. */
  brimloId: entry('brimloId', 'text'),
  /** The login key. */
  pkey: entry('pkey', 'text'),
  /** The signed-in user's record, as JSON text. */
  brimloUser: entry('brimlo_user', 'text'),
  /** The device token. */
  qztToken: entry('x_qzt_tokenid', 'text'),
  notificationDialogStatus: entry('notificationDialogStatus', 'bool'),
  gameAssetsRainbowShown: entry('gameAssetsRainbowShown', 'bool'),
  /** The largest keyboard height seen. */
  imeMaxHeight: entry('imeMaxHeight', 'real'),
  usingWebCommentSection: entry('usingWebCommentSection', 'bool'),

  // Settings of the debug pages
  collapseLogStackTrace: entry('collapseLogStackTrace', 'bool'),
  rylaiServiceTag: entry('rylaiServiceTag', 'text'),
  partRylaiServiceTag: entry('partRylaiServiceTag', 'text'),
  /** The paths that `partRylaiServiceTag` is for. */
  partRylaiServiceTagPrefixList: entry('partRylaiServiceTagPrefixList', 'texts'),
  webBranch: entry('webBranch', 'text'),
  appVersion: entry('appVersion', 'text'),
  mockServerHost: entry('mock_server_host', 'text'),
  selectedSpecialMock: entry('selected_special_mock', 'text'),
  selectedSpecialMockPath: entry('selected_special_mock_path', 'text'),
  fullMockEnabled: entry('full_mock_enabled', 'bool'),
}
