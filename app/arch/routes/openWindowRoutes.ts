import type { Entry } from '#app/arch/stack/Entry.ts'

/** The pages that show web windows, by the window's id. */
export const openWindowRoutes = new Map<string, Entry>()
