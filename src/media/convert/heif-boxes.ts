import { textAt, viewOf } from './bytes.ts'

/** The contents of the boxes of one type in a row of boxes. */
export function boxesIn(bytes: Uint8Array, type: string): Uint8Array[] {
  const view = viewOf(bytes)
  const found: Uint8Array[] = []
  for (let at = 0, size = 8; at + 8 <= bytes.length && size >= 8; at += size) {
    size = view.getUint32(at)
    if (textAt(bytes, at + 4, 4) === type) found.push(bytes.subarray(at + 8, at + size))
  }
  return found
}

/** The lists of what a HEIF file says of its images. */
export const propertiesIn = (file: Uint8Array): Uint8Array[] =>
  boxesIn(file, 'meta')
    .flatMap((meta) => boxesIn(meta.subarray(4), 'iprp'))
    .flatMap((properties) => boxesIn(properties, 'ipco'))

/** The last box of a file that arrived whole ends with it. Decoders fill what is missing with green. */
export function isCutShort(file: Uint8Array): boolean {
  const view = viewOf(file)
  let at = 0
  while (at + 16 <= file.length) {
    const size = view.getUint32(at)
    // Up to the end of the file.
    if (size === 0) return false
    at += size === 1 ? Number(view.getBigUint64(at + 8)) : Math.max(size, 8)
  }
  return at > file.length
}

/** Whether the file itself says how its image is to be turned, which the decoder follows. */
export const hasOwnTurn = (file: Uint8Array): boolean =>
  propertiesIn(file).some((list) => ['irot', 'imir'].some((turn) => boxesIn(list, turn).length > 0))
