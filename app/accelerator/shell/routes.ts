import { BrimloAccIndexScreen } from '#app/accelerator/screens/index/BrimloAccIndexScreen.tsx'
import type { PageRoute } from '#app/arch/routes/PageRoutes.ts'

/** Every page of the application. */
export const routes: readonly PageRoute[] = [
  {
    path: '/',
    page: async () => BrimloAccIndexScreen,
  },
  {
    path: '/search',
    page: async () =>
      (await import('#app/accelerator/screens/search/GameSearchScreen.tsx')).GameSearchScreen,
    // The search field of the first page stays where it is.
    transition: 'fade',
  },
  ...(import.meta.env.VITE_FLAVOR === 'test'
    ? [
        {
          path: '/gallery',
          page: async () =>
            (await import('#app/accelerator/shell/GalleryScreen.tsx')).GalleryScreen,
        },
      ]
    : []),
]
