/*
 * Defines pages that stand at the root: they have no parent, so their own segment is the full
 * path.
 */
import { tryString } from '#app/arch/converters.ts'
import { always, type Id, ifSet, route } from '#app/arch/routes/route.ts'

export class HelpRoute extends route('/help') {}

export class LoginRoute extends route('/login') {}

/**
 * For disableNewResultVc, true is written as 1, while false turns into undefined and so leaves the
 * key out.
 */
export class SearchRoute extends route('/search', undefined, {
  quickFrom: ifSet<string>('quick_from'),
  autoQuery: ifSet<string>('auto_query'),
  disableNewResultVc: ifSet<boolean>('disable_new_result_vc', (on) => (on ? 1 : undefined)),
  topicId: ifSet<Id>('topic_id'),
  key: ifSet<string>('key'),
}) {}

/**
 * A userId of 3 becomes '3'. A pageIndex of 0 is kept, since only undefined is dropped.
 */
export class UserHomeRoute extends route('/user_home', undefined, {
  userId: always<Id>('userid', tryString),
  pageIndex: ifSet<number>('page_index'),
  zSrc: ifSet<string>('z_src'),
}) {}
