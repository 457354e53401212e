import { encode } from 'uqr'

/** Black on white in either theme, with the quiet edge that cameras need. `size` is in pixels. */
export function qrSvg(text: string, size = 220): string {
  const { data: rows, size: side } = encode([...new TextEncoder().encode(text)], { ecc: 'M', border: 4 })
  const squares = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side} ${side}" width="${size}" height="${size}" ` +
    `shape-rendering="crispEdges" role="img" aria-label="QR kod">` +
    `<rect width="${side}" height="${side}" fill="#ffffff"/><path fill="#000000" d="${squares.join('')}"/></svg>`
  )
}
