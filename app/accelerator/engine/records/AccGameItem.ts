/*
 * Maps a game from the acceleration API to typed records: its Android packages, tags, events and
 * the details of its acceleration. Each field pairs a property with its JSON key and a reader, and
 * nested records are given as functions that return their class. Lists and nested records may be
 * absent, so code that reads them brings its own fallback, as the getter on AccGameItem does when
 * it joins the package names from two places.
 */
import { flag, int, list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { notBlankStr } from '#app/arch/texts.ts'

/** A server area that the player may choose. */
export class AccInfoRegionListItem extends record({
  regionName: text('region_name'),
  regionId: text('region_id'),
}) {}

/** How a game is accelerated. */
export class AccInfo extends record({
  accId: text('acc_id'),
  regionList: list('region_list', () => AccInfoRegionListItem),
  show_: int('show'),
  isDownload: flag('is_download'),
  excludeMachine: text('exclude_machine'),
  isFree: int('is_free'),
  regionType: int('region_type'),
  tag: text('tag'),
  isDownloadPop: flag('is_download_pop'),
  launchProtocol: text('launch_protocol'),
  freeTimeLeft: int('free_time_left'),
  icon: text('icon'),
  accApks: list('acc_apks', text),
  nameCn: text('name_cn'),
  isBrowser: flag('is_browser'),
  score: text('score'),
  appid: int('appid'),
  launchSchema: text('launch_schema'),
  freeUrl: text('free_url'),
  defaultRegionName: text('default_region_name'),
  gms: flag('gms'),
  defaultRegionId: text('default_region_id'),
  harmonyPkgs: list('harmony_pkgs', text),
}) {}

/** An Android application of a game; `name` is its package. */
export class AndroidPackagesItem extends record({
  description: text('description'),
  apkVersion: text('apk_version'),
  downloadUrl: text('download_url'),
  version: int('version'),
  apkUpdate: text('apk_update'),
  apkSize: text('apk_size'),
  fromThirdparty: int('from_thirdparty'),
  icon: text('icon'),
  name: text('name'),
}) {}

export class AccGameRankListItemTagsItem extends record({
  highlight: int('highlight'),
  id: int('id'),
  name: text('name'),
}) {}

/**
 * Shared by the three event records below, which have the same shape and differ in the key under
 * which AccGameRankListItemEvents reads them.
 */
const eventFields = { q: text('q'), path: text('path') }

export class AccGameRankListItemEventsGameCtr extends record(eventFields) {}
export class LAccGameRankistItemEventsGameDownload extends record(eventFields) {}
export class AccGameRankListItemEventsGameFollow extends record(eventFields) {}

/**
 * Each kind of event has a key of its own: the object under "game_ctr", with its "q" and "path",
 * becomes gameCtr.
 */
export class AccGameRankListItemEvents extends record({
  gameCtr: one('game_ctr', () => AccGameRankListItemEventsGameCtr),
  gameDownload: one('game_download', () => LAccGameRankistItemEventsGameDownload),
  gameFollow: one('game_follow', () => AccGameRankListItemEventsGameFollow),
}) {}

/** A game as the acceleration API delivers it. */
export class AccGameItem extends record({
  isRelease: int('is_release'),
  downloadUrlAndroid: text('download_url_android'),
  name: text('name'),
  videoUrl: text('video_url'),
  videoThumb: text('video_thumb'),
  tags: list('tags', () => AccGameRankListItemTagsItem),
  apkFromThirdparty: int('apk_from_thirdparty'),
  score: text('score'),
  scoreNew: text('score_new'),
  followState: text('follow_state'),
  appid: int('appid'),
  downloadUrlIos: text('download_url_ios'),
  bundleId: text('bundle_id'),
  androidPackages: list('android_packages', () => AndroidPackagesItem),
  accInfo: one('acc_info', () => AccInfo),
  events: one('events', () => AccGameRankListItemEvents),
  headImage: text('head_image'),
  icon: text('icon'),
  appicon: text('appicon'),
  supportTranslateLanguage: text('support_translate_language'),
  scoreDesc: text('score_desc'),
}) {
  /** Packages whose traffic the acceleration covers, each once. */
  get accApks(): string[] {
    // Entries without a usable name are dropped: "a", " ", a missing name and "b" leave "a" and
    // "b". The filter also narrows the type from an optional text to string, which the return type
    // needs.
    const packages = (this.androidPackages ?? []).map(({ name }) => name).filter(notBlankStr)
    // A Set keeps the place of the first occurrence, so the game's own packages lead: "a", "b"
    // followed by "b", "c", "a" gives "a", "b", "c". With neither list present the result is an
    // empty array.
    return [...new Set([...packages, ...(this.accInfo?.accApks ?? [])])]
  }
}
