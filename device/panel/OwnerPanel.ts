import type { ConnectivityKind } from '#app/platform/contract/network.ts'
import type { PermissionKind } from '#app/platform/contract/phone.ts'

/** What the owner's panel shows of the phone. */
export interface OwnerView {
  readonly connectivity: readonly ConnectivityKind[]
  readonly refused: readonly (PermissionKind | 'vpn')[]
  readonly apps: readonly string[]
  readonly signedIn: string | null
  readonly notifications: readonly { id: number; title: string; text: string }[]
  /** The latest things that a desktop can only write down, newest first. */
  readonly acts: readonly { what: string; details: string }[]
}

/** What the panel can do, over the same kind of socket as the application. */
export interface OwnerPanel {
  view(): OwnerView
  connect(kinds: ConnectivityKind[]): void
  allow(kind: PermissionKind | 'vpn', allowed: boolean): void
  install(packageName: string): void
  uninstall(packageName: string): void
  openLink(text: string): void
  tap(notification: number): void
  pressBack(): void
  setInFront(inFront: boolean): void
}
