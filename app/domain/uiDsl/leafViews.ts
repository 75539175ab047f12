/*
 * Turns server JSON into the views that hold no child views: texts, images, Lottie animations,
 * levels, playtime bars and gradients. Each extends BaseView with rows of its own, and smaller
 * records such as Glow or DslTextSpan are nested inside them. Reading settles defaults and
 * required values; what depends on several values, such as usable gradient stops or the entries of
 * a bar, is worked out later from the fields. Images and bars also narrow isVisible, which the
 * walk over a view tree relies on.
 */
import type { Field } from '#app/arch/records/Field.ts'
import { choice, custom, flag, int, list, one, real, text } from '#app/arch/records/fields.ts'
import { FormatException, isJsonMap, type Json, readJson } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { type DarkableColor, darkableColor } from '#app/domain/DarkableColor.ts'
import { BaseView, numbered } from '#app/domain/uiDsl/BaseView.ts'
import {
  Background,
  BackgroundStroke,
  ViewInset,
  validGradientLocations,
} from '#app/domain/uiDsl/backgrounds.ts'

/** A leaf without attributes of its own. */
export class DslView extends record(
  {
    type: choice('type', {
      view: 'view',
      space: 'space',
      userMedal: 'user_medal',
      feedsFeedbackIcon: 'feeds_feedback_icon',
      autoFillSpace: 'auto_fill_space',
    }).or('view'),
  },
  BaseView,
) {}

/** The colours of a list that name one: `null` and empty texts stand for none. */
function colors(key: string): Field<readonly DarkableColor[]> {
  // Dropping entries shortens the list, which matters to stops sent beside it: three colours with
  // a null in the middle become two, so the stops [0, 0.5, 1] no longer fit and the colours are
  // spread evenly. A value that is no array gives undefined here rather than an error.
  return custom(key, {
    read: (values) =>
      Array.isArray(values)
        ? values.flatMap((value) => (value === null ? [] : (darkableColor.read(value) ?? [])))
        : undefined,
    write: (values: readonly DarkableColor[]) => values.map(darkableColor.write),
  })
}

/**
 * Colours fall back to an empty list, so `colors.length` needs no check here, unlike in
 * UiKitGradientDTO, where they may be undefined.
 */
export class ColorGradient extends record({
  colors: colors('colors').or([]),
  orientation: int('orientation').or(0),
  locations: list('locations', real),
}) {
  resolveLocations(): readonly number[] | undefined {
    // The count is taken after unreadable colours were dropped, so stops are matched with the
    // colours that will really be drawn.
    return validGradientLocations(this.locations, this.colors.length)
  }
}

export class Glow extends record({ color: text('color'), radius: real('radius').or(0) }) {}

/** One styled range of a text, in UTF-16 units; `end` is the first one after it. */
export class DslTextSpan extends record({
  start: int('start').must(),
  end: int('end').must(),
  color: darkableColor('text_color'),
  clickAction: text('click_action'),
  size: real('text_size'),
  fontName: text('font_name'),
  background: one('background', () => Background),
  padding: one('padding', () => ViewInset),
  margin: one('margin', () => ViewInset),
  bold: flag('bold').or(false),
}) {}

/** Shadow and outline of a text. */
export class TextRenderInfo extends record({
  shadowEnable: flag('shadow_enable'),
  shadowColor: text('shadow_color'),
  shadowOffsetX: real('shadow_offset_x'),
  shadowOffsetY: real('shadow_offset_y'),
  stroke: one('stroke', () => BackgroundStroke),
}) {}

/**
 * `text` is the one value required here: without it reading throws, and the view around it fails
 * as well. A missing `bold` stays undefined and so differs from false, while a missing `italic`
 * becomes false.
 */
export class DslText extends record(
  {
    type: choice('type', {
      text: 'text',
      renderText: 'render_text',
      expressionText: 'expression_text',
    }).or('text'),
    text: text('text').must(),
    textColor: darkableColor('text_color'),
    textGradient: one('text_gradient', () => ColorGradient),
    textSize: real('text_size'),
    /** In pixels, not a factor. */
    lineHeight: real('line_height'),
    maxLines: int('max_lines'),
    ellipsize: numbered('ellipsize', { none: 0, start: 1, middle: 2, end: 3 })
      .or('end')
      .unreadable('end'),
    /** All but `center` and `end` stand at the start. */
    gravity: numbered('gravity', {
      start: 0,
      center: 1,
      end: 2,
      other3: 3,
      other4: 4,
      other5: 5,
      other6: 6,
    }),
    fontName: text('font_name'),
    bold: flag('bold'),
    italic: flag('italic').or(false),
    glow: one('glow', () => Glow),
    showStrike: flag('show_strike'),
    showUnderline: flag('show_underline'),
    spanList: list('span_list', () => DslTextSpan).or([]),
    maxWidth: real('max_width'),
    maxHeight: real('max_height'),
    minWidth: real('min_width'),
    minHeight: real('min_height'),
    renderInfo: one('render_info', () => TextRenderInfo),
  },
  BaseView,
) {}

export class DslImage extends record(
  {
    imageUrl: text('image_url'),
    imageRadius: real('image_radius'),
    imageColor: darkableColor('image_color'),
    imageGradient: one('image_gradient', () => ColorGradient),
    glow: one('glow', () => Glow),
    /** Drawn in place of `imageUrl`, even when it is empty. */
    newImageUrl: text('new_image_url'),
    imageMode: numbered('image_mode', { cover: 0, contain: 1 }).or('cover').unreadable('cover'),
    type: choice('type', { image: 'image' }).or('image'),
  },
  BaseView,
) {
  /**
   * An empty address hides the image, a missing one does not. With `new_image_url` empty the image
   * is hidden even if `image_url` has a value, because `??` passes over null and undefined only.
   * With neither given, undefined is not equal to the empty text and the image stays visible.
   */
  override get isVisible(): boolean {
    return this.visibility && (this.newImageUrl ?? this.imageUrl) !== ''
  }
}

/**
 * Both values are required, so a single asset without its name or address makes reading the
 * animation fail instead of being skipped.
 */
export class LottieImageAsset extends record({
  assetName: text('asset_name').must(),
  imageUrl: text('image_url').must(),
}) {}

/** New colours for the gradients of the layer that `target` names. */
export class LottieGradientReplacement extends record({
  target: text('target').or(''),
  colors: list('colors', text).or([]),
}) {}

export class MarkerItem extends record({
  marker: text('marker'),
  lightMarker: text('light_marker'),
  darkMarker: text('dark_marker'),
}) {}

/**
 * The list of markers has to be there once `marker_lottie` is sent, whereas each text inside a
 * MarkerItem may be absent.
 */
export class MarkerLottie extends record({
  markers: list('markers', () => MarkerItem).must(),
  /** Whether the last marker repeats without end. */
  lastMarkerInfinite: flag('last_marker_infinite').or(true),
}) {}

/**
 * A blank or missing `url` does not hide the node: its image assets still count for preloading,
 * but getLottieViews leaves the animation out.
 */
export class DslLottie extends record(
  {
    url: text('url'),
    /** Part of what the state of its playback is kept under. */
    key: text('key'),
    imageAssets: list('image_assets', () => LottieImageAsset).or([]),
    gradientReplacements: list('gradient_replacements', () => LottieGradientReplacement).or([]),
    markerLottie: one('marker_lottie', () => MarkerLottie),
    /** Whether the file is a zipped container. */
    isDotLottie: flag('is_dot_lottie'),
    type: choice('type', { lottie: 'lottie' }).or('lottie'),
  },
  BaseView,
) {}

export class UserLevel extends record(
  {
    level: int('level').must(),
    type: choice('type', { userLevel: 'user_level' }).or('userLevel'),
  },
  BaseView,
) {}

export interface PlatformPlaytimeItem {
  readonly platformKey: string
  readonly playedTime: number
  readonly color: string
}

export class PlatformPlaytimeBar extends record(
  {
    itemsJson: text('items_json'),
    itemSpacing: real('item_spacing').or(2),
    type: choice('type', { platformPlaytimeBar: 'platform_playtime_bar' }).or(
      'platformPlaytimeBar',
    ),
  },
  BaseView,
) {
  /**
   * Holds the parsed entries after the first reading of `items`; undefined means that they have
   * not been parsed yet.
   */
  #items: readonly PlatformPlaytimeItem[] | undefined

  get items(): readonly PlatformPlaytimeItem[] {
    // An empty result is kept as well, since `??=` replaces only null and undefined, so broken
    // text is not parsed again at every look.
    this.#items ??= readPlaytimeItems(this.itemsJson)
    return this.#items
  }

  /**
   * A bar without a usable entry is hidden. The flag is tested first, so a bar that is switched
   * off does not have its JSON parsed.
   */
  override get isVisible(): boolean {
    return this.visibility && this.items.length > 0
  }
}

/** Entries that make no sense are left out. */
function readPlaytimeItems(text: string | undefined): readonly PlatformPlaytimeItem[] {
  // Missing text, text that cannot be parsed and JSON that is no array all end as an empty list,
  // so a bad bar disappears without failing the view around it.
  const items = text === undefined ? [] : readEscapedJson(text)
  if (!Array.isArray(items)) return []
  return items.flatMap((item: Json) => {
    if (!isJsonMap(item)) return []
    const { platform_key: platformKey, played_time: playedTime, color } = item
    // Types are checked strictly: a `played_time` of "5" is refused although it looks like a
    // number, and so is the short colour "#abc", as six hex digits are required.
    const sound =
      typeof platformKey === 'string' &&
      platformKey !== '' &&
      typeof playedTime === 'number' &&
      Number.isFinite(playedTime) &&
      typeof color === 'string' &&
      /^#[\da-f]{6}$/i.test(color)
    // Negative times are raised to 0 rather than dropped, so an entry with -5 stays in the bar.
    return sound ? [{ platformKey, playedTime: Math.max(0, playedTime), color }] : []
  })
}

/** Reads a JSON text whose quotes may have been escaped once too often. */
function readEscapedJson(text: string): Json {
  // Plain JSON is tried first. If that fails, the text is put between quotes and read as a JSON
  // string, which removes one layer of backslashes: [{\"a\":1}] becomes [{"a":1}], and this is
  // then parsed.
  for (const read of [readJson, (escaped: string) => readJson(String(readJson(`"${escaped}"`)))]) {
    try {
      return read(text)
    } catch (error) {
      // Only a format error leads to the next attempt; anything else is passed on to the caller.
      if (!(error instanceof FormatException)) throw error
    }
  }
  return null
}

/** A box filled with a gradient. */
export class UiKitGradientDTO extends record(
  {
    colors: colors('colors'),
    orientation: int('orientation'),
    locations: list('locations', real),
  },
  BaseView,
) {
  resolveLocations(): readonly number[] | undefined {
    // Missing colours count as 0, and fewer than two colours never accept stops, so the result is
    // then undefined.
    return validGradientLocations(this.locations, this.colors?.length ?? 0)
  }
}
