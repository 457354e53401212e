import { turkeyDay, WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { readDays } from '#service/velko/read-times.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { FEAST_NAMES } from './feasts.ts'

const NAMES = WEEKDAYS.tr.map(plainLetters)
/** The longer names first: "pazartesi", "pazar". */
const DAY = NAMES.toSorted((one, other) => other.length - one.length).join('|')
/** "Salı-cumartesi", "salıdan pazara". */
const SPAN = new RegExp(`(${DAY})(?:'?d[ae]n ?| ?[-–] ?)(${DAY})`, 'g')

/** "Hafta sonu" and "salı-perşembe" with the names of all their days. */
const nameDays = (letters: string): string =>
  letters
    .replace(/her gun/g, 'pazartesi-pazar')
    .replace(/hafta ?ici/g, 'pazartesi-cuma')
    .replace(/hafta ?sonu/g, 'cumartesi-pazar')
    .replace(SPAN, (_, first: string, last: string) => {
      const [start, end] = [NAMES.indexOf(first), NAMES.indexOf(last)]
      return NAMES.filter((_name, day) => (day - start + 7) % 7 <= (end - start + 7) % 7).join(' ')
    })

const daysIn = (clause: string): string[] => clause.match(new RegExp(DAY, 'g')) ?? []

const CLOSED = /kapali|calismiyor|acik degil/
const OF_HOURS = new RegExp(`${CLOSED.source}|aci[gkl]|calis|\\d[.:]\\d\\d|\\d ?[-–] ?\\d`)

const hoursIn = (text: string): string[] =>
  nameDays(plainLetters(text))
    .replace(/(?: gun\p{L}*)? (?:haric|disinda)(?!\p{L})/gu, ' kapali,')
    .split(/[;!?\n]|[.,](?!\d)| ama /)
    .filter((clause) => OF_HOURS.test(clause) && !FEAST_NAMES.some((feast) => feast.test(clause)))

/** "Pazar kapalıyız" says more of a Sunday than "her gün açığız", and that more than "9–18 açığız". */
function hoursOn(day: string, hours: string[]): string[] {
  const naming = hours.filter((clause) => daysIn(clause).includes(day))
  return naming.length > 0
    ? naming.sort((one, other) => daysIn(one).length - daysIn(other).length)
    : hours.filter((clause) => daysIn(clause).length === 0)
}

/** Whether a reply says of each day that it or the question is about what the shop does: closed, or open until then. */
export function keepsHours(reply: string, question: string, told: string): boolean {
  const today = turkeyDay(Date.now())
  const asked = readDays(plainLetters(question), today)
  const [said, known] = [hoursIn(reply), hoursIn(told)]
  const days = (asked.length > 0 ? asked : [today]).map((day) => NAMES[weekdayOf(day)]!)
  return [...days, ...said.flatMap(daysIn)].every((day) => {
    const [[ofReply], ofShop] = [hoursOn(day, said), hoursOn(day, known)]
    if (!ofReply) return true
    const times = ofReply.match(/\d[\d.:]*/g)?.join(' , ') ?? ''
    const isAlike = ofShop[0] !== undefined && CLOSED.test(ofReply) === CLOSED.test(ofShop[0])
    return isAlike && inventionIn(times, ofShop.join('\n')) === undefined
  })
}

/** What may be said of a day once `keepsHours` has looked at it. */
export const ANY_DAY = `${WEEKDAYS.tr.join(', ')}, pazar günü, yarın, açığız, kapalıyız`
