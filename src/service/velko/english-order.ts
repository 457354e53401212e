import type { Locale } from '#core/config/locale.ts'
import { MONTHS, WEEKDAYS } from '#locale/dates.ts'

const MONTH = `(?:${MONTHS.en.replace(/(?<=\b\w{3})\w+/g, '(?:$&)?').replaceAll(' ', '|')})`
const WORDS: [english: string, turkish: string][] = [
  ["(?:do not|don['’]?t) (?:share|post|publish|announce)", 'paylaşma'],
  ['(?:no|without an?) ads?', 'reklam yok'],
  ['(?:off|discount)(?: on| for| to)?', 'indirim,'],
  ['(?:share|post|publish|announce)(?: it)?', 'paylaş,'],
  ['ads?|advert', 'reklam,'],
  ['(?:note|reminder)(?: (?:to|in|on|for) (?:the|my) calendar)?', 'takvime not,'],
  ['in (\\d+) days?', '$1 gün sonra'],
  ['tomorrow', 'yarın'],
  ['today', 'bugün'],
  ['(?:at )?(\\d{1,2}(?:[:.]\\d\\d)?) ?pm', 'akşam saat $1'],
  ['(?:at )?(\\d{1,2}(?:[:.]\\d\\d)?) ?am', 'sabah saat $1'],
  ['at (?=\\d)', 'saat '],
  ...WEEKDAYS.en.map((day, place): [string, string] => [`(?:on )?${day}`, WEEKDAYS.tr[place]!]),
  [`until (${WEEKDAYS.tr.join('|')})`, '$1 kadar'],
  // Not read: the time stays open.
  [`(?:on )?(?:\\d+\\S* (?:of )?${MONTH}|${MONTH} \\d+\\S*)|until \\S+|on \\d\\S*`, 'ay sonunda'],
  ['(?:in \\S+|this|next|at the end of the) (?:hour|day|week(?:end)?|month)s?|tonight', 'ay sonunda'],
  ['next', 'gelecek'],
  ['only', 'sadece'],
  // "Lower the kilim to 4500 TL", but not "cut flowers" behind another verb.
  ['^(?:lower|reduce|cut|drop|sell|set)(?= the)', ','],
  ['take|give|put|add|make|create|run|please|and|the|an?|my|our|it|to|on|for|now', ','],
]
const ORDERS = /(?<!\p{L})(?:share|post|publish|announce|off|discount|ads?|note|reminder)(?!\p{L})/iu
const TURKISH = /payla[sş]|indirim|(?<!\p{L})(?:yap|koy|d[uü][sş])(?!\p{L})/iu

/** An English order with its commands and times in Turkish, as Velko reads them. A Turkish one ends with its verb. */
export const inTurkish = (order: string, locale: Locale): string =>
  (locale === 'en' || /^(?:share|post) /i.test(order)) && ORDERS.test(order) && !TURKISH.test(order)
    ? WORDS.reduce(
        (left, [english, turkish]) =>
          left.replace(new RegExp(`(?<!\\p{L})(?:${english})(?!\\p{L})`, 'giu'), turkish),
        order,
      )
    : order
