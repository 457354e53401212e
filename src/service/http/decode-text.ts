const [BACKSLASH, X, U, LESS_THAN] = [92, 120, 117, 60]

/** What a backslash and a letter stand for, by the letter. */
const SHORT = new Uint16Array(128)
for (const letter of '"\\nrbtf') SHORT[letter.charCodeAt(0)] = JSON.parse(`"\\${letter}"`).charCodeAt(0)
const SEPARATORS = ['2028', '2029']

/**
 * Undoes the escapes in which the framework sends a text. Its own decoder joins a piece for each of them, so that a
 * file of 5 MB made of line breaks would hold everybody up for seconds. See `scripts/build/quick-texts.ts`.
 */
export function decodeText(text: string): string {
  if (!text.includes('\\')) return text
  const signs = new Uint16Array(text.length)
  let length = 0
  for (let place = 0; place < text.length; place++) {
    let sign = text.charCodeAt(place)
    if (sign === BACKSLASH) {
      const letter = text.charCodeAt(place + 1)
      const short = SHORT[letter]
      if (short) {
        sign = short
        place++
      } else if (letter === X && text.startsWith('3C', place + 2)) {
        sign = LESS_THAN
        place += 3
      } else if (letter === U && SEPARATORS.some((code) => text.startsWith(code, place + 2))) {
        sign = Number.parseInt(text.slice(place + 2, place + 6), 16)
        place += 5
      }
    }
    signs[length++] = sign
  }
  return Buffer.from(signs.buffer, 0, 2 * length).toString('utf16le')
}
