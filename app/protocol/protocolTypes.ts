/**
 * Every kind of message and the key that names it in JSON. Where two keys fit a text, the first kind
 * wins.
 */
const wireKeys = {
  helloWorld: 'hello_world',
  placeholder: 'placeholder',
  openRouterPath: 'openRouterPath',
  screenShotShareV2: 'screenShotShareV2',
  screenShotShare: 'screenShotShare',
  openImagePicker: 'openImagePicker',
  login: 'login',
  dralenAlert: 'dralen_alert',
  alert: 'alert',
  getNavigationBarHeight: 'getNavigationBarHeight',
  setNavigationBarStyle: 'setNavigationBarStyle',
  sendRequestV2: 'sendRequestV2',
  getStorageV2: 'getStorageV2',
  getStorage: 'getStorage',
  setStorage: 'setStorage',
  multiProtocol: 'multi_protocol',
  compatibilityProtocol: 'compatibility_protocol',
  showToast: 'showToast',
  showBottomGuideBar: 'showBottomGuideBar',
  stopLoad: 'stopLoad',
  imagePreview: 'imagePreview',
  imageCrop: 'imageCrop',
  openWindow: 'openWindow',
  openBbsTag: 'openBBSTag',
  openTopic: 'openTopic',
  openGameDetail: 'openGameDetail',
  openUser: 'openUser',
  openLink: 'openLink',
  openHomeTab: 'openHomeTab',
  openVellStore: 'openVellStore',
  openPurchaseView: 'openPurchaseView',
  openMallProduct: 'openMallProduct',
  openAuthentication: 'openAuthentication',
  openWikiEntry: 'openWikiEntry',
  openH5PayWindow: 'openH5PayWindow',
  getCookie: 'getCookie',
  clearCookie: 'clearCookie',
  closeWindow: 'closeWindow',
  evaluateJS: 'evaluateJS',
  showWaiting: 'showWaiting',
  share: 'share',
  vibrate: 'vibrate',
  trackData: 'trackData',
  reportData: 'reportData',
  onLackToken: 'onLackToken',
  onChooseImage: 'onChooseImage',
  interceptBackPressed: 'interceptBackPressed',
  updateAuthorBoundingTop: 'updateAuthorBoundingTop',
  injectBridgeJS: 'injectBridgeJS',
  openInjectJSWindow: 'openInjectJSWindow',
  syncCookies: 'syncCookies',
  showProgressWaiting: 'showProgressWaiting',
  onSteamProxySuccess: 'onSteamProxySuccess',
  getPushState: 'getPushState',
  getWindowInfo: 'getWindowInfo',
  getDeviceInfo: 'getDeviceInfo',
  canIUse: 'canIUse',
  isAccConnected: 'isAccConnected',
  addFreeLicense: 'addFreeLicense',
  openGameDetailTagList: 'openGameDetailTagList',
  checkSteamAccountState: 'checkSteamAccountState',
  openSteamPrivacy: 'openSteamPrivacy',
  openBottomSheet: 'openBottomSheet',
  selectSearchPage: 'selectSearchPage',
  openSwitchCassettePrice: 'openSwitchCassettePrice',
  adapteSoftKeyBoard: 'adapteSoftKeyBoard',
  startListenerScreenshot: 'startListenerScreenshot',
  showCustomBottomDialog: 'showCustomBottomDialog',
  setDynamicLinkRefresh: 'setDynamicLinkRefresh',
  linkAction: 'linkAction',
  openSystemBrowser: 'openSystemBrowser',
  openScheme: 'openScheme',
  openAppURL: 'openAppURL',
  openWXMiniProgram: 'openWXMiniProgram',
  showSteamLoginDialog: 'showSteamLoginDialog',
  openAppPushSetting: 'openAppPushSetting',
  showInput: 'showInput',
  refreshRecommendState: 'refresh_recommend_state',
  refreshComments: 'refresh_comments',
  showRealNameAuth: 'showRealNameAuth',
  updateMeDataPage: 'updateMeDataPage',
  openMessage: 'openMessage',
  openOrderList: 'openOrderList',
  openOrderDetail: 'openOrderDetail',
  openPicker: 'openPicker',
  openGameStatWindow: 'openGameStatWindow',
  showUserMedal: 'showUserMedal',
  reload: 'reload',
  listenWebSocket: 'listenWebSocket',
  showFullScreenCustomWindow: 'showFullScreenCustomWindow',
  hideFullScreenCustomWindow: 'hideFullScreenCustomWindow',
  replyLinkComment: 'replyLinkComment',
  openWallet: 'openWallet',
  copyToClipboard: 'copyToClipBoard',
  showCustomUIScreenshotShareDialog: 'showCustomUIScreenshotShareDialog',
  openWindowAlert: 'openWindowAlert',
  openDatePicker: 'openDatePicker',
  openExpressDetail: 'openExpressDetail',
  trackDataEvent: 'trackDataEvent',
  openVellbalanceRecharge: 'openVellbalanceRecharge',
  balancePayVerify: 'balancePayVerify',
  balancePayPasswordSet: 'balancePayPasswordSet',
  openActColumn: 'openActColumn',
  openWikiSearch: 'openWikiSearch',
  openCommentReportDialog: 'openCommentReportDialog',
  openGameDurationStatistics: 'openGameDurationStatistics',
  openPlatformFreeGameHistory: 'openPlatformFreeGameHistory',
  openTaskCenter: 'openTaskCenter',
  openAvatarDecorationSetting: 'openAvatarDecorationSetting',
  openAccountManagement: 'openAccountManagement',
  uploadFile: 'uploadFile',
  uploadLog: 'uploadLog',
  updateTrackConfig: 'updateTrackConfig',
  setTestBranch: 'setTestBranch',
  setRylaiServiceTag: 'setRylaiServiceTag',
  sendWebSocket: 'sendWebSocket',
  reportRecentAccSessionForFeedback: 'reportRecentAccSessionForFeedback',
  isInstalledBrimloAcc: 'isInstalledBrimloAcc',
  requestPopupNow: 'requestPopupNow',
  joinGroupChatAlert: 'joinGroupChatAlert',
  bindState: 'bindState',
  showAccAlert: 'showAccAlert',
  removeCurrentProxyLines: 'removeCurrentProxyLines',
  postGeneratedImageToClient: 'postGeneratedImageToClient',
} as const

/**
 * Follows from the table, so a new entry there extends the type at once. The message tables are
 * partial records and don't force a class for it: until one is added, `readProtocol` rejects the
 * new kind as unimplemented.
 */
export type ProtocolType = keyof typeof wireKeys

/**
 * The way back from `protocolTypeOf`. Use it wherever a kind leaves the application, because the
 * key may differ from the kind: `helloWorld` gives 'hello_world' and `copyToClipboard` gives
 * 'copyToClipBoard'.
 */
export function wireKeyOf(type: ProtocolType): string {
  return wireKeys[type]
}

/**
 * The `g` flag is needed to remove every separator, as in 'open_bbs_tag'. Sharing one such
 * expression works with `replace`, which starts from the beginning each time; `test` or `exec`
 * would keep a position between calls.
 */
const separators = /[_-]/g

/**
 * The kind that a text names. "_" and "-" never count. Nor does case, unless `caseSensitive` is set
 * and both spellings are of one style: "open_window" still names `openWindow`, "OpenWindow" doesn't.
 */
export function protocolTypeOf(
  text: string | undefined,
  { caseSensitive = false } = {},
): ProtocolType | undefined {
  // A message without a name ends here and has no kind, just like one whose name fits nothing.
  if (text === undefined) return undefined
  // `Object.keys` gives these names in the order they are written above, and the rule that the
  // first kind wins rests on that. Reordering the table can therefore change the result for a text
  // that fits two keys.
  const types = Object.keys(wireKeys) as ProtocolType[]
  return types.find((type) => {
    const key = wireKeys[type]
    // Both sides lose their separators, since keys come in either style: 'dralen_alert' becomes
    // 'dralenalert' and 'open-window' becomes 'openwindow'.
    const [bareKey, bareText] = [key.replace(separators, ''), text.replace(separators, '')]
    // Equal letters in equal case fit in both modes, so 'hello-world' finds `helloWorld` even when
    // case counts.
    if (bareKey === bareText) return true
    // True when both have separators or neither has. For the key 'openWindow', the text
    // 'OpenWindow' is of the same style and 'open_window' is not. A single word such as 'login'
    // has no separator and so counts with the camel case keys.
    const ofOneStyle = (bareKey === key) === (bareText === text)
    // Within one style a difference in case is a real difference, so 'OpenWindow' is turned down.
    // Across styles case can't be compared, because 'open_window' has lost the capital that
    // 'openWindow' has; such texts go on to the comparison below. That lets 'OPEN_WINDOW' through
    // in the strict mode as well.
    if (caseSensitive && ofOneStyle) return false
    return bareKey.toLowerCase() === bareText.toLowerCase()
  })
}
