const [QUOTE, BACKSLASH, COMMA, BRACKET, BRACE] = Buffer.from('"\\,[{')

/**
 * Whether a JSON text holds more than so many values. It counts the signs that begin one, outside of quotes, since
 * parsing takes seconds for millions of values.
 */
export function holdsMoreValues(json: Uint8Array, limit: number): boolean {
  let values = 0
  let isInText = false
  for (let place = 0; place < json.length && values <= limit; place++) {
    const byte = json[place]
    if (byte === QUOTE) isInText = !isInText
    else if (isInText) {
      // The sign after a backslash is part of the text, also when it is a quote.
      if (byte === BACKSLASH) place++
    } else if (byte === COMMA || byte === BRACKET || byte === BRACE) values++
  }
  return values > limit
}
