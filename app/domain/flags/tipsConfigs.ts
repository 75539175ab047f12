import { flag, int, list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** Pictures and colours of the application's tabs. */
export class ResultAppTabs extends record({
  imgOneOn: text('img_one_on'),
  imgOneOff: text('img_one_off'),
  imgTwoOn: text('img_two_on'),
  imgTwoOff: text('img_two_off'),
  imgThreeOn: text('img_three_on'),
  imgThreeOff: text('img_three_off'),
  imgFourOn: text('img_four_on'),
  imgFourOff: text('img_four_off'),
  tabOnColor: text('tab_on_color'),
  tabOffColor: text('tab_off_color'),
}) {}

class TabEntry extends record({ key: text('key'), title: text('title') }) {}

class Tab extends record({
  /** Key of the entry that is chosen at first. */
  defaultCheckedKey: text('default_checked_key'),
  entry: list('entry', () => TabEntry),
  title: text('title'),
}) {}

export class ResultTabConfig extends record({
  firstTab: one('first_tab', () => Tab),
  secondTab: one('second_tab', () => Tab),
  thirdTab: one('third_tab', () => Tab),
}) {}

export class ResultScreenshotShareEnabled extends record({
  gameDetail: int('game_detail'),
  linkDetail: int('link_detail'),
}) {}

/** How long a password may be, and the rule as users read it. */
export class PwdRule extends record({ max: int('max'), min: int('min'), rule: text('rule') }) {}

export class PopupConfig extends record({
  popupCoolDownSeconds: int('popup_cool_down_seconds'),
  /** Whether the server decides which popup to show. */
  popupUseNewStyle: flag('popup_use_new_style'),
}) {}

export class ResultEventlog104 extends record({
  /** Seconds between two reports of how long the application was used. */
  appStayDurationReportPeriodSecond: int('app_stay_duration_report_period_second'),
}) {}
