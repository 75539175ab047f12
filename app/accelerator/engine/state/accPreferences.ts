import { uploadUserInfo } from '#app/accelerator/engine/data/accRepository.ts'
import { keyValueEntries } from '#app/arch/keyValueEntries.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'

const entry = keyValueEntries(() => '')

/** A switch that the phone keeps: `useValue(accPreferences.globalProxyMode)`. */
class LocalPreference implements ValueListenable<boolean> {
  readonly #stored
  readonly #default: boolean

  constructor(key: string, fallback: boolean) {
    this.#stored = entry(key, 'bool')
    this.#default = fallback
  }

  get value(): boolean {
    return this.#stored.get() ?? this.#default
  }

  set value(value: boolean) {
    this.#stored.set(value)
  }

  listen = (listener: () => void) => this.#stored.notifier.listen(listener)
}

const doubleAssurance = new LocalPreference('double_assurance', true)

/** What the user settled for the accelerator. */
export const accPreferences = {
  /** Opens the game once its acceleration stands. */
  launchAppBeforeAcc: new LocalPreference('launch_app_before_acc', true),
  defaultEnableTranslationBall: new LocalPreference('default_enable_translation_ball', true),
  /** Sends all traffic through the tunnel, not only what the rules name. */
  globalProxyMode: new LocalPreference('global_proxy_mode', false),
  /** Says no more that the system may end the acceleration in the background. */
  preventKilledNoMoreTips: new LocalPreference('prevent_killed_no_more_tips', false),
  /** Uses two networks at once. The provider must know, so `saveDoubleAssurance` changes it. */
  doubleAssurance: doubleAssurance as ValueListenable<boolean>,
}

/** Fails, and changes nothing, when the provider doesn't take it. */
export async function saveDoubleAssurance(value: boolean): Promise<void> {
  const answer = await uploadUserInfo(value)
  if (!answer.ok || answer.value.status !== 'ok') throw new Error('上传双通道极速模式失败')
  doubleAssurance.value = value
}
