import { turkeyDay, WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import { readDays } from '#service/velko/read-times.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { FEAST_NAMES } from './feasts.ts'

// Days are numbered by their place in the week.

const NAMES = WEEKDAYS.tr.map((name, day) => `(${plainLetters(name)}|${plainLetters(WEEKDAYS.en[day]!)})`)
/** "Pazar" also begins "pazartesi", and "cuma" "cumartesi". */
const DAY = new RegExp(`(?<!\\p{L})(?:${NAMES.join('|')})(?!r?tesi)`, 'gu')
/** "Salı-cumartesi", "salıdan pazara". */
const UP_TO = /^(?:'?d[ae]n ?| ?[-–] ?| to | through )$/
const GROUPS: [name: RegExp, days: number[]][] = [
  [anyOf('her gün|every ?day|(?:7|seven) days'), [0, 1, 2, 3, 4, 5, 6]],
  [anyOf('hafta ?içi|weekdays'), [0, 1, 2, 3, 4]],
  [anyOf('hafta ?sonu|weekends?'), [5, 6]],
]
const CLOSED = /kapali|closed|calismiyor|acik degil/
const OF_HOURS = new RegExp(`${CLOSED.source}|aci[gkl]|calis|open|\\d[.:]\\d\\d|\\d ?[-–] ?\\d`)

function daysIn(clause: string): number[] {
  const named = [...clause.matchAll(DAY)].map((found) => ({
    day: found.slice(1).findIndex(Boolean),
    start: found.index,
    end: found.index + found[0].length,
  }))
  const days = named.flatMap(({ day, start }, place) => {
    const first = named[place - 1]
    const isRange = first && UP_TO.test(clause.slice(first.end, start))
    const count = isRange ? (day - first.day + 7) % 7 : 1
    return Array.from({ length: count }, (_, back) => (day - back + 7) % 7)
  })
  return [...days, ...GROUPS.flatMap(([name, all]) => (name.test(clause) ? all : []))]
}

interface Hours {
  clause: string
  /** None where it speaks of all days, or of all others. */
  days: number[]
  isClosed: boolean
}

const hoursIn = (text: string): Hours[] =>
  plainLetters(text)
    .replace(/(?: gun\p{L}*)? (?:haric|disinda)(?!\p{L})/gu, ' kapali,')
    .replace(/ except(?: on)? /g, ', closed ')
    .split(/[;!?\n]|[.,](?!\d)| (?:ama|but) /)
    .filter((clause) => OF_HOURS.test(clause) && !FEAST_NAMES.some((feast) => feast.test(clause)))
    .map((clause) => ({ clause, days: daysIn(clause), isClosed: CLOSED.test(clause) }))

/** "Pazar kapalıyız" says more of a Sunday than "her gün açığız", and that more than "9–18 açığız". */
function hoursOn(day: number, hours: Hours[]): Hours[] {
  const naming = hours.filter(({ days }) => days.includes(day)).sort((a, b) => a.days.length - b.days.length)
  return naming.length > 0 ? naming : hours.filter(({ days }) => days.length === 0).slice(0, 1)
}

/** Whether a reply says of each day that it or the question is about what the shop does: closed, or open until then. */
export function keepsHours(reply: string, question: string, told: string): boolean {
  const today = turkeyDay(Date.now())
  const asked = readDays(plainLetters(question), today)
  const [said, known] = [hoursIn(reply), hoursIn(told)]
  const days = [...(asked.length > 0 ? asked : [today]).map(weekdayOf), ...said.flatMap((each) => each.days)]
  return days.every((day) => {
    const [[ofReply], ofShop] = [hoursOn(day, said), hoursOn(day, known)]
    if (!ofReply) return true
    if (ofReply.isClosed !== ofShop[0]?.isClosed) return false
    const isForAll = ofShop[0].days.length % 7 === 0
    const times = ofReply.clause.match(/\d[\d.:]*/g)?.join(' , ') ?? ''
    return isForAll || inventionIn(times, ofShop.map(({ clause }) => clause).join('\n')) === undefined
  })
}

/** What may be said of a day once `keepsHours` has looked at it. */
export const ANY_DAY = [
  ...WEEKDAYS.tr,
  ...WEEKDAYS.en,
  'pazar günü, yarın, tomorrow, açığız, kapalıyız, we are open',
].join(', ')
