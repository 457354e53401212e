import { anyOf, tidyLetters } from '#locale/letters.ts'
import { DAY_NAMES, withDaysNamed } from '#service/velko/read-times.ts'
import { qualitiesIn } from '#service/writer/truth/qualities.ts'
import { askedWordsIn, isNumber, wordsIn } from './asked-thing.ts'
import { HOURS, PLACE } from './customer-words.ts'
import {
  ANSWER,
  claimsIn,
  DENIAL,
  FREE,
  isSame,
  partsOfReply,
  readTold,
  SETS_OUT,
  termsIn,
} from './said-by-shop.ts'

/** What is added to a shop's words without telling anything more: "verilen siparişler", "çiçeğinizi getirin". */
const PHRASE = anyOf(
  String.raw`\p{L}{2,}[ıiuü](?:[ln][ae]n|n[ıiuü]z\p{L}*)`,
  String.raw`(?:kendi|hemen|menü|liste|konu|şekil|özel|bünye|tercih|değerli|rahat|özür|üzgün|sevin|olabil|yardım)\p{L}*|size|sizin|şu`,
)
/** Whoever takes cards is paid with them. */
const PAYING = /^ode(?!n)/
/** Asks, thanks or is sorry: "sorun" and "uygun" are no answer there. */
const POLITE = anyOf(
  String.raw`\p{L}+s[ae]n[ıi]z|\p{L}*m[ıiuü]s[ıiuü]n[ıiuü]z|(?:özür|üzgün|teşekkür|sevin)\p{L}*`,
)
const ASKS_BACK = anyOf(String.raw`\p{L}*m[ıiuü]s[ıiuü]n[ıiuü]z`)
/** Tells of a deed, or promises one. */
const DEED = /(?:[dt][iu]k|[ae]c[ae]g[iu]z|[aeiu]r[iu]z|[ae]l[iu]m)$/
const NOT = anyOf(DENIAL.source.replace('|maalesef', ''), String.raw`\p{L}+m[ae](?:m[ae]kt|d[ıi]ğ)\p{L}*`)
const WITHOUT = /\p{L}{3}(?<!ucret)s[iu]z(?!\p{L})/u
/** "Randevusuz almıyoruz" says the same as "randevuyla çalışıyoruz". */
const isNo = (part: string) => NOT.test(part) !== WITHOUT.test(part)

/** Says yes or no, names a day, or tells what is free, or free of something. Of a text with its days named. */
export const isAnswer = (letters: string): boolean =>
  [ANSWER, DENIAL, FREE].some((each) => each.test(letters)) ||
  DAY_NAMES.some((day) => letters.includes(day)) ||
  qualitiesIn(letters).length > 0

const isAmong = (words: string[]) => (word: string) => words.some((other) => isSame(word, other))
/** Also "dikim" in "dikmiyoruz". */
const isIn = (text: string, known: string[]) => (word: string) =>
  isAmong(known)(word) || new RegExp(String.raw`(?<!\p{L})${word.slice(0, 3)}\p{L}*[iu]yor`, 'u').test(text)

/**
 * Whether a reply says in other words what the shop does: in each part the same figures, and the same yes or no about the
 * same thing. That is enough where a person reads it first.
 */
export function isToldOtherwise(reply: string, question: string, words: string, facts: string[]): boolean {
  const told = readTold(words, facts)
  const asked = askedWordsIn(withDaysNamed(question)).filter((word) => !PHRASE.test(word))
  const letters = withDaysNamed(reply)
  const isOfShop = [PLACE, HOURS].some((each) => each.test(tidyLetters(question)))

  /** The part of the shop's words that comes nearest, with what it lacks. */
  function nearestTo(part: string) {
    const claims = claimsIn(part).filter((word) => !PHRASE.test(word))
    const things = claims.filter((word) => !isNumber(word))
    const sought = things.length > 0 ? things : wordsIn(part).filter((word) => word.length > 3)
    const figures = claims.filter(isNumber)
    const near = told
      .filter(({ known }) => figures.every((figure) => known.includes(figure)))
      .map((source) => {
        const isKnown = isIn(source.text, source.known)
        const left = claimsIn(source.text).filter((word) => !isAmong(claims)(word))
        const others = things.filter((word) => !isKnown(word) && !PAYING.test(word))
        return { ...source, shared: sought.filter(isKnown).length, left, others }
      })
      .filter(
        ({ shared, left, sentence }) => shared > 0 || (left.length === 0 && things.some(isAmong(sentence))),
      )
      .toSorted((one, other) => other.shared - one.shared || one.left.length - other.left.length)
    return near[0]
  }

  function isTold(part: string): boolean {
    const source = nearestTo(part)
    if (!source || isNo(source.text) !== isNo(part)) return false
    const { text, known, sentence, limits, shared, left, others } = source
    const [other = ''] = others
    const isPhrase =
      others.length === 1 && shared > 1 && !/\d/.test(part) && !DEED.test(other) && !DAY_NAMES.includes(other)
    // "Küçük köpek 900 TL, büyük köpek 1.400 TL" says "köpek" once, perhaps.
    const isShort = left.length === 0 && others.every(isAmong(sentence))
    return (
      (others.length === 0 || isShort || (isPhrase && qualitiesIn(part).length === 0)) &&
      (FREE.test(text) || !FREE.test(part)) &&
      (SETS_OUT.test(letters) || !SETS_OUT.test(text)) &&
      asked.filter(isAmong(wordsIn(part))).every(isIn(text, isShort ? sentence : known)) &&
      limits.every(isAmong([...termsIn(letters), ...asked]))
    )
  }

  const parts = partsOfReply(letters).flatMap((part) => part.split(/ (?:ancak|fakat|ve|ayrica) /))
  const telling = parts.filter(
    (part) => claimsIn(part).some((word) => !PHRASE.test(word)) && (!ASKS_BACK.test(part) || FREE.test(part)),
  )
  // "Evet" alone says what the question does, and all that follows.
  const isBare = parts.some((part) => !telling.includes(part) && ANSWER.test(part) && !POLITE.test(part))
  const serious = telling.filter((part) => isBare || isOfShop || /\d/.test(part) || isAnswer(part))
  const isOfAsked = (part: string) => asked.some(isAmong(nearestTo(part)?.known ?? []))
  return serious.every(isTold) && (!isBare || serious.some(isOfAsked))
}
