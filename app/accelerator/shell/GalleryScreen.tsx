import { type ComponentType, lazy, Suspense } from 'react'
import styles from '#app/accelerator/shell/GalleryScreen.module.css'
import { useRouteArguments } from '#app/arch/stack/EntryContext.ts'

type Module = Readonly<Record<string, ComponentType>>

const modules = import.meta.glob<Module>('/app/ui/gallery/*Gallery.tsx')
const views = Object.fromEntries(
  Object.entries(modules).map(([path, load]) => {
    const name = path.replace(/.*\/(\w+)Gallery\.tsx$/, '$1')
    const view = lazy(async () => ({ default: (await load())[`${name}Gallery`] as ComponentType }))
    return [name, view]
  }),
)

export const sections = Object.keys(views)

/** The kit's controls in their states: "/gallery?name=Buttons". */
export function GalleryScreen() {
  return <GalleryPage name={useRouteArguments().query.name ?? 'Colours'} />
}

export function GalleryPage({ name }: { name: string }) {
  const View = views[name]
  return (
    <main className={styles.page}>
      <h1>{name}</h1>
      <Suspense>{View && <View />}</Suspense>
    </main>
  )
}
