/*
 * Finds the answer by package name in the owner's list of applications, as it stands at each call.
 */
import type { Service } from '#app/platform/Contract.ts'
import type { QqChannel } from '#app/platform/contract/channels.ts'
import type { Phone } from '#device/Phone.ts'

export function qq({ owner }: Phone): Partial<Service<QqChannel>> {
  return { isInstalled: () => owner.apps.includes('com.tencent.mobileqq') }
}
