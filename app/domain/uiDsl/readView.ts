/*
 * Picks the class for a JSON node by its "type" and builds the whole tree of views from it.
 * readView looks the type up in a table and hands the node to that class; DslLayout sends each of
 * its children back through readView, so nesting goes as deep as the JSON does. An error thrown
 * for a child is not caught on the way and ends the reading of the root.
 */
import { logger } from '#app/arch/logger.ts'
import { choice, flag, list, real } from '#app/arch/records/fields.ts'
import { FormatException, type JsonMap } from '#app/arch/records/readJson.ts'
import { type ReaderOf, record } from '#app/arch/records/record.ts'
import { BaseView, gravities, numbered } from '#app/domain/uiDsl/BaseView.ts'
import {
  DslImage,
  DslLottie,
  DslText,
  DslView,
  PlatformPlaytimeBar,
  UiKitGradientDTO,
  UserLevel,
} from '#app/domain/uiDsl/leafViews.ts'

const directions = { horizontal: 0, vertical: 1 } as const

/** A container; how it places its children depends on its type. */
export class DslLayout extends record(
  {
    type: choice('type', {
      linear: 'linear',
      relative: 'relative',
      card: 'card',
      view: 'view',
      scroll: 'scroll',
    }).mustRead(),
    children: list('children', () => ({ fromJson: readView })).or([]),
    clipChild: flag('clip_child').or(false),
    orientation: numbered('orientation', directions).or('horizontal').unreadable('horizontal'),
    gravity: numbered('gravity', gravities).or('topLeft').unreadable('topLeft'),
    cornerRadius: real('corner_radius'),
    scrollOrientation: numbered('scroll_orientation', directions)
      .or('vertical')
      .unreadable('vertical'),
  },
  BaseView,
) {
  get visibleChildren(): readonly BaseView[] {
    return this.children.filter((child) => child.isVisible)
  }
}

/**
 * Several types share a class, which keeps the exact type in its own `type` row. A type added here
 * must also be among the choices of that row.
 */
const readers: Readonly<Record<string, ReaderOf<BaseView>>> = {
  view: DslView,
  space: DslView,
  text: DslText,
  render_text: DslText,
  expression_text: DslText,
  image: DslImage,
  lottie: DslLottie,
  user_level: UserLevel,
  user_medal: DslView,
  feeds_feedback_icon: DslView,
  auto_fill_space: DslView,
  platform_playtime_bar: PlatformPlaytimeBar,
  gradient: UiKitGradientDTO,
  linear: DslLayout,
  relative: DslLayout,
  card: DslLayout,
  scroll: DslLayout,
}

/**
 * Reads a server-described view with all that it holds. A node of an unknown type becomes a plain
 * view; a value that breaks the rules of its node fails the whole view.
 */
export function readView(json: JsonMap): BaseView {
  const { type = null } = json
  if (type !== null && typeof type !== 'string') throw new FormatException('"type" is no text')
  // The own-key test keeps inherited names out: "constructor" would otherwise find a function of
  // Object.prototype.
  const reader = type !== null && Object.hasOwn(readers, type) ? readers[type] : undefined
  if (!reader) {
    logger.d(`UIDSL 未知类型 "${type}"，降级为 view`)
    // The second call ends the recursion, because "view" is in the table. An unknown node with an
    // array of children becomes a DslLayout there and keeps them.
    return readView({ ...json, type: 'view' })
  }
  // A "view" is a container as soon as `children` is an array, even an empty one; with null or
  // nothing it is a DslView.
  return (type === 'view' && Array.isArray(json.children) ? DslLayout : reader).fromJson(json)
}
