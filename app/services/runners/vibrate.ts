/*
 * Waits if a delay is asked for, then plays one of five fixed patterns.
 */
import { wait } from '#app/arch/wait.ts'
import { platform } from '#app/platform/platform.ts'
import type { VibrateProtocol } from '#app/protocol/messages/VibrateProtocol.ts'

/** Milliseconds to wait, vibrate, wait, vibrate, … */
const patterns: readonly (readonly number[])[] = [
  [0, 20],
  [0, 40],
  [0, 60],
  [0, 15, 20, 15, 20, 15],
  [0, 80, 20, 80, 20, 80],
]

export async function vibrate({ delay = 0, type = 1 }: VibrateProtocol): Promise<void> {
  if (delay >= 1) await wait(delay)
  // A type of 1.9 picks index 1, the 40 ms buzz; 5 finds no pattern and does nothing.
  const pattern = patterns[Math.trunc(type)]
  if (pattern) await platform.touch.vibrate(pattern)
}
