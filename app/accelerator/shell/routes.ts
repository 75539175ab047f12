import type { PageRoute } from '#app/arch/routes/PageRoutes.ts'

/** Every page of the application. */
export const routes: readonly PageRoute[] = [
  {
    path: '/',
    page: async () =>
      (await import('#app/accelerator/shell/BrimloAccIndexScreen.tsx')).BrimloAccIndexScreen,
  },
]
