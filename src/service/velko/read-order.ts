import { formatDay } from '#locale/dates.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import { withoutEnding } from '#service/words/noun-endings.ts'
import { replacePlain, withFiguresInDigits } from '#service/words/number-words.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import {
  DAY,
  DAY_SPAN,
  ONLY_THEN,
  readDays,
  readDaySpan,
  readWhen,
  REFUSED_DAY,
  type When,
  withoutTimes,
} from './read-times.ts'

export const SHARES_MAX = 7

/** What Velko was asked to do, whoever understood it. */
export interface Order {
  /** Empty when no product was named. */
  subject: string
  wantsCard: boolean
  discountPercent?: number
  shares: (When & { caption?: string })[]
  wantsAd: boolean
  note?: { day?: string }
}

/** "Yaz" is also the summer, and "açma" a pastry, so these are verbs only behind what is written or opened. */
const VERBS = [
  'paylas|duyur|ver|ekle|cik|hazirla|olustur|koy|uygula|kaydet|hatirlat|planla|yukle|at',
  String.raw`(?<=(?<!\p{L})(?:not|takvim|reklam|kart|kampanya|indirim|gonderi|post|metin|ardena|urun)\S* )(?:yap|yaz|ac|dus|al)`,
].join('|')
const VERB = `(?:${VERBS})(?:y?[ae]lim|s[ae]n[ae]|[aeiu]?r m[iu]s[iu]n|y?[iu]n|[iu]?yoruz|m[ae]k istiyorum)?`
/** Velko takes nothing back, and must not read "indirimi kaldır" as a discount. */
const UNDO = '(?:kaldir|sil|durdur|bitir|iptal(?: et| ed)?)(?:[ae]lim|s[ae]n[ae]|[aeiu]r m[iu]s[iu]n|[iu]n)?'
const NOT = `(?:${VERBS})m[ae](?:y[ae]lim|yin)?|istemiyorum|istemem|olmasin|(?:gerek )?yok|${UNDO}`

const CLAUSE_END = new RegExp(`[,;.!?](?!\\d)|\\n|(?<=(?<!\\p{L})(?:${VERB}|${NOT})) `, 'u')
const REFUSED = anyOf(NOT)
const PLATFORM = '(?:insta(?:gram)?|face(?:book)?)(?:[^\\p{L}\\s]?(?:y?[ae]|d[ae]))?'
const PUT = '(?:koy|at|yukle|ekle|planla)\\p{L}*'
const SHARE = anyOf('paylas\\p{L}*|duyur\\p{L}*|gonderi\\p{L}*|post', `${PLATFORM} ${PUT}`)
/** "Çantayı cumaya planla" can only mean a post, where it asks for nothing else. */
const PUT_SOMEWHEN = anyOf(PUT)
/** In "instagrama papatya koy" the product stands inside the command. */
const SHARE_AROUND = anyOf(`${PLATFORM} (?:[^\\s,]+ ){1,4}${PUT}`)
const AD = anyOf('reklam\\p{L}*')
const NOTE = anyOf('takvim\\p{L}*|not|hatirlat\\p{L}*')
const CARD = anyOf(
  'ardena\\S*|urun(?:u|lere| olarak)? (?:ekle|kaydet|ac|olustur)|(?:urun )?kart(?:i|ini)?(?= )',
)
const DISCOUNT = /%\s?(\d+)(?![.,]?\d)(?! (?:zam|pamuk|yun|keten|ipek|deri|dogal))/
const ORDER_WORDS = new RegExp(
  anyOf(
    VERB,
    NOT,
    ...[SHARE, AD, NOTE, CARD].map(({ source }) => source),
    "%\\s?[\\d.,]+(?:'?l[iu]k)?|[\\d.,]+ tl(?:'\\p{L}+)?|indirim\\p{L}*|kampanya\\p{L}*|(?:instagram|facebook)\\S*",
    'var|icin|velko|lutfen|merhaba|sadece|yalniz(?:ca)?|(?<!son )bir|ve|ama|d[ae]|sonra|hemen|simdi|bunu|onu|diye|olarak|ayrica|saat',
  ).source,
  'gu',
)

/** The first words that are neither a command nor a time. */
function subjectOf(text: string): string {
  const rest = replacePlain(withoutTimes(text).rest, ORDER_WORDS, () => ',')
  const subject =
    rest
      .split(/[;:!?\n]|[.,](?!\d)/)
      .find((piece) => /\p{L}{2}/u.test(piece))
      ?.trim() ?? ''
  return plainLetters(text).includes(`${plainLetters(subject)} icin`) ? subject : withoutEnding(subject)
}

const CLOSED = new RegExp(
  String.raw`${DAY.source} (?<what>(?:[\p{L}\d:.']+ ){0,2}(?:kapali(?:yiz)?|acik|acigiz|(?:kapat|ac)iyoruz)(?: olaca\p{L}*)?)(?= (?:bunu|diye|bugun|hemen|simdi|paylas|duyur)|[,.;!\n]|$)`,
  'u',
)

/**
 * "Yarın kapalıyız", "cumartesi 15'te kapatıyoruz": the day is what is told, and not when to tell it. A post is read
 * later, so it names the date.
 */
function closingIn(text: string, today: string): { subject: string; rest: string } | undefined {
  const found = CLOSED.exec(plainLetters(text))
  const [day] = readDays(found?.[0] ?? '', today)
  if (!found || !day) return undefined
  const end = found.index + found[0].length
  const what = text.slice(end - found.groups!.what!.length, end)
  return {
    subject: `${formatDay(day, 'tr', 'weekday')} ${what}`,
    rest: text.slice(0, found.index) + text.slice(end),
  }
}

export const isTakenBack = (said: string) => REFUSED.test(plainLetters(said))

export function namesSeveralDiscounts(said: string): boolean {
  const found = plainLetters(said).matchAll(new RegExp(DISCOUNT, 'g'))
  return new Set(Array.from(found, ([, percent]) => percent).filter((percent) => percent !== '100')).size > 1
}

const DAYS_OF_DISCOUNT = new RegExp(`^.*${DAY.source}(?= %)`, 'u')

/**
 * The days on which alone a discount holds; none where it lasts. A day in what is to be shared is the post's, unless it
 * is said to be the only one or stands right before the discount: "yarın %20 indirimle paylaş".
 */
export function readDiscountDays(said: string, today: string): string[] {
  const clauses = plainLetters(withFiguresInDigits(replacePlain(said, REFUSED_DAY, () => '')))
    .split(CLAUSE_END)
    .flatMap((clause) => clause.split(/(?<=olsun|gecerli) /))
    .filter((clause) => !REFUSED.test(clause))
  const isTask = (clause: string) => [SHARE, SHARE_AROUND, NOTE, AD].some((words) => words.test(clause))
  const ofDiscount = clauses.filter((clause) => DISCOUNT.test(clause) && !isTask(clause))
  const candidates = [
    ...clauses.filter((clause) => ONLY_THEN.test(clause)),
    ...ofDiscount,
    ...clauses.flatMap((clause) => DAYS_OF_DISCOUNT.exec(clause)?.[0] ?? []),
    ...(clauses.some(isTask) ? [] : clauses),
  ]
  return candidates.map((clause) => readDaySpan(clause, today)).find((days) => days.length > 0) ?? []
}

/** Reads plain Turkish whose amounts are in digits. What is said not to be done is left out. */
export function readOrder(said: string, today: string): Order {
  const wanted = replacePlain(said, REFUSED_DAY, () => '')
  const closing = closingIn(wanted, today)
  const text = closing?.rest ?? wanted
  const clauses = plainLetters(text)
    .split(CLAUSE_END)
    .filter((clause) => !REFUSED.test(clause))
  const about = (...kinds: RegExp[]) => clauses.filter((clause) => kinds.some((words) => words.test(clause)))
  const notes = about(NOTE)
  const isShareOnly = about(SHARE, SHARE_AROUND, NOTE, AD, CARD).length === 0
  const shares = isShareOnly ? about(PUT_SOMEWHEN) : about(SHARE, SHARE_AROUND)
  // A time may stand in a clause of its own: "yarın, saat onda, paylaş".
  const loose = clauses
    .filter((clause) => ![SHARE, SHARE_AROUND, NOTE, AD].some((words) => words.test(clause)))
    .join(', ')
  const daysIn = (...texts: string[]) =>
    texts.map((some) => readDays(some, today)).find((days) => days.length > 0)
  const discountPercent = readFact(
    'discountPercent',
    DISCOUNT.exec(about(/indirim|kampanya/, ONLY_THEN).join())?.[1],
  )

  return {
    subject: closing?.subject ?? subjectOf(discountPercent ? replacePlain(text, DAY_SPAN, () => '') : text),
    wantsCard: discountPercent !== undefined || about(CARD).length > 0,
    discountPercent,
    shares: shares
      .flatMap((clause) => {
        const times = readWhen([clause, loose], today)
        return times.length > 0 ? times : [{}]
      })
      .slice(0, SHARES_MAX),
    wantsAd: about(AD).length > 0,
    note: notes.length > 0 ? { day: daysIn(notes.join(), clauses.join())?.[0] } : undefined,
  }
}
