import type { PageController } from '#app/ui/pages/PageController.ts'
import type { BrimloTabLayoutController } from '#app/ui/tabs/BrimloTabLayoutController.ts'

/** What a tab bar follows and moves: the pages beneath it, or a choice of its own. */
export type TabController = PageController | BrimloTabLayoutController
