import { addDays, WEEKDAYS } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { DAY, dayOf, ENGLISH_DATE } from '#service/velko/read-times.ts'

/** "31.12" may be an hour or a measure, unless the words around it tell. */
const FIGURES = String.raw`(?<![\p{L}\d.,/])(?<date>[0-3]?\d)[./](?<month>0[1-9]|1[0-2])(?:[./](?<year>20\d\d))?(?![./]?\d)`
const UNTIL = String.raw`(?<after>(?: y?[ae])?(?: aksam\p{L}*)? (?:kadar|ka?dr(?!\p{L})))`
const ENDS = String.raw`(?<after>(?: aksam\p{L}*)? (?:bitiyor|sona eriyor|son gun)(?!\p{L}))`
/**
 * "14 Şubat'a kadar", "bayrama kadar", "cuma akşamına kadar", "6 Aralık'ta bitiyor" and "son gün 6 Aralık". "Bugüne kadar"
 * looks back, and "salıdan pazara kadar" or "cumaya kadar verilen siparişler" is so each week.
 */
export const LAST_DAY = new RegExp(
  [
    String.raw`(?:(?=\d)${DAY.source}|(?<!\p{L})(?<feast>bayrama))(?=${UNTIL}(?![^.!?\n]* siparisler(?:iniz)?(?!\p{L}))|${ENDS})`,
    String.raw`(?<!(?:[dt][ae]n|her) )(?!\d|dun|bugune)${DAY.source}(?=${UNTIL}(?! (?:aci|hizmet)|[^.!?\n]* siparis)|${ENDS})`,
    String.raw`(?<=(?<!\p{L})(?<before>son (?:(?:siparis|basvuru|kayit) )?(?:gun|tarih)[iu]?:? ))(?:${DAY.source}|${FIGURES})`,
    String.raw`${FIGURES}(?=(?<after> son gun)(?!\p{L}))`,
  ].join('|'),
  'gu',
)

const OFFER = String.raw`(?:%|(?<!\p{L})(?:off|free|sale|offer|price|valid)(?!\p{L}))`
/**
 * "The sale ends on Sunday, 14 February", "last day: 14/02" and "15% off until 14 February". "Until" alone may tell what
 * was, and "by" who made something.
 */
const ENGLISH_LAST_DAY = new RegExp(
  [
    String.raw`(?<!\p{L})(?:ends|order by|last day(?: (?:to|for) orders?)?|(?<=${OFFER}[^,;:]{0,40} )(?:until|till))(?: on)?:? `,
    String.raw`(?:(?:${WEEKDAYS.en.join('|').toLowerCase()}),? )?(?:the )?(?:${ENGLISH_DATE.source}|(?=\d+/)${FIGURES})`,
  ].join(''),
  'gu',
)
/** "We had 15% off until 14 February", "missed our sale?" */
const MAY_LOOK_BACK = /(?<!\p{L})(?:was|were|had|ran|gave|sold|\p{L}{2,}ed)(?!\p{L})|\?/u

/** Also as it is typed on a phone: "31 aralik son gun", "31 aralığa kdr". */
const MAY_NAME_ONE =
  /kadar|ka?dr|son (?:\S+ )?(?:g[üu]n|tarih)|bitiyor|sona eriyor|until|till|ends|order by|last day/i

/** "16 Nisan" names no year. In a text that is used again after three months it is this long ago, and not in nine months. */
const DAYS_BACK = 100
/** Later "31 Aralık" means the end of the new year. */
const DAYS_BACK_TO_NEW_YEAR = 14

function isPast(found: RegExpExecArray, readOn: string, today: string): boolean {
  const { date = '31', month, feast } = found.groups!
  // Whoever says "bayrama kadar" on the day after a feast means the next.
  if (feast) return upcomingSpecialDays(readOn, 371).find(({ key }) => key.endsWith('-arife'))!.date < today
  const isYearEnd = /^31 (?:ara|dec|12)/.test(`${date} ${month}`)
  const from = month ? addDays(readOn, -(isYearEnd ? DAYS_BACK_TO_NEW_YEAR : DAYS_BACK)) : readOn
  const day = dayOf(found, from)
  return day !== undefined && day < today
}

/** "Sattık", "kapalıydık" and "15 Şubat'tı", but no "indirim kodu", "500 TL üstü" or "yastık". */
const PAST = String.raw`(?<![\p{L}'])(?!(?:ustu|cifti|kodu|modu|adedi|tadi|simdi|kendi|yedi|(?:p?las|yas|fin|san)[dt]ik)(?!\p{L}))[\p{L}']*(?:(?<=^'|[cfhkpst])t|(?<![cfhkpst])d)[iu](?:k|m|n[iu]z|l[ae]r)?`
/** As the verb of the day's own clause, or as in "14 Şubat'a kadar topladığımız bağışlar". */
const TELLS_WHAT_WAS = new RegExp(
  String.raw`^,?(?:[\p{L}\p{N}\s'%₺/-]|(?<=\d)[.,:](?=\d))*?(?:${PAST}(?= (?:ama|fakat|ancak|ve|ki|cunku)(?!\p{L})|\s*(?:[^\p{L}\p{N}\s]|$))|[dt][iu]g[iu]m[iu]z(?!\p{L}))`,
  'u',
)
/** What was done then holds until the day: "15 Şubat'a kadar uzattık", "90 TL'ye düştü". */
const STILL_HOLDS =
  /(?:^|[^\p{L}])(?:uzat|ertele|sabitle|dondur|dus|ind(?!irim)|basla|(?:indirim\p{L}*|ucretsiz|bedava|tl'?ye) (?:yap|gir|al|cek|ol))\p{L}*$/u

function looksBack(after: string): boolean {
  const [was = ''] = TELLS_WHAT_WAS.exec(after) ?? []
  return was !== '' && !STILL_HOLDS.test(was)
}

/**
 * The words of a text that customers read on one day with which it promises something until a day that has passed by
 * another: "14 Şubat’a kadar". Of "14 Şubat’a kadar demiştik, 21 Şubat’a kadar uzattık" the later one counts.
 */
export function endedIn(text: string, readOn: string, today = readOn): string[] {
  if (!MAY_NAME_ONE.test(text)) return []
  return text.split(/(?<=[!?\n]|\.(?!\d))/).flatMap((sentence) => {
    const letters = plainLetters(sentence)
    const english = MAY_LOOK_BACK.test(letters) ? [] : letters.matchAll(ENGLISH_LAST_DAY)
    // "Bugün akşama kadar" is so on each day on which it is read.
    const days = [...letters.matchAll(LAST_DAY), ...english].filter(({ groups }) => !groups!.near)
    if (!days.every((found) => isPast(found, readOn, today))) return []
    return days.flatMap(({ index, 0: day, groups }) => {
      const { before = '', after = '' } = groups!
      const end = index + day.length + after.length
      return looksBack(letters.slice(end)) ? [] : sentence.slice(index - before.length, end)
    })
  })
}

/** Notes with their dates written out, for a post of this day: without the pieces whose dates have all passed. */
export function withoutPast(notes: string, day: string): string {
  const isOver = (piece: string) => {
    const dated = [...plainLetters(piece).matchAll(DAY)].filter(({ groups }) => groups!.month)
    return dated.length > 0 && dated.every((found) => isPast(found, day, day))
  }
  const pieces = notes.split(/(?<=[.,;!?\n])(?!\d)/)
  return pieces.filter((piece) => !isOver(piece)).join('')
}
