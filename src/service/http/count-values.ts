const [QUOTE, BACKSLASH, COMMA, BRACKET, BRACE] = Buffer.from('"\\,[{')

/** So many escapes count as one value. A wide table with quotes around its empty cells holds a few million. */
const ESCAPES_IN_A_VALUE = 50

/**
 * Whether a JSON text holds more than so many values. It counts the signs that begin one, outside of quotes, and the
 * escapes inside, since parsing takes seconds for millions of either.
 */
export function holdsMoreValues(json: Uint8Array, limit: number): boolean {
  let values = 0
  let isInText = false
  for (let place = 0; place < json.length && values <= limit; place++) {
    const byte = json[place]
    if (byte === QUOTE) isInText = !isInText
    else if (isInText) {
      // The sign after a backslash is part of the text, also when it is a quote.
      if (byte === BACKSLASH) {
        place++
        values += 1 / ESCAPES_IN_A_VALUE
      }
    } else if (byte === COMMA || byte === BRACKET || byte === BRACE) values++
  }
  return values > limit
}
