import { tryInt } from '#app/arch/converters.ts'
import { generateUniqueId } from '#app/arch/generateUniqueId.ts'
import type { Field } from '#app/arch/records/Field.ts'
import { choiceKind, custom, flag, int, list, one, real, text } from '#app/arch/records/fields.ts'
import { FormatException, type JsonMap } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { Background, ViewInset } from '#app/domain/uiDsl/backgrounds.ts'
import { dimension, wrapContent } from '#app/domain/uiDsl/dimensions.ts'

/** A member by its number. What is no number is absent; another number fails the whole view. */
export function numbered<const Wire extends Readonly<Record<string, number>>>(
  key: string,
  wire: Wire,
): Field<keyof Wire & string, undefined, undefined> {
  const kind = choiceKind(wire)
  return custom(key, {
    ...kind,
    read(value) {
      const number = typeof value === 'boolean' ? Number(value) : tryInt(value)
      if (number === undefined) return undefined
      const member = kind.read(number)
      if (member === undefined) throw new FormatException(`"${key}" is out of range`)
      return member
    },
  })
}

export const gravities = {
  topLeft: 0,
  topCenter: 1,
  topRight: 2,
  middleLeft: 3,
  middleCenter: 4,
  middleRight: 5,
  bottomLeft: 6,
  bottomCenter: 7,
  bottomRight: 8,
} as const

/**
 * What every node of a server-described view has. `leftOf` and its like name the `viewId` of another
 * child of the same relative layout.
 */
export abstract class BaseView extends record({
  givenId: text('view_id'),
  height: dimension('height').or(wrapContent),
  width: dimension('width').or(wrapContent),
  visibility: flag('visibility').or(true),
  alpha: real('alpha').or(1),
  background: one('background', () => Background),
  padding: one('padding', () => ViewInset),
  margin: one('margin', () => ViewInset),
  /** Protocol messages, run in order. */
  clickActionList: list('click_action_list', text).or([]),
  firstAppearActionList: list('first_appear_action_list', text).or([]),
  /** Milliseconds from the last tap to its actions. */
  clickDelay: int('click_delay').or(0),
  /** Its share of the free space of a linear layout. */
  weight: int('weight'),
  layoutGravity: numbered('layout_gravity', gravities),
  leftOf: text('left_of'),
  rightOf: text('right_of'),
  topOf: text('top_of'),
  bottomOf: text('bottom_of'),
  alignLeftOf: text('align_left_of'),
  alignRightOf: text('align_right_of'),
  alignTopOf: text('align_top_of'),
  alignBottomOf: text('align_bottom_of'),
}) {
  #madeId: string | undefined

  /** Names the node; made up for one that came without a name. */
  get viewId(): string {
    this.#madeId ??= generateUniqueId()
    return this.givenId ?? this.#madeId
  }

  get isVisible(): boolean {
    return this.visibility
  }

  override toJson(): JsonMap {
    return { view_id: this.viewId, ...super.toJson() }
  }
}
