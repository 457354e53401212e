import { formatDay, turkeyDay } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import type { SpecialDay } from '#planning/special-days/special-day.ts'
import { specialDaysOf } from '#service/planning/special-days.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { readDays } from '#service/velko/read-times.ts'

/** What people call a day beside its name and its date, in plain letters and without endings. */
const ALSO_CALLED: Record<string, string> = {
  yilbasi: 'yeni yil|new year',
  'yilbasi-gecesi': 'yilbasi gecesi|new years eve',
  sevgililer: 'sevgililer|valentine',
  kadinlar: 'kadinlar|womens day',
  '23nisan': 'cocuk bayrami|ulusal egemenlik|childrens day',
  '1mayis': 'isci bayrami|emekciler|labor day|may day',
  '19mayis': 'genclik bayrami|genclik ve spor|youth day',
  '15temmuz': 'demokrasi|democracy',
  '30agustos': 'zafer bayrami',
  '29ekim': 'cumhuriyet',
  '10kasim': 'ataturku anma|ataturk',
  ogretmenler: 'ogretmenler|teachers',
  anneler: 'anneler|mothers',
  babalar: 'babalar|fathers',
  okul: 'okullar|okul acilis|okula donus|back to school',
  'efsane-cuma': 'kara cuma|muhtesem cuma',
  ramazan: 'ramazan|ramadan|iftar|sahur',
  'ramazan-arife': 'arife',
  'ramazan-bayrami': 'seker bayrami|bayram|eid',
  'kurban-arife': 'arife',
  'kurban-bayrami': 'kurban|bayram|eid',
}

/** Words with a blank on either side, without apostrophes. */
const plain = (text: string) =>
  ` ${plainLetters(text)
    .replaceAll("'", '')
    .replace(/[^\p{L}\d]+/gu, ' ')
    .trim()} `

/** The length of the longest name that the text calls this day by; 0 for none. */
function lengthNamed(day: SpecialDay, text: string): number {
  const [dayFirst, english] = [formatDay(day.date, 'tr', 'long'), formatDay(day.date, 'en', 'long')]
  const names = [day.tr, day.en, dayFirst, english].map((name) => plain(name).trimEnd())
  const others = ALSO_CALLED[day.key]?.split('|').map((name) => ` ${name}`) ?? []
  const monthFirst = plain(english.split(' ').toReversed().join(' '))
  return Math.max(
    0,
    ...[...names, ...others, monthFirst].filter((name) => text.includes(name)).map(({ length }) => length),
  )
}

/** The special day that a text asks for, by any of its names, its date or "yarın". */
export function askedDay(workspaceId: WorkspaceId, asked: string): SpecialDay | undefined {
  const [text, today] = [plain(asked), turkeyDay(Date.now())]
  const days = specialDaysOf(workspaceId, today, 365)
  const lengths = days.map((day) => lengthNamed(day, text))
  const longest = Math.max(...lengths)
  return longest > 0
    ? days[lengths.indexOf(longest)]
    : days.find(({ date }) => readDays(text, today).includes(date))
}

/** Whether it may ask for another day, or an occasion that we don't know: "12 martta", "Hıdırellez için". */
export function asksForSomeDay(asked: string): boolean {
  const [text, today] = [plain(asked), turkeyDay(Date.now())]
  return (
    / (?:icin|gunu|gecesi|kandil|for|on|day)/.test(text) || readDays(text, today).some((day) => day !== today)
  )
}
