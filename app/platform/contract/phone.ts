import type { Handle } from '#app/platform/wire.ts'

/** The phone around the application: its state, its screen, its owner's wishes. */

export type LifecycleState = 'resumed' | 'inactive' | 'hidden' | 'paused' | 'detached'

export interface LifecycleGroup {
  watch(watcher: Handle<{ changed(state: LifecycleState): void }>): void
  /** The owner asked for the way back: the key, the gesture, the button. */
  watchBack(watcher: Handle<{ back(): void }>): void
  /** The page that draws the application was hidden or is back; a real phone knows by itself. */
  setVisible(visible: boolean): void
  /** Ends the application. */
  exit(): void
}

export interface PackageInfo {
  readonly packageName: string
  readonly version: string
  readonly buildNumber: string
}

export interface DeviceInfo {
  readonly model: string
  readonly device: string
  readonly brand: string
  readonly manufacturer: string
  readonly display: string
  /** The system's release version. */
  readonly release: string
}

/**
 * What `img` and `video` can show: these addresses with something appended. They belong to other
 * origins than the page, which may read the bytes when it asks for them with `crossOrigin`.
 */
export interface ShownAddresses {
  /** The path of one of the application's files. */
  readonly files: string
  /** The encoded address of a picture, video or sound of the network. */
  readonly media: string
}

export interface InfoGroup {
  package(): PackageInfo
  device(): DeviceInfo
  /** Domain under which the provider's hosts stand. */
  provider(): string
  addresses(): ShownAddresses
}

export type PermissionKind =
  | 'camera'
  | 'storage'
  | 'location'
  | 'microphone'
  | 'photos'
  | 'mediaLibrary'
  | 'sensors'
  | 'bluetooth'
  | 'notification'
  | 'contacts'
  | 'reminders'
  | 'activityRecognition'
  | 'phone'

export type PermissionStatus = 'granted' | 'denied'

export interface PermissionsGroup {
  status(kind: PermissionKind): PermissionStatus
  /** Asks the owner, unless the answer stands already. */
  request(kind: PermissionKind): PermissionStatus
}

export interface NotificationsGroup {
  enabled(): boolean | null
  cancel(id: number): void
  openSettings(): void
  openGeneralSettings(): void
}

export interface LinksGroup {
  /**
   * Tells of links as they were written, and of the payloads of push messages that were tapped: first
   * of those that came while nobody listened, such as the one that started the application.
   */
  watch(
    watcher: Handle<{ link(text: string | null): void; pushPayload(text: string | null): void }>,
  ): void
}

export interface LauncherGroup {
  isInstalled(packageName: string): boolean
  /** Brings another application of the phone to the front; `false` when it isn't there. */
  openPackage(packageName: string): boolean
  canOpen(url: string): boolean
  /** Opens a link outside the application; `nonBrowser` refuses to fall back to a browser. */
  open(url: string, how: 'external' | 'nonBrowser'): boolean
}

export interface SystemBarStyle {
  readonly statusBarColor?: string
  readonly statusBarIconBrightness?: 'light' | 'dark'
  readonly statusBarBrightness?: 'light' | 'dark'
  readonly systemNavigationBarColor?: string
}

export interface Insets {
  readonly top: number
  readonly right: number
  readonly bottom: number
  readonly left: number
}

export type Orientation = 'portraitUp' | 'landscapeLeft' | 'landscapeRight'

/** Sizes in logical pixels. */
export interface ScreenMetrics {
  readonly padding: Insets
  readonly viewPadding: Insets
  readonly viewInsets: Insets
  readonly gestureInsets: Insets
  readonly orientation: Orientation
}

export interface ScreenGroup {
  metrics(): ScreenMetrics
  watchMetrics(watcher: Handle<{ changed(metrics: ScreenMetrics): void }>): void
  /** Heights of the soft keyboard; 0 once it has gone. */
  watchKeyboard(watcher: Handle<{ height(pixels: number): void }>): void
  styleBars(style: SystemBarStyle): void
  /** An empty list allows all of them. */
  preferOrientations(orientations: readonly Orientation[]): void
}

export interface TouchGroup {
  lightImpact(): void
  /** Milliseconds to wait, vibrate, wait, vibrate, … */
  vibrate(pattern: readonly number[]): void
}

export interface ClipboardGroup {
  setText(text: string): void
  getText(): string | null
}

export interface PickerOptions {
  /** How many at most, where the gallery can limit that; absent sets no limit. */
  readonly limit?: number
  /** Offers videos, too. */
  readonly videos?: boolean
}

export interface ChosenFile {
  readonly id: number
  readonly name: string
  readonly size: number
}

/** Shows the owner the files of this machine, for a phone that has no gallery of its own. */
export interface FileDialogEvents {
  /** Nothing when they cancelled. */
  choose(options: PickerOptions): Promise<ChosenFile[]>
  read(id: number, start: number, length: number): Promise<Uint8Array>
}

export interface MediaGroup {
  /**
   * Asks the owner for pictures. Answers the paths of copies in the order of picking, none when they
   * cancelled.
   */
  pick(options: PickerOptions): string[]
  offerFileDialog(dialog: Handle<FileDialogEvents>): void
  saveToGallery(path: string): void
}
