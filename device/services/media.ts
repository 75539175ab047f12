/*
 * Lets the application pick files: each one is copied into the phone's temporary folder, and the
 * answer is the copy's path as the application knows it. The files come from the owner's preset
 * picks if these are set, else from the dialog offered last. With neither, nothing is picked.
 */
import { randomUUID } from 'node:crypto'
import { createReadStream } from 'node:fs'
import { basename } from 'node:path'
import type { Service } from '#app/platform/Contract.ts'
import type { FileDialogEvents, MediaGroup } from '#app/platform/contract/phone.ts'
import type { Handle } from '#app/platform/wire.ts'
import type { Phone } from '#device/Phone.ts'
import { folders, realPath } from '#device/paths.ts'
import type { Session } from '#device/Session.ts'
import { writeWhole } from '#device/writeWhole.ts'

const pieceSize = 1024 * 1024

export function media({ data, owner }: Phone, session: Session): Partial<Service<MediaGroup>> {
  let dialog: Handle<FileDialogEvents> | undefined

  /** Puts a file where the application finds it, under its own name. */
  const keep = async (name: string, pieces: AsyncIterable<Uint8Array>): Promise<string> => {
    // The random folder keeps equal names apart, and separators are replaced so that the name
    // stays one segment: `a/b.jpg` becomes `a_b.jpg`.
    const path = `${folders.temporary}/${randomUUID()}/${name.replace(/[/\\:\0]/g, '_')}`
    await writeWhole(realPath(data, path), pieces)
    return path
  }

  return {
    async pick(options) {
      if (owner.picks) {
        return Promise.all(owner.picks.map((path) => keep(basename(path), createReadStream(path))))
      }
      const from = dialog
      if (!from) return []
      const chosen = await session.ask(from, 'choose', options)
      return Promise.all(
        chosen.map(({ id, name, size }) => {
          const read = async function* () {
            // A file of 2.5 MiB is asked for at 0, 1 and 2 MiB, an empty one not at all.
            for (let start = 0; start < size; start += pieceSize) {
              yield await session.ask(from, 'read', id, start, pieceSize)
            }
          }
          return keep(name, read())
        }),
      )
    },

    offerFileDialog(handle) {
      dialog = handle
    },
  }
}
