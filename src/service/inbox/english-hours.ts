/*
 * Turns English text about opening hours into the short Turkish form that replies are compared in.
 * Numbers and halves of the day become plain hours, a table then swaps words, and the days, hours
 * and states left are strung together in parts.
 */
import { SHORT_WEEKDAYS } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { LIRA } from '#locale/units.ts'
import { DAY_NAMES, WEEKDAY, withDaysNamed } from '#service/velko/read-times.ts'
import { ANSWER } from './said-by-shop.ts'

const DAY = `(?:${WEEKDAY})`
/**
 * The order counts: the range between two days is looked for with `DAY` on both sides, so the day
 * names have to be replaced before it.
 */
const WORDS: [english: string, turkish: string][] = [
  // A Turkish ten.
  ['on', ''],
  ['but', '.'],
  ...SHORT_WEEKDAYS.en.map((day, place): [string, string] => [
    String.raw`${day.toLowerCase()}(?:\w*day|r?s)?s?`,
    DAY_NAMES[place]!,
  ]),
  [`(?<=${DAY}) ?(?:to|through|until|till|[-–]) ?(?=${DAY})`, '-'],
  ['weekdays?', 'hafta ici'],
  ['weekends?(?! hours)', 'hafta sonu'],
  ['every ?day|daily|(?:7|seven) days', 'her gun'],
  ["(?<!happy )(?:holidays?|christmas|new year(?:'s)?(?: day| eve)?)", 'tatil'],
  ['(?<!happy )eid', 'bayram'],
  ['other days', 'diger gunler'],
  ['today', 'bugun'],
  ['tomorrow', 'yarin'],
  ['(?<!good |nice |lovely )(?:evening|night)|late', 'gece'],
  ['noon|midday', '12.00'],
  ['midnight|all day|around the clock', '24.00'],
  [String.raw`closed|(?<!% )off|shut|\p{L}*n(?:o|')t (?:be )?(?:open|work)(?! (?:until|before))`, 'kapali'],
  ['opens?|closes?|work', 'acik'],
]
const [YES, NO] = ['yes|yeah|sure|of course|certainly|absolutely', 'no(?=[,.!])']

const TOLD = new RegExp(
  String.raw`(?<day>${DAY}(?: ${DAY})*|tatil|bayram)|(?<hour>(?<![\d.,])\d\d?(?:\.\d\d)?(?![.,]?\d| ?${LIRA})|gece)|(?<end>[.!?;\n])|(?<state>${ANSWER.source})`,
  'gu',
)

// "No one" counts nothing.
const NUMBERS = 'two three four five six seven eight nine ten eleven twelve'.split(' ')
const NUMBER = new RegExp(String.raw`\b(?:${NUMBERS.join('|')})\b`, 'g')
const HALF_OF_DAY = /(?<!\d)(\d\d?)([:.]\d\d)? ?(?:([ap])\.?m\b|in the (morning|afternoon|evening))/g
/**
 * 12 am gives 0.00, 12 pm gives 12.00 and 5 pm gives 17.00.
 */
const inDayHours = (_: string, hour: string, minutes = '.00', half = '', named = '') =>
  `${(Number(hour) % 12) + (half === 'p' || /noon|evening/.test(named) ? 12 : 0)}${minutes}`

/**
 * What an English text tells of a shop's hours, as `isSaid` reads it: "We’re open 9 am to 5 pm on Friday and closed on
 * Sunday" gives "acik 9.00 17.00 cuma, kapali pazar". A part ends where a kind of word comes again after another.
 */
export function hoursIn(english: string, question = ''): string {
  // To "Are you closed?" a yes means closed, so the two meanings swap.
  const [yes, no] = /closed/i.test(question) ? ['kapali.', 'acik.'] : ['acik.', 'kapali.']
  // Number words go first: "nine pm" becomes "9 pm" and then "21.00".
  const turkish = [...WORDS, [YES, yes], [NO, no]].reduce(
    (text, [word, meaning]) => text.replace(new RegExp(`(?<!\\p{L})(?:${word})(?!\\p{L})`, 'gu'), meaning!),
    plainLetters(english)
      .replace(NUMBER, (word) => String(NUMBERS.indexOf(word) + 2))
      .replace(HALF_OF_DAY, inDayHours),
  )
  let told = ''
  let kinds: string[] = []
  for (const { 0: word, groups } of withDaysNamed(turkish).matchAll(TOLD)) {
    const [kind] = Object.entries(groups!).find(([, found]) => found)!
    // A state also opens a new part once two kinds, such as a day and an hour, have been told.
    const isNext = kinds.includes(kind) || (kind === 'state' && new Set(kinds).size > 1)
    // A run of one kind stays together, as 9.00 and 17.00 do.
    if (isNext && kind !== kinds.at(-1)) {
      told += ','
      kinds = []
    }
    told += ` ${word}`
    kinds = kind === 'end' ? [] : [...kinds, kind]
  }
  return told
}
