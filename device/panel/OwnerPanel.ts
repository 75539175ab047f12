import type { ConnectivityKind } from '#app/platform/contract/network.ts'
import type { Notification, Permission } from '#device/Owner.ts'
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'

/** What the owner's panel shows of the phone. */
export interface OwnerView {
  readonly connectivity: readonly ConnectivityKind[]
  /** "address:port" of the system's HTTP proxy. */
  readonly proxy: string | null
  readonly refused: readonly Permission[]
  readonly apps: readonly string[]
  readonly notifications: readonly Notification[]
  readonly isAccelerating: boolean
  readonly fault: WorkerFault | null
  /** The games that the translation ball is shown for. */
  readonly translated: readonly string[]
  /** The latest things that a desktop can only write down, newest first. */
  readonly acts: readonly { what: string; details: string }[]
}

/** What the panel can do, over the same kind of socket as the application. */
export interface OwnerPanel {
  view(): OwnerView
  connect(kinds: ConnectivityKind[]): void
  setProxy(proxy: string | null): void
  allow(kind: Permission, allowed: boolean): void
  install(packageName: string): void
  uninstall(packageName: string): void
  openLink(text: string): void
  tap(notification: number): void
  /** Makes the VPN worker fail; `null` lets it work again. */
  setFault(fault: WorkerFault | null): void
  /** Has the translation ball find this text in a game. */
  translate(text: string): void
  pressBack(): void
  setInFront(inFront: boolean): void
}
