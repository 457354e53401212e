/*
 * Reads the checkable figures of a text into claims, so that those of a written text can be
 * compared with those that were told. `figuresIn` first takes list marks, addresses and user names
 * out of the text as it was typed, then turns number words into digits and hands the rest to
 * `READERS`. Each reader records what it finds and leaves a blank in its place for the next. The
 * narrow patterns therefore have to run before the wide ones, and the bare number comes last.
 */
import { MONTHS } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { LIRA } from '#locale/units.ts'
import { NUMBER_WORD, replacePlain, valueOf, withFiguresInDigits } from '#service/words/number-words.ts'
import { type Claim, isTakenBack } from './claim.ts'

/**
 * Starts neither after a letter nor inside a longer number: "1.250,50" is read whole, and never
 * again from "250". A separator counts only with a digit behind it, so the full stop after "85."
 * stays out.
 */
const NUMBER = String.raw`(?<![\p{L}\d]|\d[.,:])\d+(?:[.,]\d+)*`
const MONTH_NAMES = [MONTHS.tr, MONTHS.en].map((names) => plainLetters(names).split(' '))
/** "10 ocak" and "10 ocağa". */
export const MONTH = `(?<month>${MONTH_NAMES.flat().join('|').replaceAll('k|', '[kg]|')})`

/** Units that mean the same. The first names the claim. */
const UNITS = [
  'gr|gram',
  'kg|kilo',
  'lt|litre|liter',
  'ml|mililitre',
  'cm|santim',
  "adet|tane|parca|'?l[iu]|piece|pcs",
  'gun|day',
  'hafta|week',
  'ay(?!r)|month',
  'yil|sene|year',
  'saat|hour',
  'dakika|dk|minute',
  'kisi|people|person',
  'yas|age',
  'renk|colou?r',
  'beden',
  'tepsi|tray',
  'kutu|box',
  'paket|pack',
  'dilim|slice',
  'porsiyon|portion',
]

/** A web address, with or without "https://". "Geldi.Hemen" is a full stop without its blank. */
const LINK =
  /(?<![\w.+-])[\w.+-]+@[\w-]+\.[\w.-]*\w|(?:https?:\/\/|www\.)\S+|(?<![\p{L}\d.@-])(?:[\p{L}\d-]+\.)+(?:\p{Ll}{2,}|\p{Lu}{2,})(?![\p{L}\d])(?:[:/?][^\s'’"”)]*)?/gu
const NAME = /(?<![\p{L}\d])@[\p{L}\d_.]*[\p{L}\d_]/gu
/** "7’den 70’e" is everybody. */
const EVERYBODY = /(?<!\d)7['’]?den 70['’]?e(?!\p{L})/gu
/**
 * "1. Karıştırın" and a keycap digit give an order and no amount. A blank has to follow the mark,
 * so "75.00" at the start of a line stays a number.
 */
const LIST_MARK = /^[^\S\n]*\d{1,2}[.)](?=\s)|\d\uFE0F?\u20E3/gmu

// The patterns below are for a text of `plainLetters`.

export const DATE = new RegExp(
  [
    String.raw`(?<!\d)(?<day>\d{1,2})(?:st|nd|rd|th)?(?: of)? ${MONTH}`,
    String.raw`(?<!\p{L})${MONTH} (?<day>\d{1,2})(?!\d)`,
    String.raw`(?<!\d)(?<day>\d{1,2})[./](?<number>\d{1,2})[./](?:20)?\d\d(?!\d)`,
  ].join('|'),
  'gu',
)
/**
 * Either an international number after a plus, or ten digits with an optional 0 or 90. The reader
 * keeps the last ten digits, so "0532 123 45 67" and "+90 532 123 45 67" both become 5321234567.
 */
export const PHONE =
  /\+\d[\d ().-]{7,}\d|(?<!\d)(?:(?:90|0)[ -]?)?\(?[2-58]\d\d\)?[ .-]?\d{3}[ .-]?\d\d[ .-]?\d\d(?!\d)/gu
/**
 * The group `value` may be named twice because the two stand in different alternatives; whichever
 * matched fills it.
 */
const MONEY = new RegExp(
  String.raw`[₺$€£] ?(?<value>${NUMBER})|(?<value>${NUMBER}) ?(?:${LIRA}|[$€£]|eur|usd|dolar|kurus)`,
  'gu',
)
/**
 * A percent sign with a digit behind it belongs to that digit: "900 %20" holds 20 percent, and 900
 * is left for a later reader.
 */
const PERCENT = new RegExp(
  String.raw`% ?(?<value>${NUMBER})|(?<value>${NUMBER}) ?(?:%(?! ?\d)|percent)`,
  'gu',
)
const TIME = new RegExp(
  [
    String.raw`(?<![\d.,])(?<hour>[01]?\d|2[0-4])[.:](?<minute>[0-5]\d)(?!\d|[.,]\d)`,
    // "5'te", "17'ye kadar"
    String.raw`(?<![\d.,])(?<hour>[01]?\d|2[0-4])[' ]?(?:[dt][ae]n?(?!\p{L})|y?[ae] kadar)`,
    String.raw`(?<=saat )(?<hour>\d{1,2})(?![\d.,:])`,
    String.raw`(?<!\d)(?<hour>\d{1,2}) ?(?:am|pm)(?!\p{L})`,
  ].join('|'),
  'gu',
)
/**
 * Each unit has a capturing group of its own, and the place of the filled one is its index in
 * `UNITS`: "100 gram" fills the first and becomes `gr`. A capturing group inside a unit or in
 * `NUMBER` would shift the places behind it.
 */
const COUNT = new RegExp(
  String.raw`(${NUMBER}) ?(?:${UNITS.map((unit) => `(${unit})`).join('|')})(?!\d)`,
  'gu',
)

/** "On parça" is "10 parça". */
const SAID_COUNT = new RegExp(
  String.raw`(?<!\p{L})(?!bir )(?<count>(?:${NUMBER_WORD})(?: (?:${NUMBER_WORD}))*)(?= (?:parca|renk(?!li)|beden))`,
  'gu',
)

/**
 * What cannot be read as a number stays as its own text, so the claim still has a value to
 * compare.
 */
const read = (value = '') => readNumber(value) ?? value

/**
 * Day and month without the year: "14.02.2027" and "14 şubat" both become "14/2". The list of the
 * other language answers -1 for a month name, so the larger index is the right one.
 */
function readDate({ day, month, number }: Record<string, string | undefined>): string {
  const name = month?.replace(/g$/, 'k')
  const ofYear = number ? Number(number) : Math.max(...MONTH_NAMES.map((names) => names.indexOf(name!))) + 1
  return `${Number(day)}/${ofYear}`
}

/** "Saat 5" may be in the afternoon. */
function readTime({ hour, minute = '0' }: Record<string, string | undefined>): number[] {
  // "17:30" becomes 17.5 and 5.5. With both values, a told "5’e kadar" (5 and 17) proves a written
  // "17.00".
  const hours = Number(hour) + Number(minute) / 60
  return [hours, (hours + 12) % 24]
}

/** In this order, for what one has read leaves the text, so that no digit counts twice. */
const READERS: [pattern: RegExp, read: (found: RegExpExecArray) => [kind: string, ...Claim['values']]][] = [
  [DATE, ({ groups }) => ['date', readDate(groups!)]],
  [PHONE, ([number]) => ['phone', number.replace(/\D/g, '').slice(-10)]],
  [MONEY, ({ groups }) => ['money', read(groups!.value)]],
  [PERCENT, ({ groups }) => ['percent', read(groups!.value)]],
  [TIME, ({ groups }) => ['time', ...readTime(groups!)]],
  [COUNT, ([, value, ...units]) => [UNITS[units.findIndex(Boolean)]!.split('|')[0]!, read(value)]],
  [new RegExp(NUMBER, 'gu'), ([number]) => ['number', read(number)]],
]

/** Every amount, time, date, count, phone number, address and user name of a text. */
export function figuresIn(text: string): Claim[] {
  // Filled in the order of reading, not of the text: links and names come before all figures.
  const claims: Claim[] = []
  function keep(kind: string, values: Claim['values'], words: string, isDenied = false) {
    claims.push({ kind, values, isDenied, words })
    return ' '
  }

  const rest = text
    .replace(LIST_MARK, ' ')
    .replace(EVERYBODY, ' ')
    .replace(LINK, (link) => {
      // The lookbehind tries a run of closing marks from its first one alone, which keeps a long
      // run inside an address cheap.
      const address = link
        .toLowerCase()
        .replace(/^(?:https?:\/\/)?(?:www\.)?|(?<![.,;:!?)/])[.,;:!?)/]+$/g, '')
      // The bare host as a second value lets a told "lavanta.example/sabun" prove
      // "lavanta.example". The other way round, the page stays unproved.
      return keep('link', [address, address.split('/')[0]!], link)
    })
    .replace(NAME, (name) => keep('name', [name.toLowerCase()], name))
  READERS.reduce(
    (unread, [pattern, readFound]) =>
      replacePlain(unread, pattern, (found) => {
        const [kind, ...values] = readFound(found)
        // "650 TL ama yazma" is kept as a denied claim, which cannot prove a plain "650 TL".
        return keep(kind, values, found[0], isTakenBack(found))
      }),
    replacePlain(withFiguresInDigits(rest), SAID_COUNT, ({ groups }) => String(valueOf(groups!.count!))),
  )
  return claims
}
