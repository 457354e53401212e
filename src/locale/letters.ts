import type { Locale } from '#core/config/locale.ts'

/** The `lang` of a text that may stand on a page of the other language. Without such a letter it does not tell. */
export function langOf(text: string | undefined): 'tr' | undefined {
  return /[ığşçöüİĞŞÇÖÜ]/.test(text ?? '') ? 'tr' : undefined
}

/** People type Turkish on the English page too, and its dotted and dotless i must survive. */
const lettersOf = (text: string, locale: Locale): Locale => langOf(text) ?? locale

export function lowerCase(text: string, locale: Locale): string {
  return text.toLocaleLowerCase(lettersOf(text, locale))
}

/** Leaves alone what is spelled on purpose: "iPhone", also typed "iphone", an address, a handle. */
export function capitalise(text: string, locale: Locale): string {
  if (/^(?:i(?:phone|pad)|\S*(?:\p{Lu}|[@/]|\.\p{L}))/u.test(text)) return text
  return text.charAt(0).toLocaleUpperCase(locale) + text.slice(1)
}

/** "denizli merkez" as it is printed on pictures and pages. */
export const asPlaceName = (typed: string) =>
  typed.replace(/\p{L}+(?:['’]\p{L}+)*/gu, (word) => (word === 've' ? word : capitalise(word, 'tr')))

/** Ends with a full stop, unless there is a mark, an emoji or an address at the end. */
export function asSentence(text: string, locale: Locale): string {
  const isOpen = /[\p{L}\p{N})%₺]$/u.test(text) && !/(?:(?:https?:|www\.|@)\S*|[:;]-?\)+)$/.test(text)
  return capitalise(text, locale) + (isOpen ? '.' : '')
}

const PLAIN_LETTERS: Record<string, string> = { ı: 'i', ğ: 'g', ş: 's', ç: 'c', ö: 'o', ü: 'u' }

/** The six small letters that Turkish has and an address has not. */
export function foldTurkish(text: string): string {
  return text.replace(/[ığşçöü]/g, (letter) => PLAIN_LETTERS[letter] ?? letter)
}

const withoutMarks = (text: string) => foldTurkish(text).replaceAll('â', 'a').replaceAll('’', "'")

/** The same letters however they were typed, "FİYATI" or "fiyati", each in the place that it had. */
export function plainLetters(text: string): string {
  return withoutMarks(text.replaceAll('İ', 'i').toLowerCase())
}

/** What many type, and what it is short for. "Porsiyon" and "kardiyo" only end as "yapıyon" does. */
const SHORT: [RegExp, string][] = [
  [/\bmrb\b/g, 'merhaba'],
  [/\bslm\b/g, 'selam'],
  [/\btsk/g, 'tesekkur'],
  [/\b(ne|kaca) ?ka?da?r/g, '$1 kadar'],
  [/s(?:n([iu])|([iu])n)z\b/g, 's$1$2n$1$2z'],
  [/\bkac (?:lira|tl)\b/g, 'kac para'],
  [/(?<=\w[iu])(?<!kardi|[^aeiou]si)(?:yo|o(?= ?m))(?=(?:[mz]|n(?:uz)?|sun(?:uz)?|lar|[dm]u\w*)*\b)/g, 'yor'],
  [/yor(?=[mz]\b)/g, 'yoru'],
  [/yorn/g, 'yorsun'],
  [/yor(sun(?:uz)?) ?mu\b/g, 'yor mu$1'],
  [/(?<=var|yor|\w\w[eiu]r)(?=m[iu]\b)|(?<=\w\w)(?=m[iu](?:y[iu][mz]|s[iu]n(?:[iu]z)?)\b)/g, ' '],
]
/** As `plainLetters`, written out: "geçiyo mu", "yapıyonuz" and "varmı" are "geciyor mu", "yapiyorsunuz" and "var mi". */
export const tidyLetters = (typed: string): string =>
  SHORT.reduce((letters, [short, full]) => letters.replace(short, full), plainLetters(typed))

/** Finds any of these patterns, as whole words, in a text of `plainLetters`. */
export function anyOf(...phrases: string[]): RegExp {
  return new RegExp(`(?<!\\p{L})(?:${withoutMarks(phrases.join('|'))})(?!\\p{L})`, 'u')
}

/** As `anyOf`, each of them. */
export const allOf = (...patterns: (string | RegExp)[]) =>
  new RegExp(anyOf(...patterns.map((each) => (typeof each === 'string' ? each : each.source))).source, 'gu')

const SOFTENED = ['[kg]', '[td]', '[pb]']

/**
 * A pattern for a Turkish word before an ending, which softens its last letter: "ekmek", "ekmeğin". A name may have the
 * soft one itself, "tam buğday ekmeği", but a short word such as "yağ" has no other.
 */
export const beforeEnding = (word: string) =>
  word.replace(/[ktp]$|(?<=\p{L}{3})[gdb]$/u, (last) => SOFTENED.find((pair) => pair.includes(last))!)

/** A plain cut may go through the middle of an emoji. */
export function cutText(text: string, length: number): string {
  return text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')
}

/** Shows that something is missing. */
export function shortened(text: string, length: number): string {
  const letters = Array.from(text)
  return letters.length > length ? `${letters.slice(0, length - 1).join('')}…` : text
}

/** What a text is known by in a list. A first line such as "Bugün vitrinde:" says nothing without the next. */
export function firstLine(text: string): string {
  const [first = '', next = ''] = text
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
  return first.endsWith(':') ? `${first} ${next}`.trim() : first
}
