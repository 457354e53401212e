import { plainLetters } from '#locale/letters.ts'

export interface NoteWord {
  text: string
  plain: string
  start: number
  end: number
  /** What stands between it and the word before, without blanks. */
  gap: string
}

/** "450tl", "1.250,50", "Elif’e". */
const WORD = /\p{L}+(?:['’]\p{L}+)*|\d+(?:[.,:]\d+)*(?:['’]?\p{L}+)?|[%₺$€£]/gu

export function noteWords(notes: string): NoteWord[] {
  let last = 0
  return [...notes.matchAll(WORD)].map(({ index: start, 0: text }) => {
    const gap = notes.slice(last, start).replace(/[^\S\n]/g, '')
    last = start + text.length
    return { text, plain: plainLetters(text), start, end: last, gap }
  })
}

/** One number tells as much as another of its length. */
function kindOf(plain: string): string | undefined {
  if (/^[\d.,]+$/.test(plain)) return `#${Math.min(plain.replace(/\D/g, '').length, 6)}`
  if (/^\d/.test(plain)) return `#x${plain.replace(/^\d+/, '').slice(0, 3)}`
  return /^(?:tl|lira|₺)/.test(plain) ? 'tl' : undefined
}

/** The pieces of a word: an ending or a stem tells much of a word that was never seen. */
function piecesOf(plain: string): string[] {
  const framed = `<${plain}>`
  const runs = [3, 4, 5].flatMap((length) =>
    Array.from(framed.slice(length - 1), (_, at) => `n${framed.slice(at, at + length)}`),
  )
  const ends = [2, 3, 4].map((length) => `s${plain.slice(-length)}`)
  const starts = [3, 4, 5].map((length) => `p${plain.slice(0, length)}`)
  return [`w${plain}`, ...runs, ...ends, ...starts]
}

export const BUCKETS = 16_384

function bucketOf(feature: string): number {
  let hash = 2_166_136_261
  for (let at = 0; at < feature.length; at++) hash = Math.imul(hash ^ feature.charCodeAt(at), 16_777_619)
  return ((hash ^ (hash >>> 15)) >>> 0) % BUCKETS
}

/** "Komşuya 300 dedim, komşuyu yazma": a request often names what it forbids by the same word. */
function hasSameStem({ plain: one }: NoteWord, { plain: other }: NoteWord): boolean {
  const length = Math.min(4, one.length, other.length)
  return (length > 2 || /^\d/.test(one)) && one.slice(0, length) === other.slice(0, length)
}

/** What the net is told of each word, as places in its table. */
export function featuresOf(words: NoteWord[]): number[][] {
  // The end of a line is that of a sentence, too.
  const firstOf = (gap: string) => gap.slice(0, 1).replace('\n', '.')
  return words.map(({ text, plain, gap }, place) => {
    const kind = kindOf(plain)
    const features = [
      ...(kind ? [`w${kind}`, `k${kind}`, `k${kind[0]}`] : piecesOf(plain)),
      `g${firstOf(gap)}`,
      `h${firstOf(words[place + 1]?.gap ?? 'E')}`,
    ]
    // A line above the notes is the product's name.
    if (gap.includes('\n')) features.push('line')
    if (/^\p{Lu}\p{Ll}/u.test(text)) features.push(place > 0 ? 'Cap' : 'Cap0')
    if (/['’]/.test(text)) features.push("'")
    const twin = words.findLastIndex((other, at) => at !== place && hasSameStem(other, words[place]!))
    if (twin >= 0) features.push('twin', ...[1, 2].map((far) => `t${words[twin + far]?.plain ?? 'E'}`))
    return [...new Set(features.map(bucketOf))]
  })
}
