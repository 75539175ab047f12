/*
 * Reads and writes the owner's clipboard directly, without keeping a copy.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const clipboard: ServiceFactory<'clipboard'> = ({ owner }) => ({
  getText: () => owner.clipboard,

  setText(text) {
    owner.clipboard = text
  },
})
