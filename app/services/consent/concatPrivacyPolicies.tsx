/*
 * Turns a list of policies into links that open outside the application, joined as a Chinese
 * enumeration.
 */
import { type CSSProperties, Fragment, type ReactNode } from 'react'
import { platform } from '#app/platform/platform.ts'
import styles from '#app/services/consent/concatPrivacyPolicies.module.css'
import type { UserPolicy } from '#app/services/consent/userPolicies.ts'
import { tapTarget } from '#app/ui/ink/tapTarget.ts'

/** Links to policies, as they stand in a sentence: "《用户协议》、《隐私政策》和《服务条款》". */
export function concatPrivacyPolicies(
  policies: readonly UserPolicy[],
  style?: CSSProperties,
): ReactNode {
  // With three policies `last` is 2: '、' follows the link at 0, '和' the one at 1, and nothing the
  // one at 2. A single policy gets neither.
  const last = policies.length - 1
  return policies.map(({ title, url }, at) => (
    <Fragment key={title}>
      <span
        {...tapTarget(() => void platform.launcher.open(url, 'external'), { role: 'link' })}
        className={styles.link}
        style={style}
      >
        《{title}》
      </span>
      {at < last - 1 && '、'}
      {at === last - 1 && '和'}
    </Fragment>
  ))
}
