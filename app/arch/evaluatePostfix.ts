import { tryNum } from '#app/arch/converters.ts'

interface Operator {
  readonly operands: 1 | 2
  apply(a: number, b: number): number
}

const operators: Readonly<Record<string, Operator | undefined>> = {
  ceil: { operands: 1, apply: Math.ceil },
  floor: { operands: 1, apply: Math.floor },
  '+': { operands: 2, apply: (a, b) => a + b },
  '-': { operands: 2, apply: (a, b) => a - b },
  '*': { operands: 2, apply: (a, b) => a * b },
  '/': { operands: 2, apply: (a, b) => a / b },
  '%': { operands: 2, apply: (a, b) => a % b },
}

/**
 * The value of an expression whose operators stand behind what they work on, such as "w 2 /" for half
 * the width; nothing for one that makes no sense.
 */
export function evaluatePostfix(
  expression: string,
  { width, height }: { readonly width: number; readonly height: number },
): number | undefined {
  const stack: number[] = []
  for (const token of expression.split(' ').filter(Boolean)) {
    const number = token === 'w' ? width : token === 'h' ? height : tryNum(token)
    const operator = operators[token]
    if (number !== undefined) stack.push(number)
    else if (operator && stack.length >= operator.operands) {
      const [a = 0, b = 0] = stack.splice(-operator.operands)
      stack.push(operator.apply(a, b))
    } else return undefined
  }
  return stack.at(-1)
}
