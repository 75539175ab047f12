import { EventEmitter } from 'node:events'
import { join } from 'node:path'
import type { ConnectivityKind } from '#app/platform/contract/network.ts'
import type {
  LifecycleState,
  Orientation,
  PermissionKind,
  PermissionStatus,
  ScreenMetrics,
} from '#app/platform/contract/phone.ts'
import { readJsonFile } from '#device/StoredFile.ts'
import { writeWholeSync } from '#device/writeWhole.ts'

/** What happens on the phone outside the application, by name. */
interface PhoneEvents {
  connectivity: [kinds: ConnectivityKind[]]
  lifecycle: [state: LifecycleState]
  back: []
  /** The application ended itself: whoever shows it closes its window. */
  exit: []
  link: [text: string]
  pushPayload: [text: string]
  /** The owner tapped the notification of an acceleration. */
  accelerationTap: [payload: string]
  metrics: [metrics: ScreenMetrics]
  keyboard: [height: number]
}

/** What the application finds when it comes too late to hear it. */
type Kept = 'link' | 'pushPayload' | 'accelerationTap'

/** Some are asked for on pages of the system's settings, or in the application that they concern. */
export type Permission =
  | PermissionKind
  | 'vpn'
  | 'appList'
  | 'usageAccess'
  | 'overlay'
  | 'phoneNumber'
  | 'weChatLogin'
  | 'payment'

export interface Notification {
  readonly id: number
  readonly title: string
  readonly text: string
}

export interface Login {
  readonly brimlo_id: string
  readonly pkey: string
}

interface Stored {
  /** What the owner answers when asked; `true` unless told otherwise. */
  readonly allows: Partial<Record<Permission, boolean>>
  readonly asked: readonly Permission[]
  /** Package names of the installed applications. */
  readonly apps: readonly string[]
  readonly login: Login | null
}

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/**
 * The person who holds the phone, played by a test, the command line or the control panel. What
 * they decide lasts as long as the data folder.
 */
export class Owner extends EventEmitter<PhoneEvents> {
  readonly #path: string
  #stored: Stored
  readonly #notifications = new Map<number, Notification & { tapped(): void }>()
  #connectivity: ConnectivityKind[] = ['wifi']
  readonly #unheard = new Map<Kept, string>()
  #metrics: ScreenMetrics = {
    padding: noInsets,
    viewPadding: noInsets,
    viewInsets: noInsets,
    gestureInsets: noInsets,
    orientation: 'portraitUp',
  }
  /** What was copied last, in the application or outside. */
  clipboard: string | null = null
  /** "address:port" of an HTTP proxy that all applications are to use. */
  systemProxy: string | null = null
  /** Files of this machine that the owner picks when asked; without them they choose on the screen. */
  picks: readonly string[] | undefined

  constructor(data: string, initial: Pick<Stored, 'apps' | 'login'>) {
    super()
    this.#path = join(data, 'owner.json')
    this.#stored = readJsonFile<Stored>(this.#path) ?? { allows: {}, asked: [], ...initial }
  }

  /** Like `on`; answers how to stop. */
  listen<Name extends keyof PhoneEvents>(
    name: Name,
    listener: (...args: PhoneEvents[Name]) => void,
  ): () => void {
    const typed = listener as Parameters<typeof this.on<Name>>[1]
    this.on(name, typed)
    return () => this.off(name, typed)
  }

  // Permissions

  /** Decides a permission: the answer to the next question, and to what was granted before. */
  allow(kind: Permission, allowed: boolean): void {
    this.#change({ allows: { ...this.#stored.allows, [kind]: allowed } })
  }

  allows(kind: Permission): boolean {
    return this.#stored.allows[kind] !== false
  }

  permission(kind: Permission): PermissionStatus {
    return this.#stored.asked.includes(kind) && this.allows(kind) ? 'granted' : 'denied'
  }

  ask(kind: Permission): PermissionStatus {
    const { asked } = this.#stored
    if (!asked.includes(kind)) this.#change({ asked: [...asked, kind] })
    return this.permission(kind)
  }

  // Network

  get connectivity(): ConnectivityKind[] {
    return this.#connectivity
  }

  get online(): boolean {
    return !this.#connectivity.includes('none')
  }

  /** An empty list is a phone without any connection. */
  connect(kinds: ConnectivityKind[]): void {
    this.#connectivity = kinds.length > 0 ? kinds : ['none']
    this.emit('connectivity', this.#connectivity)
  }

  // Applications and links

  get apps(): readonly string[] {
    return this.#stored.apps
  }

  install(packageName: string): void {
    this.#change({ apps: [...new Set([...this.apps, packageName])] })
  }

  uninstall(packageName: string): void {
    this.#change({ apps: this.apps.filter((name) => name !== packageName) })
  }

  get login(): Login | null {
    return this.#stored.login
  }

  /** Puts a login on the phone, outside the application; it finds it at its next start. */
  setLogin(login: Login | null): void {
    this.#change({ login })
  }

  /** Opens a link in the application. One that doesn't listen yet finds it when it does. */
  openLink(text: string): void {
    this.hand('link', text)
  }

  /** What came while nobody listened, once. */
  take(name: Kept): string | null {
    const text = this.#unheard.get(name) ?? null
    this.#unheard.delete(name)
    return text
  }

  /** Tells the application that listens, else the next one that asks. */
  hand(name: Kept, text: string): void {
    if (!this.emit(name, text)) this.#unheard.set(name, text)
  }

  // The screen

  pressBack(): void {
    this.emit('back')
  }

  setLifecycle(state: LifecycleState): void {
    this.emit('lifecycle', state)
  }

  get metrics(): ScreenMetrics {
    return this.#metrics
  }

  setMetrics(changes: Partial<ScreenMetrics>): void {
    this.#metrics = { ...this.#metrics, ...changes }
    this.emit('metrics', this.#metrics)
  }

  /** Holds the phone as the application allows it: upright, unless that isn't among them. */
  turn(allowed: readonly Orientation[]): void {
    const [first = 'portraitUp'] = allowed
    const orientation = allowed.includes('portraitUp') ? 'portraitUp' : first
    if (orientation !== this.#metrics.orientation) this.setMetrics({ orientation })
  }

  /** Opens the soft keyboard; a height of 0 closes it. */
  showKeyboard(height: number): void {
    const { viewInsets, viewPadding } = this.#metrics
    this.setMetrics({
      viewInsets: { ...viewInsets, bottom: height },
      padding: { ...viewPadding, bottom: Math.max(0, viewPadding.bottom - height) },
    })
    this.emit('keyboard', height)
  }

  // Notifications

  get notifications(): Notification[] {
    return [...this.#notifications.values()].map(({ id, title, text }) => ({ id, title, text }))
  }

  post(notification: Notification, tapped: () => void): void {
    this.#notifications.set(notification.id, { ...notification, tapped })
  }

  cancel(id: number): void {
    this.#notifications.delete(id)
  }

  tap(id: number): void {
    const notification = this.#notifications.get(id)
    if (!notification) throw new Error(`No notification ${id}`)
    notification.tapped()
  }

  /** A push message arrives while the application isn't in front; a tap hands its payload over. */
  receivePush(notification: Notification, payload: string): void {
    this.post(notification, () => {
      this.cancel(notification.id)
      this.hand('pushPayload', payload)
    })
  }

  /** Kept at once: a phone that starts on the same folder a moment later knows of it. */
  #change(changes: Partial<Stored>): void {
    const stored = { ...this.#stored, ...changes }
    writeWholeSync(this.#path, JSON.stringify(stored))
    this.#stored = stored
  }
}
