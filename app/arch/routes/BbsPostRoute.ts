/*
 * Describes the address /bbs/post/ and turns the editor's arguments into the snake_case query keys
 * its page is given. The rows are written with always or nested, or are plain undefined values, so
 * a route built without arguments still carries the full set of keys: topicinfos is then an empty
 * list and the nested maps hold undefined values. A plain row can't be set by an argument.
 */
import { BbsModuleRoute } from '#app/arch/routes/bbsRoutes.ts'
import { always, type Id, nested, route } from '#app/arch/routes/route.ts'

/**
 * Topics are given in this shape and rewritten to topic_id, name and pic_url; further fields of a
 * topic are dropped.
 */
export interface TopicInfoRouterModel {
  readonly topicId: string
  readonly name: string
  readonly picUrl: string
}

/**
 * Gives '/post' a level of its own, so that the '/' of the page below it makes a full path with a
 * closing slash.
 */
class _BbsPostModuleRoute extends route('/post', BbsModuleRoute) {}

/** Opens the post editor, with whatever it is to start from. */
export class BbsPostRoute extends route('/', _BbsPostModuleRoute, {
  postType: always<Id>('post_type'),
  topicinfo: undefined,
  topics: always<readonly TopicInfoRouterModel[]>('topicinfos', (topics = []) =>
    topics.map(({ topicId, name, picUrl }) => ({ topic_id: topicId, name, pic_url: picUrl })),
  ),
  postInfo: nested('post_info', {
    titlePlaceHolder: always<string>('title_place_holder'),
    textPlaceHolder: always<string>('text_place_holder'),
    pageTitle: always<string>('page_title'),
  }),
  extraParams: nested('extra_params', { cateId: always<Id>('cate_id') }),
  simpleStyle: always<boolean>('simple_style'),
  zSrc: always<string>('z_src'),
  imageSource: always<string>('image_source'),
  tags: always<readonly string[]>('tags'),
  newStyle: always<boolean>('new_style'),
  openPictureSelector: always<boolean>('open_picture_selector'),
  high_like_comment: undefined,
  addPictureTip: always<string>('add_picture_tip'),
  /** The web page's function to call after posting. */
  postSuccessJsCallback: always<string>('post_success_js_callback'),
  defaultArticleInfo: always<unknown>('default_article_info'),
  defaultPostInfo: nested('default_post_info', {
    title: always<string>('title'),
    desc: always<string>('desc'),
    imageList: always<readonly string[]>('image_list'),
  }),
  /** Ids, separated by commas. */
  postCardIds: always<string>('post_card_ids'),
  showTemplatePicker: always<boolean>('show_template_picker'),
  commentGameInfo: nested('comment_game_info', {
    commentGameId: always<Id>('comment_game_id'),
    userId: always<Id>('user_id'),
  }),
  imageBytesList: always<readonly Uint8Array[]>('image_bytes_list'),
  chat_group_card: undefined,
}) {}
