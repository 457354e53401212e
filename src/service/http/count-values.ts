const [QUOTE, BACKSLASH, COMMA, BRACKET, BRACE] = Buffer.from('"\\,[{')

/** Without parsing, which takes seconds for millions of values. A text is one value, whatever it holds. */
export function holdsMoreValues(json: Uint8Array, limit: number): boolean {
  let values = 0
  let isInText = false
  for (let place = 0; place < json.length && values <= limit; place++) {
    const byte = json[place]
    if (byte === QUOTE) isInText = !isInText
    else if (isInText) place += byte === BACKSLASH ? 1 : 0
    else if (byte === COMMA || byte === BRACKET || byte === BRACE) values++
  }
  return values > limit
}
