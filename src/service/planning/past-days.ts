import { addDays } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { DAY, dayOf, ENGLISH_DATE } from '#service/velko/read-times.ts'

/** Special days until which something is offered, by what people call them. Of a feast the eve is the last day. */
const OCCASIONS: Record<string, string[]> = {
  'yilbasi-gecesi': ['yilbasi', 'yeni yil', "new year's eve", 'new year'],
  'ramazan-arife': ['ramazan bayrami', 'seker bayrami', 'bayram', 'arife', 'eid'],
  'kurban-arife': ['kurban bayrami', 'bayram', 'arife', 'eid'],
  sevgililer: ['sevgililer gunu', "valentine's day"],
  kadinlar: ['kadinlar gunu', "women's day"],
  anneler: ['anneler gunu', "mother's day"],
  babalar: ['babalar gunu', "father's day"],
  ogretmenler: ['ogretmenler gunu', "teachers' day"],
}
const OCCASION = String.raw`(?<!\p{L})(?<occasion>${Object.values(OCCASIONS).flat().join('|')})`
/** "31.12" may be an hour or a measure, unless the words around it tell. */
const FIGURES = String.raw`(?<![\p{L}\d.,/])(?<date>[0-3]?\d)[./](?<month>0[1-9]|1[0-2])(?:[./](?<year>20\d\d))?(?![./]?\d)`
const BEFORE_ENGLISH_DATE = String.raw`(?:until|till?|by|ends|ending|last day[^.,;\d]*?)(?: at midnight)?(?: on)?:? (?:(?:mon|tue|wed|thu|fri|sat|sun)\p{L}*,? )?(?:the )?`
/** "We were closed until 14 February", but not "we extended it until 14 February". */
const WE_DID = String.raw`(?<!\p{L})(?:(?:we|i|they|you)(?:'ve| have| had)? (?!add|extend|lower|reduc)(?:had|was|were|did|sold|said|gave|made|got|\p{L}+ed)(?!\p{L})|sold \d)`

const UNTIL = String.raw`(?<after>(?: y?[ae])?(?: aksam\p{L}*)? (?:kadar|ka?dr(?!\p{L})))`
const ENDS = String.raw`(?<after>(?: aksam\p{L}*)? (?:bitiyor|sona eriyor|son gun)(?!\p{L}))`
/**
 * "14 Şubat'a kadar", "bayrama kadar", "cuma akşamına kadar", "6 Aralık'ta bitiyor", "son gün 6 Aralık" and "until 6
 * December". "Bugüne kadar" looks back, and "salıdan pazara kadar" or "cumaya kadar verilen siparişler" is so each week.
 */
export const LAST_DAY = new RegExp(
  [
    String.raw`(?:(?=\d)${DAY.source}|${FIGURES}(?= son gun)|(?<!(?:[dt][ae]n|her|gelecek|onumuzdeki) )${OCCASION}(?:'?(?:[yn]?[ae]|n?d[ae])|(?= aksam)))(?=${UNTIL}(?![^.!?\n]* siparisler(?:iniz)?(?!\p{L}))|${ENDS})`,
    String.raw`(?<!(?:[dt][ae]n|her) )(?!\d|dun|bugune)${DAY.source}(?=${UNTIL}(?! (?:aci|hizmet)|[^.!?\n]* siparis)|${ENDS})`,
    String.raw`(?<=(?<!\p{L})(?<before>son (?:\p{L}+ )?(?:gun|tarih)[iu]?:? ))(?:${DAY.source}|${FIGURES}|${OCCASION}(?!\p{L}))`,
    String.raw`(?<=(?<!\p{L})(?<before>${BEFORE_ENGLISH_DATE}))(?<!${WE_DID}[^,:;]*)(?:${ENGLISH_DATE}|(?=\d+/|2[4-9]|3|\S{8})${FIGURES}|${OCCASION})(?!\p{L}|,?[^,:;]*${WE_DID})`,
  ].join('|'),
  'gu',
)
/** Also as it is typed on a phone: "31 aralik son gun", "31 aralığa kdr". */
const MAY_NAME_ONE =
  /kadar|ka?dr|son .*?(?:g[üu]n|tarih)|bitiyor|sona eriyor|\b(?:until|till?|by|ends|ending|last day)\b/i

/** "16 Nisan" names no year. In an old text that is used again it is this long ago, and not in nine months. */
const DAYS_BACK = 90
/** Later "bayrama kadar" means the next feast, and "31 Aralık" the end of the new year. */
const SAME_SEASON_DAYS = 14

function isPast(found: RegExpExecArray, readOn: string, today: string): boolean {
  const { date = '31', month, occasion } = found.groups!
  const comesAgain = occasion || /^31 (?:ara|dec|12)/.test(`${date} ${month}`)
  const from = month || occasion ? addDays(readOn, -(comesAgain ? SAME_SEASON_DAYS : DAYS_BACK)) : readOn
  const day = occasion
    ? upcomingSpecialDays(from, 371).find(({ key }) => OCCASIONS[key]?.includes(occasion))?.date
    : dayOf(found, from)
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
    // "Bugün akşama kadar" is so on each day on which it is read.
    const days = [...letters.matchAll(LAST_DAY)].filter(({ groups }) => !groups!.near)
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
