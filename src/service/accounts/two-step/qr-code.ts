import { encode } from 'uqr'

/** Black on white in either theme, with the quiet edge that cameras need. */
export function qrCodeSvg(text: string): string {
  const { data: rows, size } = encode(text, { ecc: 'M', border: 4 })
  const squares = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" shape-rendering="crispEdges">` +
    `<path fill="#fff" d="M0 0h${size}v${size}H0z"/><path d="${squares.join('')}"/></svg>`
  )
}
