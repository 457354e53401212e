/** Breaks a text into lines no wider than `maxWidth`. A word that is wider stands alone. */
export function wrapWords(
  words: readonly string[],
  maxWidth: number,
  measure: (text: string) => number,
): string[] {
  const lines: string[] = []
  for (const word of words) {
    const longer = `${lines.at(-1)} ${word}`
    if (lines.length > 0 && measure(longer) <= maxWidth) lines[lines.length - 1] = longer
    else lines.push(word)
  }
  return lines
}

/** Where a word alone is wider than a line, it goes on in the next. */
export function breakAtWidth(word: string, maxWidth: number, measure: (text: string) => number): string[] {
  const pieces = ['']
  for (const letter of word) {
    if (measure(pieces.at(-1) + letter) > maxWidth) pieces.push(letter)
    else pieces[pieces.length - 1] += letter
  }
  return pieces
}

interface Room {
  height: number
  /** In pixels, as everything here but the next. */
  largestLetters: number
  /** As a share of the letters' size. */
  lineHeight: number
}

/** Sets a text in letters as large as its room allows, so that none of it is left out. */
export function fitLines({ height, largestLetters, lineHeight }: Room, wrap: (fontSize: number) => string[]) {
  let fontSize = largestLetters
  let lines = wrap(fontSize)
  while (lines.length * lineHeight * fontSize > height) lines = wrap(--fontSize)
  return { lines, fontSize, step: lineHeight * fontSize }
}
