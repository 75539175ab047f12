import type { ReactNode } from 'react'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { scope, type ViewContext } from '#app/arch/ViewContext.ts'
import { ScopeProvider } from '#app/arch/viewScopes.tsx'
import type {
  BrimloDialogController,
  DialogAction,
} from '#app/ui/scaffold/BrimloDialogController.ts'
import { ScaffoldDialog } from '#app/ui/scaffold/ScaffoldDialog.tsx'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'

/** The page frame around a place; nothing outside of one. */
export const scaffoldScope = scope<BrimloScaffoldState | undefined>('scaffold', {
  travels: false,
  fallback: undefined,
})

/** What a page frame does for the views in it, and for what acts on their behalf. */
export class BrimloScaffoldState implements BrimloDialogController {
  /** How the title bar draws from now on, whatever it was given before. */
  readonly foregroundBrightness = new ValueNotifier<Brightness | undefined>(undefined)
  readonly #context: ViewContext
  readonly #opened = new WeakSet<Entry>()
  /** However many dialogs there are, one dims the page. */
  readonly #dimming = new ValueNotifier<Entry | undefined>(undefined)
  #bottomBar: HTMLElement | undefined

  constructor(context: ViewContext) {
    this.#context = context
  }

  /** A page without a bottom bar answers that of the page around it. */
  get bottomBarHeight(): number {
    const around = this.#context.read(scaffoldScope)
    return this.#bottomBar?.offsetHeight ?? around?.bottomBarHeight ?? 0
  }

  /** Tells the styles of the page how much of it the bottom bar covers. */
  readonly measureBottomBar = (bar: HTMLElement | null): (() => void) | undefined => {
    const style = bar?.parentElement?.style
    if (!style) return
    const observer = new ResizeObserver(() => {
      style.setProperty('--bottomBarHeight', `${bar.offsetHeight}px`)
    })
    observer.observe(bar)
    this.#bottomBar = bar
    return () => {
      observer.disconnect()
      this.#bottomBar = undefined
    }
  }

  async showDialog<Result>(
    contentWidget: ReactNode,
    onCancel: DialogAction,
    onConfirm: DialogAction,
    title: string | undefined,
    texts: { cancelText?: string; confirmText?: string } = {},
  ): Promise<Result | undefined> {
    const body = { title, contentWidget, onCancel, onConfirm, ...texts }
    const dialog = this.#context.stack?.push<Result>({
      view: (
        <ScopeProvider scope={scaffoldScope} value={this}>
          <ScaffoldDialog {...body} dimming={this.#dimming} />
        </ScopeProvider>
      ),
      opaque: false,
      transition: 'none',
      duration: 200,
      opener: this.#context,
    })
    if (!dialog) return undefined
    this.#opened.add(dialog as Entry)
    this.#dim()
    const answer = await dialog.result
    this.#dim()
    return answer
  }

  closeDialog(result?: unknown): void {
    const dialogs = this.#dialogs
    const newest = dialogs.findLast((dialog) => !dialog.closed)
    if (newest) newest.close(result)
    // While one is on its way out, a second attempt isn't meant for the page.
    else if (dialogs.length === 0) void this.#context.stack?.back()
  }

  dispose(): void {
    for (const dialog of this.#dialogs) dialog.close()
  }

  #dim(): void {
    this.#dimming.value = this.#dialogs.find((dialog) => !dialog.closed)
  }

  /** Its dialogs that can still be seen, the newest last. */
  get #dialogs(): readonly Entry[] {
    return this.#context.stack?.entries.value.filter((entry) => this.#opened.has(entry)) ?? []
  }
}
