export interface ImageSize {
  readonly width: number
  readonly height: number
}

/** The size of a HEIC picture by the head of its file; 0 and 0 for anything else. */
export function readHeicSize(bytes: Uint8Array): ImageSize {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length)
  let size: ImageSize = { width: 0, height: 0 }
  let isTurned = false
  for (const { type, start } of findProperties(view)) {
    if (type === 'irot') isTurned = view.getUint8(start) % 2 === 1
    if (type !== 'ispe') continue
    // The tiles that make up the picture, and its thumbnail, tell their sizes, too.
    const [width, height] = [view.getUint32(start + 4), view.getUint32(start + 8)]
    if (width * height > size.width * size.height) size = { width, height }
  }
  return isTurned ? { width: size.height, height: size.width } : size
}

interface Box {
  readonly type: string
  /** Where its content is. */
  readonly start: number
  readonly end: number
}

function findProperties(view: DataView): Box[] {
  const inside = (boxes: readonly Box[], type: string, skip = 0) =>
    boxes
      .filter((box) => box.type === type)
      .flatMap((box) => readBoxes(view, box.start + skip, box.end))
  const meta = inside(readBoxes(view, 0, view.byteLength), 'meta', 4)
  return inside(inside(meta, 'iprp'), 'ipco')
}

/** Boxes that follow each other; one that the end cuts off is left out. */
function readBoxes(view: DataView, from: number, to: number): Box[] {
  const boxes: Box[] = []
  let at = from
  while (at + 8 <= to) {
    const end = at + view.getUint32(at)
    if (end < at + 8 || end > to) break
    const letters = [4, 5, 6, 7].map((offset) => view.getUint8(at + offset))
    boxes.push({ type: String.fromCharCode(...letters), start: at + 8, end })
    at = end
  }
  return boxes
}
