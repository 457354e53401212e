const SMALLEST_PIECE = 0.1
const LARGEST_FILLED_HOLE = 0.02

/** The pixels beside, above and below one. Outside the picture they are no index of the mask. */
function neighboursOf(pixel: number, width: number): number[] {
  const x = pixel % width
  return [pixel - width, pixel + width, x > 0 ? pixel - 1 : -1, x < width - 1 ? pixel + 1 : -1]
}

/** The connected areas of the mask that hold `value`, each as a list of its pixels. */
function areasOf(mask: Uint8Array, width: number, value: 0 | 1): number[][] {
  const isOpen = mask.map((held) => Number(held === value))
  const areas: number[][] = []
  for (let start = isOpen.indexOf(1); start >= 0; start = isOpen.indexOf(1, start)) {
    const area = [start]
    isOpen[start] = 0
    // The area grows while it is walked, until no open neighbour is left.
    for (const pixel of area) {
      for (const next of neighboursOf(pixel, width)) {
        if (!isOpen[next]) continue
        isOpen[next] = 0
        area.push(next)
      }
    }
    areas.push(area)
  }
  return areas
}

/** Drops the specks and fills the pinholes of a mask, in place. */
export function tidyPieces(mask: Uint8Array, width: number): void {
  const pieces = areasOf(mask, width, 1)
  const largest = pieces.reduce((most, piece) => Math.max(most, piece.length), 0)
  const specks = pieces.filter((piece) => piece.length < largest * SMALLEST_PIECE)
  for (const pixel of specks.flat()) mask[pixel] = 0
  const holes = areasOf(mask, width, 0).filter((hole) => hole.length < largest * LARGEST_FILLED_HOLE)
  for (const pixel of holes.flat()) mask[pixel] = 1
}
