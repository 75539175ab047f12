/*
 * Pushes /faq through the navigator, waits until that push settles and drops its result.
 */
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

/** Opens one question of the help centre. */
export async function openFAQ(
  sequenceId: string | number,
  { title, context }: { title?: string; context?: ViewContext } = {},
): Promise<void> {
  // An omitted title leaves its key here with the value undefined.
  const queryParameters = { seq_id: sequenceId, title }
  await IBrimloRouteNavigator.get.push('/faq', { context, queryParameters })
}
