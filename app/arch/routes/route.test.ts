/*
 * Checks what route objects turn their arguments into, and that they pass it on. The table of
 * routes pairs each object with the full path and query it must have, and one test runs over the
 * rows, comparing path, values and order of keys. Two more tests follow: one for the values that
 * the post editor's table rewrites, and one that registers a fake navigator and calls push,
 * navigate and exists on a route. Renaming a key or moving a row in a route's table therefore has
 * to be matched here.
 */
import { expect, test, vi } from 'vitest'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { BbsPostRoute } from '#app/arch/routes/BbsPostRoute.ts'
import type { BrimloRouteBase, RouteValues } from '#app/arch/routes/BrimloRouteBase.ts'
import { BbsLinkRoute, BbsModuleRoute } from '#app/arch/routes/bbsRoutes.ts'
import { GameDetailRoute, GameDlcRoute, GameRatingRoute } from '#app/arch/routes/gameRoutes.ts'
import { MallSkuDetailRoute } from '#app/arch/routes/mallRoutes.ts'
import { ChatGroupCreateRoute, TaskRoute } from '#app/arch/routes/meRoutes.ts'
import {
  AtRoute,
  AwardRoute,
  ChatGroupRoute,
  ChatRoute,
  CommentRoute,
  DeveloperRoute,
  DiscountRoute,
  FollowRoute,
  MessageSearchRoute,
  NotifyRoute,
  OfficialMsgV2Route,
  SendToFriendRoute,
  StrangerMessageRoute,
  VoiceGroupRoute,
} from '#app/arch/routes/messageRoutes.ts'
import { HelpRoute, LoginRoute, SearchRoute, UserHomeRoute } from '#app/arch/routes/rootRoutes.ts'
import {
  GroupPushSettingRoute,
  SettingChangePhoneRoute,
  SettingDestroyAccountRoute,
  SettingDestroyPhoneVerifyRoute,
  SettingFeedbackRoute,
  SettingGameAccountRoute,
  SettingProfileRoute,
  SettingUpdatePwdRoute,
} from '#app/arch/routes/settingRoutes.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

/**
 * Stands for a key that must be there with the value undefined, as opposed to a key that must be
 * missing.
 */
const none = undefined

/**
 * A row without a third item expects queryParameters itself to be undefined, since a route with no
 * query table writes none. An empty map, as for the search with disableNewResultVc false, means
 * that there is a table but nothing was written. The second /bbs/link row passes its arguments in
 * reverse, which shows that the table and not the caller decides the order of the keys.
 */
const routes: [fullPath: string, route: BrimloRouteBase, query?: RouteValues][] = [
  ['/bbs', new BbsModuleRoute()],
  ['/bbs/link', new BbsLinkRoute(), { link_id: none }],
  [
    '/bbs/link',
    new BbsLinkRoute({
      zSrc: 'feed',
      activitySortType: 'hot',
      targetSubTab: 'activity',
      commentId: 9,
      rootCommentId: '8',
      hasVideo: false,
      linkTag: 0,
      linkId: '7',
    }),
    {
      link_id: '7',
      link_tag: 0,
      has_video: false,
      root_comment_id: '8',
      comment_id: 9,
      target_sub_tab: 'activity',
      activity_sort_type: 'hot',
      z_src: 'feed',
    },
  ],
  [
    '/bbs/post/',
    new BbsPostRoute(),
    {
      post_type: none,
      topicinfo: none,
      topicinfos: [],
      post_info: { title_place_holder: none, text_place_holder: none, page_title: none },
      extra_params: { cate_id: none },
      simple_style: none,
      z_src: none,
      image_source: none,
      tags: none,
      new_style: none,
      open_picture_selector: none,
      high_like_comment: none,
      add_picture_tip: none,
      post_success_js_callback: none,
      default_article_info: none,
      default_post_info: { title: none, desc: none, image_list: none },
      post_card_ids: none,
      show_template_picker: none,
      comment_game_info: { comment_game_id: none, user_id: none },
      image_bytes_list: none,
      chat_group_card: none,
    },
  ],
  ['/flutter/user_message/', new ChatRoute({ userId: 3 }), { userid: 3, username: '' }],
  [
    '/game/detail',
    new GameDetailRoute({ appId: 570, gameType: 'pc' }),
    { app_id: '570', game_type: 'pc', platform: none, z_src: none, purchase: none },
  ],
  [
    '/game/detail/dlcs',
    new GameDlcRoute({ appId: '570', bundleDetails: true }),
    { app_id: '570', title: '游戏', bundle_details: true },
  ],
  [
    '/game/detail/rating',
    new GameRatingRoute({ score: 8, canRating: true, name: '星海', appId: 570 }),
    {
      score: '8',
      can_rating: 'true',
      name: '星海',
      appid: 570,
      link_id: none,
      app_icon: none,
      text: none,
    },
  ],
  ['/mall/sku_detail', new MallSkuDetailRoute({ skuId: 4 }), { sku_id: 4 }],
  [
    '/me/data/chat_group_manage/create',
    new ChatGroupCreateRoute({ currentHasShowChatGroup: false }),
    { current_has_show_chat_group: false },
  ],
  ['/me/data/task', new TaskRoute(), { target_sub_tab: 'achievement' }],
  ['/me/data/task', new TaskRoute({ userId: 3 }), { userid: 3, target_sub_tab: 'achievement' }],
  [
    '/message_center/chat_group/',
    new ChatGroupRoute({ chatGroupName: '开黑', chatGroupId: '6' }),
    { chat_group_id: '6', chat_group_name: '开黑', joined: 1, is_new_create: false },
  ],
  ['/message_center/at', new AtRoute({ name: '@我的' }), { name: '@我的', message_type: '16' }],
  ['/message_center/link_activity_notify', new AwardRoute({ name: '赞' }), { name: '赞' }],
  ['/message_center/comment', new CommentRoute(), { name: '回复我的' }],
  ['/message_center/developer', new DeveloperRoute(), { name: none }],
  [
    '/message_center/discount',
    new DiscountRoute({ name: '折扣' }),
    { name: '折扣', message_type: '8' },
  ],
  [
    '/message_center/follow',
    new FollowRoute({ name: '关注' }),
    { name: '关注', message_type: '4' },
  ],
  [
    '/message_center/notify',
    new NotifyRoute({ name: '通知', messageType: '2' }),
    { name: '通知', message_type: '2' },
  ],
  ['/message_center/official_msg_v2', new OfficialMsgV2Route(), { name: '官方消息' }],
  [
    '/message_center/official_msg_v2',
    new OfficialMsgV2Route({ name: '活动', subEntry: 'act_msg_v1' }),
    { name: '活动', sub_entry: 'act_msg_v1' },
  ],
  ['/message_center/search/', new MessageSearchRoute()],
  [
    '/message_center/send_to_friend',
    new SendToFriendRoute({ msg: '看看', msgType: '4' }),
    { msg: '看看', msg_type: '4' },
  ],
  ['/message_center/stranger_message', new StrangerMessageRoute(), { name: '陌生人私信' }],
  ['/message_center/room/', new VoiceGroupRoute(), { room_id: none, room_name: none }],
  [
    '/message_center/room/',
    new VoiceGroupRoute({ roomId: 1, roomName: '语音', roomIcon: 'i.png', channelId: 2 }),
    { room_id: 1, channel_id: 2, room_name: '语音', room_icon: 'i.png' },
  ],
  ['/help', new HelpRoute()],
  ['/login', new LoginRoute()],
  ['/search', new SearchRoute({ disableNewResultVc: false }), {}],
  [
    '/search',
    new SearchRoute({ key: 'channel', topicId: 5, disableNewResultVc: true, autoQuery: '星海' }),
    { auto_query: '星海', disable_new_result_vc: 1, topic_id: 5, key: 'channel' },
  ],
  [
    '/setting/account_manage/change_phone_binding',
    new SettingChangePhoneRoute(),
    { phone_number: none },
  ],
  ['/setting/destroy_account', new SettingDestroyAccountRoute()],
  ['/setting/destroy_phone_verify', new SettingDestroyPhoneVerifyRoute()],
  ['/setting/feedback', new SettingFeedbackRoute(), { page_index: 1 }],
  ['/setting/game_account', new SettingGameAccountRoute(), { showPreferenceDialog: 'true' }],
  ['/setting/profile', new SettingProfileRoute()],
  ['/setting/push/group', new GroupPushSettingRoute()],
  ['/setting/update_pwd', new SettingUpdatePwdRoute()],
  ['/user_home', new UserHomeRoute(), { userid: none }],
  ['/user_home', new UserHomeRoute({ userId: 3, pageIndex: 0 }), { userid: '3', page_index: 0 }],
]

// Only the path is used as the title, so a route that is tried both with and without arguments
// shows up twice under one name.
test.each(routes)('%s', (fullPath, route, query) => {
  // The path is joined from the topmost parent down: '/message_center', '/chat_group' and '/' give
  // '/message_center/chat_group/'.
  expect(route.fullPath).toBe(fullPath)
  // The strict comparison tells { link_id: undefined } from {}. With toEqual both would pass, and
  // a key changed from always to ifSet would go unnoticed.
  expect(route.queryParameters).toStrictEqual(query)
  // Comparing objects ignores the order of their keys, so it is checked apart.
  // makeRoutePathWithQuery joins entries in this order, and another order would give another
  // address text. Only the outer keys are compared, not those of nested maps. Where neither side
  // has a query, two empty lists are equal.
  expect(Object.keys(route.queryParameters ?? {})).toEqual(Object.keys(query ?? {}))
})

// Follows the values that don't simply move to a new key: topics are renamed field by field, and
// the nested map is written by a table of its own.
test('the post editor is given topics, texts and pictures', () => {
  // Bytes stay a Uint8Array among the query parameters; the route doesn't turn them into text.
  const picture = new Uint8Array([1, 2])
  const route = new BbsPostRoute({
    topics: [{ topicId: '5', name: '星海', picUrl: 't.png' }],
    defaultPostInfo: { title: '标题', imageList: ['a.png'] },
    imageBytesList: [picture],
  })
  // toMatchObject compares only the keys named here. The rest of the editor's keys are there too
  // with their empty values, and so is desc in default_post_info, as undefined.
  expect(route.queryParameters).toMatchObject({
    topicinfos: [{ topic_id: '5', name: '星海', pic_url: 't.png' }],
    default_post_info: { title: '标题', image_list: ['a.png'] },
    image_bytes_list: [picture],
  })
})

// All three calls must use the full path; push and navigate must also carry both value maps, and
// push the context.
test('a route hands itself to the navigator', async () => {
  // Has just the three methods that a route calls, hence the cast below. The answer 'saved' lets
  // the test see a page's result come back through push.
  const navigator = {
    navigate: vi.fn(async () => {}),
    push: vi.fn(async () => 'saved'),
    exists: vi.fn(async () => true),
  }
  // A route looks the navigator up when one of its methods is called, not when it is built, so the
  // fake must be in place before the first push.
  serviceLocator.registerSingletonOverride(
    IBrimloRouteNavigator,
    navigator as unknown as IBrimloRouteNavigator,
  )
  // The context is only handed on and never read here, so an empty object will do.
  const context = {} as ViewContext
  // zSrcExtra belongs to the extra table and must arrive in object under z_src_extra. The query
  // still has its five keys, all undefined, as no other argument is given.
  const route = new GameDetailRoute({ zSrcExtra: { from: 'rank' } })
  // Taken from the route itself, because this test is about handing the values on; the rows above
  // check what they are.
  const { queryParameters } = route
  const object = { z_src_extra: { from: 'rank' } }

  expect(await route.push(context)).toBe('saved')
  expect(navigator.push).toHaveBeenCalledWith('/game/detail', { context, queryParameters, object })
  await route.navigate()
  // navigate takes no context, so its options are the two value maps alone.
  expect(navigator.navigate).toHaveBeenCalledWith('/game/detail', { queryParameters, object })
  expect(await route.exists()).toBe(true)
  expect(navigator.exists).toHaveBeenCalledWith('/game/detail')
  // An extra table gives a map even without arguments, empty here because ifSet drops its key. A
  // route with no extra table has undefined instead.
  expect(new GameDetailRoute().object).toEqual({})
})
