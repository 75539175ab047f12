/*
 * Holds the /bbs prefix and the link page under it. link_id is written even when undefined; the
 * other keys appear only when given, and 0 or false count as given.
 */
import { always, type Id, ifSet, route } from '#app/arch/routes/route.ts'

export class BbsModuleRoute extends route('/bbs') {}

export class BbsLinkRoute extends route('/link', BbsModuleRoute, {
  linkId: always<Id>('link_id'),
  linkTag: ifSet<Id>('link_tag'),
  hasVideo: ifSet<boolean | number>('has_video'),
  rootCommentId: ifSet<Id>('root_comment_id'),
  commentId: ifSet<Id>('comment_id'),
  targetSubTab: ifSet<string>('target_sub_tab'),
  activitySortType: ifSet<string>('activity_sort_type'),
  zSrc: ifSet<string>('z_src'),
}) {}
