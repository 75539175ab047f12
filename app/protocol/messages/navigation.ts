/*
 * Declares messages that ask for a place to be opened or the current page to be closed, and the
 * table that finds each class by its kind. A message class gives `record` its fields, each with a
 * reader that names the JSON key, and `Protocol` as the base. `readProtocol` spreads
 * `navigationMessages` into its own table and calls `fromJson` on the class it finds there.
 * Classes built without `Protocol` have no kind and are read as parts of another message.
 */
import { choice, flag, int, intFlag, jsonMap, list, one, text } from '#app/arch/records/fields.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { type ReaderOf, record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'
import type { ProtocolType } from '#app/protocol/protocolTypes.ts'

/** Messages that lead to a place of the application, or away from one. */

/** A page by its path. */
export class OpenRouterPathProtocol extends record(
  {
    path: text('path'),
    miniProgram: intFlag('mini_program'),
    miniProgramId: text('mini_program_id'),
    ignoreMiniProgram: intFlag('ignore_mini_program'),
    params: jsonMap('params'),
  },
  Protocol,
) {
  override readonly kind = 'openRouterPath'
}

/**
 * `must()` refuses a message whose `user_id` is missing or null. A number is taken as text, so
 * 12345 becomes '12345'.
 */
export class OpenUserProtocol extends record({ userId: text('user_id').must() }, Protocol) {
  override readonly kind = 'openUser'
}

export class OpenBbsTagProtocol extends record(
  {
    tag: text('tag'),
    hashtagId: text('hashtag_id'),
    zSrc: text('z_src'),
    extraParams: jsonMap('extra_params'),
  },
  Protocol,
) {
  /**
   * Differs in case from the JSON key, which is `openBBSTag`; `wireKeyOf` leads from one to the
   * other.
   */
  override readonly kind = 'openBbsTag'
}

/** The size to which a picked image is cut. */
export class Cut extends record({ width: int('width'), height: int('height') }) {}

/**
 * A `count` of '9' reads as 9. `cut` has to be an object: a text such as '3:4' makes the whole
 * message fail.
 */
export class OpenImagePickerProtocol extends record(
  {
    /** How many images at most. */
    count: int('count'),
    gif: flag('gif'),
    video: flag('video'),
    cut: one('cut', () => Cut),
  },
  Protocol,
) {
  override readonly kind = 'openImagePicker'
}

export class OpenGameDetailProtocol extends record(
  {
    appId: text('app_id'),
    gameType: text('game_type'),
    page: text('page'),
    skuId: text('sku_id'),
    zSrc: text('z_src'),
  },
  Protocol,
) {
  override readonly kind = 'openGameDetail'
}

/** A post. */
export class OpenLinkProtocol extends record({ link: jsonMap('link') }, Protocol) {
  override readonly kind = 'openLink'
}

export class OpenTopicProtocol extends record(
  {
    topicId: text('topic_id'),
    topicName: text('topic_name'),
    menuId: text('menu_id'),
    page: text('page'),
    pageIndex: int('page_index'),
    appId: text('app_id'),
    gameType: text('game_type'),
    topicPage: text('topic_page'),
    topicPageIndex: int('topic_page_index'),
  },
  Protocol,
) {
  override readonly kind = 'openTopic'
}

/** A tab of the first page, named from the first level down. */
export class OpenHomeTabProtocol extends record({ tab: list('tab', text) }, Protocol) {
  override readonly kind = 'openHomeTab'
}

export class OpenVellStoreProtocol extends record({}, Protocol) {
  override readonly kind = 'openVellStore'
}

export class OpenPurchaseViewProtocol extends record({ skuId: text('sku_id') }, Protocol) {
  override readonly kind = 'openPurchaseView'
}

export class OpenMallProductProtocol extends record(
  {
    skuId: text('sku_id'),
    showPurchaseDialog: flag('show_purchase_dialog'),
    zSrc: text('z_src'),
  },
  Protocol,
) {
  override readonly kind = 'openMallProduct'
}

/**
 * A `type` outside the listed JSON values, such as 'need_money', fails the read instead of being
 * dropped. Mind that `nameVerify` stands for 'need_verify', which doesn't repeat the property's
 * name.
 */
export class OpenAuthenticationProtocol extends record(
  {
    type: choice('type', {
      needAlipayVerify: 'need_alipay_verify',
      needPhoneCode: 'need_phone_code',
      needBindPhone: 'need_bind_phone',
      nameVerify: 'need_verify',
    }).mustRead(),
    queryParam: jsonMap('query_param'),
  },
  Protocol,
) {
  override readonly kind = 'openAuthentication'
}

export class OpenWikiEntryProtocol extends record({ entry: jsonMap('entry') }, Protocol) {
  override readonly kind = 'openWikiEntry'
}

export class OpenSystemBrowserProtocol extends record({ url: text('url') }, Protocol) {
  override readonly kind = 'openSystemBrowser'
}

export class OpenAppPushSettingProtocol extends record({ source: text('source') }, Protocol) {
  override readonly kind = 'openAppPushSetting'
}

export class OpenMessageProtocolMessageUserA extends record({
  avatar: text('avatar'),
  userid: text('userid'),
  username: text('username'),
}) {}

/**
 * The middle level of `OpenMessageProtocol`, with the user nested once more under `user_a`. The
 * nested class is passed in a function, so it is looked up when that function is called, not when
 * this class is defined.
 */
export class OpenMessageProtocolMessage extends record({
  entry: text('entry'),
  userA: one('user_a', () => OpenMessageProtocolMessageUserA),
  subEntry: text('sub_entry'),
}) {}

/** The message center, or a conversation of it. */
export class OpenMessageProtocol extends record(
  { message: one('message', () => OpenMessageProtocolMessage) },
  Protocol,
) {
  override readonly kind = 'openMessage'
}

/**
 * The JSON key is `orderId` here but `order_id` in `OpenExpressDetailProtocol`, so the two can't
 * share a field definition.
 */
export class OpenOrderDetailProtocol extends record({ orderId: text('orderId') }, Protocol) {
  override readonly kind = 'openOrderDetail'
}

export class OpenOrderListProtocol extends record({}, Protocol) {
  override readonly kind = 'openOrderList'
}

export class OpenWalletProtocol extends record({}, Protocol) {
  override readonly kind = 'openWallet'
}

/** Where a parcel is. */
export class OpenExpressDetailProtocol extends record({ orderId: text('order_id') }, Protocol) {
  override readonly kind = 'openExpressDetail'
}

/**
 * Both fields have a fallback, so an empty message reads as amount 0 and exchange false. An amount
 * that is no number, such as 'much', also becomes 0, and an `exchange` of 1 becomes true.
 */
export class OpenVellbalanceRechargeProtocol extends record(
  { amount: int('amount').or(0), exchange: flag('exchange').or(false) },
  Protocol,
) {
  override readonly kind = 'openVellbalanceRecharge'
}

/** Closes the page that sent it. */
export class CloseWindowProtocol extends record({}, Protocol) {
  override readonly kind = 'closeWindow'

  /**
   * Leaves out the fields of `Protocol` too: a message read with `need_login` true prints with
   * nothing but its `protocol_type`. The object itself keeps them, so `pSrc` can still be read.
   */
  override toJson(): JsonMap {
    return {}
  }
}

/**
 * Must stay below the classes, because it reads them while the module loads. As the record is
 * partial, a class forgotten here still compiles, but `readProtocol` rejects its kind as
 * unimplemented unless its own table names it.
 */
export const navigationMessages: Partial<Record<ProtocolType, ReaderOf<Protocol>>> = {
  openRouterPath: OpenRouterPathProtocol,
  openUser: OpenUserProtocol,
  openBbsTag: OpenBbsTagProtocol,
  openImagePicker: OpenImagePickerProtocol,
  openGameDetail: OpenGameDetailProtocol,
  openLink: OpenLinkProtocol,
  openTopic: OpenTopicProtocol,
  openHomeTab: OpenHomeTabProtocol,
  openVellStore: OpenVellStoreProtocol,
  openPurchaseView: OpenPurchaseViewProtocol,
  openMallProduct: OpenMallProductProtocol,
  openAuthentication: OpenAuthenticationProtocol,
  openWikiEntry: OpenWikiEntryProtocol,
  openSystemBrowser: OpenSystemBrowserProtocol,
  openAppPushSetting: OpenAppPushSettingProtocol,
  openMessage: OpenMessageProtocol,
  openOrderDetail: OpenOrderDetailProtocol,
  openOrderList: OpenOrderListProtocol,
  openWallet: OpenWalletProtocol,
  openExpressDetail: OpenExpressDetailProtocol,
  openVellbalanceRecharge: OpenVellbalanceRechargeProtocol,
  closeWindow: CloseWindowProtocol,
}
