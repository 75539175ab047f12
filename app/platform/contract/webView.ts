import type { Handle } from '#app/platform/wire.ts'

/** Web pages inside the application: frames of its window that the phone drives. */

export interface WebCookie {
  readonly name: string
  readonly value: string
  readonly domain: string
  readonly path: string
  /** Milliseconds since the epoch; `null` lasts for the session. */
  readonly expiresDate: number | null
  readonly isHttpOnly: boolean
  readonly isSecure: boolean
  readonly sameSite: string | null
}

export type WebContent =
  | { readonly url: string; readonly headers?: Record<string, string> }
  | {
      readonly html: string
      readonly mimeType: string
      readonly encoding: string
      readonly baseUrl: string
    }
  | { readonly asset: string }

export interface WebViewEvents {
  progress(percent: number): void
  /** Asked before each navigation; `false` keeps the page where it is. */
  navigating(url: string): Promise<boolean>
}

export interface WebViewGroup {
  /** Takes over the frame of this name in the application's document. */
  attach(view: Handle<WebViewEvents>, frame: string): void
  load(view: Handle<WebViewEvents>, content: WebContent): void
  /** The script's result as JSON text. */
  evaluate(view: Handle<WebViewEvents>, script: string): string | null
  reload(view: Handle<WebViewEvents>): void
  canGoBack(view: Handle<WebViewEvents>): boolean
  goBack(view: Handle<WebViewEvents>): void
  setDebugging(on: boolean): void
}

/** The web views' own cookies, apart from those of the application's requests. */
export interface WebCookiesGroup {
  get(url: string): WebCookie[]
  set(url: string, cookie: WebCookie): void
  deleteAll(): boolean
  removeSessionCookies(): void
}
