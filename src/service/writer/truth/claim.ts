import { anyOf, plainLetters } from '#locale/letters.ts'

/** Something that customers could hold the shop to. */
export interface Claim {
  /** `money`, `date`, a unit such as `gun`, `discount`, `without` … */
  kind: string
  /** The first is what was written; the others are the same in other words. */
  values: (string | number)[]
  /** "İade yok" proves no refund, and "iade var" does not prove that there is none. */
  isDenied: boolean
  /** As they stand in the text, in plain letters. */
  words: string
}

// The patterns are for a text of `plainLetters`.

/** "15 TL değil", "650 TL ama yazma", "indirimden bahsetme". */
const TAKEN_BACK = /^(?: ama)? (?:degil|(?:yaz|soyle|belirt|bahset|de)m[ae](?:yin|yiniz)?)(?!\p{L})/u
const BETWEEN = String.raw`(?:ve|veya|da|de|hic|su an|artik|maalesef|kabul|(?:urun|imkan|hakk|secene|ucret|degisim|iade)\p{L}*)`
/** "Yapmıyoruz", "edilmez" and "alamıyoruz", but not "etmek" or "yapılmıştır". */
const DENIED_AFTER = new RegExp(
  `^(?: ${BETWEEN}){0,3} (?:yok|olma[zy]|olmad|olmuyor|bulunm(?!akta|usta)|(?:yap|e[dt]|al|sun|ver|gonder)(?:[iu][ln])?[ae]?m(?:[iu]yo|[ae][mz]))`,
  'u',
)
const DENIED_BEFORE = /(?<!\p{L})(?:no|not|never|without|don't) (?:\p{L}+ )?$/u
/** Room for the two words. All that stands before would be searched for each claim of a long text. */
const LETTERS_BEFORE = 100

type Found = Pick<RegExpExecArray, 0 | 'index' | 'input'>

const after = ({ 0: words, index, input }: Found) => input.slice(index + words.length)

export const isTakenBack = (found: Found) => TAKEN_BACK.test(after(found))

export const isDenied = (found: Found) =>
  isTakenBack(found) ||
  DENIED_AFTER.test(after(found)) ||
  DENIED_BEFORE.test(found.input.slice(Math.max(0, found.index - LETTERS_BEFORE), found.index))

/** The ending of a word in a wording. */
export const END = String.raw`\p{L}*`
/** Kinds of claims, each with its wordings. */
export const claimPatterns = (wordings: Record<string, string[]>) =>
  Object.entries(wordings).map(([kind, phrases]) => [kind, new RegExp(anyOf(...phrases), 'gu')] as const)

export function claimsIn(
  text: string,
  patterns: ReturnType<typeof claimPatterns>,
  valuesOf: (found: RegExpExecArray) => string[] = () => [''],
): Claim[] {
  const letters = plainLetters(text)
  return patterns.flatMap(([kind, pattern]) =>
    [...letters.matchAll(pattern)].flatMap((found) =>
      valuesOf(found).map((value) => ({ kind, values: [value], isDenied: isDenied(found), words: found[0] })),
    ),
  )
}
