import { addDays, firstOfMonth, MONTHS, WEEKDAYS } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { FIXED_SPECIAL_DAYS } from '#planning/special-days/built-in-days.ts'
import { DAY, dayOf, ENGLISH_DATE, MONTH_STARTS } from '#service/velko/read-times.ts'
import { replacePlain } from '#service/words/number-words.ts'

// The patterns are for a text of `plainLetters`.

const MONTH_NAMES = plainLetters(MONTHS.tr).split(' ')
const WEEKDAY_NAMES = WEEKDAYS.tr.map(plainLetters)

/** "19.02 Cuma" and "19/02/27 Cuma", as posters have it. */
const ON_POSTERS = new RegExp(
  String.raw`(?<![\d.,/])(?<date>[0-3]?\d)[./](?<month>0?[1-9]|1[0-2])(?:[./]\d\d)? (?:${WEEKDAY_NAMES.join('|')})(?!\p{L})`,
  'gu',
)

/** Of "12–14 Şubat" the last day counts. Dashes take the place of what stands before it. */
const SPAN_START = new RegExp(
  String.raw`(?<!\d ?[-–] ?)(?:\d{1,2} ?[-–] ?)+(?=\d{1,2} (?:${MONTH_STARTS.join('|')}))`,
  'gu',
)

/** "Ayı", "ayında", "aylarında", but no "ayar". */
const AY = String.raw`ay(?:[iu]|lar)\p{L}*`

/**
 * The others may be a stove, a sowing, a gap or a person: "taş ocakta", "Eylül Hanım". So they are months only with a word
 * that says so.
 */
const MONTH = new RegExp(
  [
    String.raw`(?<![\p{L}\d'.]|(?<!\d)\d{1,2} |(?:her|gecen) (?:yil )?)(?:`,
    String.raw`(?:subat|mart|haziran|temmuz|agustos)(?:'\p{L}+|[dt][ae](?:ki)?)?(?: ${AY})?(?! (?:kedi|boce|hanim|bey))`,
    String.raw`|(?:nisan|mayis|eylul|kasim)[dt][ae]`,
    String.raw`|(?:ocak|nisan|mayis|eylul|ekim|kasim|aralik)(?:'[dt][ae]|'?[ae] ozel| (?:${AY}|(?:boyunca|son|kampanya|indirim|firsat|program|takvim|fiyat|bit)\p{L}*))`,
    String.raw`)(?!\p{L})`,
  ].join(''),
  'gu',
)

/** "2 Mart’tan beri" only begins then. */
const BEGINS = /^ (?:beri|itibaren|bu yana|baslayarak)/
/** "19 Mayıs Caddesi" and "29 Ekim ve 15 Temmuz mahalleleri", but not "19 Mayıs’ta caddedeyiz". */
const PLACE = new RegExp(
  [
    `^(?:(?:\\d+ )?(?:${MONTH_NAMES.join('|')})(?:,| ve)? )+(?:`,
    '(?:cd|sk|mh|blv|avm)(?![a-z])|cad|sok|mah(?!alle )|bulv|(?:demokrasi )?meydani|carsisi|parki|koprusu|duragi|stad[iy]|hastanesi|universitesi|(?:anadolu )?lisesi|(?:ilk|orta)?okulu|pasaji|apt|apartman|sitesi|is ?(?:han|merkezi)|metro|(?:kapali )?spor salonu|sehit|street|avenue)',
  ].join(''),
)

function isDate(letters: string, { index, 0: words }: RegExpExecArray, publishedOn: string): boolean {
  const after = letters.slice(index + words.length)
  const [, year = publishedOn] = /^ ((?:19|20)\d\d)(?!\d| ?tl)/.exec(after) ?? []
  const isLongAgo = year.slice(0, 4) < publishedOn.slice(0, 4)
  const isPlace = PLACE.test(letters.slice(index))
  const goesOn = /(?:her|every|since|from) $/.test(letters.slice(0, index)) || BEGINS.test(after)
  return !isLongAgo && !isPlace && !goesOn
}

interface NamedDate {
  /** The last day of what is named. */
  day: string
  start: number
  end: number
  /** The special day that comes each year on this date. */
  occasion?: string
}

/** "16 Nisan" names no year. What had been by the time of the post is this long ago, and not in nine months. */
const DAYS_BACK = 90
/** So far ahead a post speaks of a month. */
const MONTHS_AHEAD = 3

function datesIn(letters: string, publishedOn: string): NamedDate[] {
  const named = [DAY, ON_POSTERS, ENGLISH_DATE].flatMap((dates) => [...letters.matchAll(dates)])
  let before = publishedOn
  const days = named.flatMap((found): NamedDate[] => {
    const { index, 0: words, groups } = found
    const { date, later, month, year } = groups!
    const span = /–*$/.exec(letters.slice(0, index))![0]
    if (!(date ?? later) || !isDate(letters, found, publishedOn)) return []
    const from = month ? addDays(publishedOn, -DAYS_BACK) : publishedOn
    const day = dayOf(found, from, before)
    if (!day) return []
    before = day
    // With its weekday it is the date of one year, and so is a span.
    const isOfYear = year || span || WEEKDAY_NAMES.some((name) => words.includes(name))
    const special = FIXED_SPECIAL_DAYS.find(
      ([monthOf, dayOf]) => Number(day.slice(5, 7)) === monthOf && Number(day.slice(8)) === dayOf,
    )
    const [start, end] = [index - span.length, index + words.length]
    return [{ day, start, end, occasion: isOfYear ? undefined : special?.[2].tr }]
  })
  const months = [...letters.matchAll(MONTH)].flatMap((found): NamedDate[] => {
    const { index: start, 0: words } = found
    const end = start + words.length
    if (!isDate(letters, found, publishedOn) || days.some((one) => one.start < end && start < one.end))
      return []
    const place = MONTH_NAMES.findIndex((name) => words.startsWith(name))
    const ahead = (place + 1 - Number(publishedOn.slice(5, 7)) + 12) % 12
    return ahead > MONTHS_AHEAD
      ? []
      : [{ day: addDays(firstOfMonth(publishedOn, ahead + 1), -1), start, end }]
  })
  return [...days, ...months].filter(({ day }) => day >= publishedOn)
}

/**
 * What a text that was published on one day would say too late on another: its words for a date that has passed since,
 * and the special days on whose dates it speaks.
 */
export function passedDateIn(
  text: string,
  publishedOn: string,
  today: string,
): { words?: string; occasions: string[] } {
  const occasions: string[] = []
  for (const sentence of text.split(/(?<=[!?\n]|\.(?!\d))/)) {
    const letters = replacePlain(plainLetters(sentence), SPAN_START, (found) => '–'.repeat(found[0].length))
    const dates = datesIn(letters, publishedOn)
    occasions.push(...dates.flatMap(({ occasion }) => occasion ?? []))
    const [last] = dates.filter(({ occasion }) => !occasion).toSorted((a, b) => b.day.localeCompare(a.day))
    if (!last || last.day >= today) continue
    return { words: sentence.slice(last.start, last.end), occasions }
  }
  return { occasions }
}

const NEAR_DAY = new RegExp(
  [
    String.raw`(?<!\p{L})(?:bugun(?!e kadar|ler)(?:e ozel|\p{L}*)|yarin(?:[ai]n?|ki)?|dun(?:ku)?|haftaya|aksama kadar|son (?:\d|bir|iki|uc) gun`,
    String.raw`(?:bu|gelecek|onumuzdeki) (?:hafta(?: ?sonu)?|ay|sabah|aksam|gece|${WEEKDAY_NAMES.join('|')})(?:ki|n?in)?)(?!\p{L})`,
  ].join('|'),
  'u',
)

/** "Bu hafta sonu", "yarın" and "bugüne özel" may be meant each time that a post is repeated. Empty without one. */
export function nearDayIn(text: string): string {
  const found = NEAR_DAY.exec(plainLetters(text))
  return found ? text.slice(found.index, found.index + found[0].length) : ''
}
