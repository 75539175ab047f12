import { blankStr } from '#app/arch/texts.ts'
import type { BaseView } from '#app/domain/uiDsl/BaseView.ts'
import { DslImage, DslLottie } from '#app/domain/uiDsl/leafViews.ts'
import { DslLayout } from '#app/domain/uiDsl/readView.ts'

/** A view and all inside it that can be seen, parents before their children. */
export function* visibleViews(view: BaseView): Generator<BaseView> {
  if (!view.isVisible) return
  yield view
  if (view instanceof DslLayout) for (const child of view.children) yield* visibleViews(child)
}

/** Addresses of all pictures of a view, to load them before it is drawn. */
export function getImageList(view: BaseView): string[] {
  const views = [...visibleViews(view)]
  return [
    ...views.flatMap((node) => (node instanceof DslImage ? [node.imageUrl, node.newImageUrl] : [])),
    ...views.flatMap((node) =>
      node instanceof DslLottie ? node.imageAssets.map(({ imageUrl }) => imageUrl) : [],
    ),
  ].flatMap((url) => url || [])
}

export function getLottieViews(view: BaseView): DslLottie[] {
  return [...visibleViews(view)].filter(
    (node): node is DslLottie => node instanceof DslLottie && !blankStr(node.url),
  )
}
