/** A picture of the network, or the encoded bytes of one. */
export type ImageUnion = { readonly url: string } | { readonly bytes: Uint8Array }

export interface WebLinkSharingObject {
  readonly url: string
  readonly title: string
  readonly description: string
  readonly thumbnail?: ImageUnion
}

export interface ImageSharingObject {
  readonly image: ImageUnion
}

export type SharingObject = WebLinkSharingObject | ImageSharingObject

/** Where something is shared to: a chat or everybody. */
export type SharingTarget = 'wechatSession' | 'wechatTimeline' | 'qqSession' | 'qZone'
