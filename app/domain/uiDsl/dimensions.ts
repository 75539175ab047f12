import { readText, tryDouble } from '#app/arch/converters.ts'
import { evaluatePostfix } from '#app/arch/evaluatePostfix.ts'
import { Field, type Kind } from '#app/arch/records/Field.ts'

/**
 * A size in logical pixels, or a postfix expression over the screen's width and height: "w 2 /".
 */
export type Dimension = number | string

/** As large as its content. */
export const wrapContent = -1
/** As large as the space around it allows. */
export const matchParent = -2

const dimensionKind: Kind<Dimension> = {
  read: (value) => tryDouble(value) ?? readText(value),
  plain: 'number',
}

/** A row for "width" that prefers "width_expression" where both are given. */
export function dimension(key: string): Field<Dimension> {
  return new Field<Dimension>([`${key}_expression`, key], dimensionKind).writeAs(key)
}

export interface ScreenSize {
  readonly width: number
  readonly height: number
}

/** Pixels of a size; nothing when it follows its content, infinite when it fills what it is given. */
export function resolveSize(size: Dimension, screen: ScreenSize): number | undefined {
  if (size === wrapContent) return undefined
  if (size === matchParent) return Number.POSITIVE_INFINITY
  return resolveInset(size, screen)
}

/** Pixels of one side of an inset, where -1 and -2 are pixels too. */
export function resolveInset(size: Dimension | undefined, screen: ScreenSize): number {
  return typeof size === 'string' ? evaluate(size, screen) : (size ?? 0)
}

/** What makes no sense is 0; a size knows only the four basic operations. */
function evaluate(expression: string, screen: ScreenSize): number {
  if (/%|ceil|floor/.test(expression)) return 0
  return evaluatePostfix(expression, screen) ?? 0
}
