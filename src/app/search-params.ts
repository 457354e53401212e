import { parseSearchWith, stringifySearchWith } from '@tanstack/react-router'

/** As the router reads a value, except that "1.50" stays a text: as a number it would come back as "1.5". */
function readValue(text: string): unknown {
  const value: unknown = JSON.parse(text)
  // Throwing is how the router is told that a value is plain text.
  if (typeof value === 'number' && String(value) !== text) throw new SyntaxError(`${text} is a text`)
  return value
}

export const parseSearch = parseSearchWith(readValue)
export const stringifySearch = stringifySearchWith(JSON.stringify, readValue)
