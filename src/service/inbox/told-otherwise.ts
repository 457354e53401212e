import { anyOf, plainLetters, tidyLetters } from '#locale/letters.ts'
import { DAY_NAMES, withDaysNamed } from '#service/velko/read-times.ts'
import { qualitiesIn } from '#service/writer/truth/qualities.ts'
import { askedWordsIn, isNumber, wordsIn } from './asked-thing.ts'
import { HOURS, PLACE, WHEN } from './customer-words.ts'
import {
  ANSWER,
  claimsIn,
  DENIAL,
  FREE,
  isOfSame,
  isSame,
  partsOfReply,
  readTold,
  SETS_OUT,
  termsIn,
} from './said-by-shop.ts'

/** What is added to a shop's words without telling anything more: "verilen siparişler", "çiçeğinizi getirin". */
const PHRASE = anyOf(
  String.raw`\p{L}{2,}[ıiuü](?:[ln][ae]n|n[ıiuü]z\p{L}*)`,
  String.raw`(?:kendi|hemen|menü|liste|konu|şekil|özel|bünye|tercih|dönem|değerli|rahat|özür|üzgün|sevin|olabil)\p{L}*|üzerine|güvenlik|neden\p{L}*|sebeb\p{L}*|dolay\p{L}*`,
)
/** Asks, thanks or is sorry: "sorun" and "uygun" are no answer there. */
const POLITE = anyOf(
  String.raw`\p{L}+s[ae]n[ıi]z|\p{L}*m[ıiuü]s[ıiuü]n[ıiuü]z|(?:özür|üzgün|teşekkür|sevin)\p{L}*`,
)
/** "Tabii" says no more there than that they may ask. */
const ASKS_TO_ASK = anyOf('bilgi (?:al|ver)\\p{L}*|(?:bir )?(?:şey|soru) sor\\p{L}*')
/** "Söküm ve montaj yapıyoruz" is one sentence. */
const SENTENCE_JOINT = / (?:ancak|fakat|ayrica) |(?<=[aeiou]r|uz| tl| var| yok) ve /
/** Tells of a deed, or promises one. */
const DEED = /(?:[dt][iu]k|[ae]c[ae]g[iu]z|[aeiu]r[iu]z|[ae]l[iu]m)$/
const NOT = anyOf(DENIAL.source.replace('|maalesef', ''), String.raw`\p{L}+m[ae](?:m[ae]kt|d[ıi]ğ)\p{L}*`)
const WITHOUT = /\p{L}{3}(?<!ucret)s[iu]z(?!\p{L})/u
/** "Randevusuz almıyoruz" says the same as "randevuyla çalışıyoruz". */
const isNo = (part: string) => NOT.test(part) !== WITHOUT.test(part)

/** Also what has to be, and what is harmless. */
const SAFE = anyOf(
  '(?:güvenli(?!k)|güvenle|sağlıkl|doğal|hijyenik|risk|tehlike|gerek|şart|zorunlu|sıfır)\\p{L}*',
)
/** "Almanya’ya gönderiyoruz" is a yes, but "hemen kontrol ediyoruz" promises nothing. */
const DOES = anyOf('(?:yap|gönder|yoll|değiştir|sat|getir)[ıiu]yoruz')
/** Says yes or no, names a day, or tells what is free, harmless, or free of something. Of a text with its days named. */
export const isAnswer = (letters: string): boolean =>
  [ANSWER, DENIAL, FREE, SAFE, DOES].some((each) => each.test(letters)) ||
  DAY_NAMES.some((day) => letters.includes(day)) ||
  qualitiesIn(letters).length > 0

const isAmong = (words: string[]) => (word: string) => words.some((other) => isSame(word, other))
/** Also "saatlik" in "saati". */
const isIn = (known: string[]) => (word: string) =>
  isAmong(known)(word) || isAmong(known)(word.replace(/l[iu]k$/, ''))

/** "Geri almıyoruz" says the same as "iade almıyoruz". */
const withReturns = (text: string) => text.replace(/(?<!\p{L})geri(?= al)/giu, 'iade')

/** Compares a reply with what the shop says, where a person reads it first. */
export function compareWithTold(reply: string, question: string, words: string, facts: string[]) {
  const told = readTold(withReturns(words), facts)
  const products = facts.flatMap((fact) => termsIn(plainLetters(fact)))
  const asked = askedWordsIn(withDaysNamed(question)).filter((word) => !PHRASE.test(word))
  const letters = withReturns(withDaysNamed(reply))

  /** The part of the shop's words that comes nearest, what else that tells, and what it lacks. */
  function nearestTo(part: string) {
    const claims = claimsIn(part).filter((word) => !PHRASE.test(word))
    const figures = claims.filter(isNumber)
    // "Kapıda" is in every shop's mouth, unless it is asked.
    const things = [...claims.filter((word) => !isNumber(word)), ...asked.filter(isAmong(wordsIn(part)))]
    const all = wordsIn(part).filter((word) => word.length > 2)
    return told
      .filter(({ known }) => figures.every((figure) => known.includes(figure)))
      .map((source) => {
        const isSaid = isAmong([...claimsIn(part), ...asked])
        const left = claimsIn(source.text).filter((word) => !isSaid(word) && !PHRASE.test(word))
        // "Küçük köpek 900 TL, büyük köpek 1.400 TL" says "köpek" once, perhaps.
        const alike = source.sentence.filter((text) => left.length === 0 && isNo(text) === isNo(source.text))
        const isKnown = isIn([...source.known, ...alike.flatMap(termsIn)])
        const lacking = things.filter((word) => !isKnown(word))
        const isNear = things.length === lacking.length && all.some(isAmong(source.known))
        return { ...source, left, lacking, shared: things.length - lacking.length + (isNear ? 0.5 : 0) }
      })
      .filter(({ shared }) => shared > 0)
      .toSorted((one, other) => other.shared - one.shared)[0]
  }

  /** One word more may be another name of the thing, unless it is a deed, a day or what the shop denies. */
  const isPhrase = (word: string) =>
    !told.some(({ text, known }) => isNo(text) && isAmong(known)(word)) &&
    !DEED.test(word) &&
    !DAY_NAMES.includes(word)

  function isTold(part: string): boolean {
    const source = nearestTo(part)
    if (!source || isNo(source.text) !== isNo(part) || !isOfSame(part, source.text)) return false
    const { text, limits, left, lacking } = source
    const others = lacking.filter((word) => !isAmong(products)(word))
    return (
      (others.length === 0 || (others.length === 1 && left.length === 0 && isPhrase(others[0]!))) &&
      (FREE.test(text) || !FREE.test(part)) &&
      (SETS_OUT.test(letters) || !SETS_OUT.test(text)) &&
      limits.every(isAmong([...termsIn(letters), ...asked]))
    )
  }

  const isOfShop = [PLACE, HOURS, WHEN].some((each) => each.test(tidyLetters(question)))
  const parts = partsOfReply(letters).flatMap((part) => part.split(SENTENCE_JOINT))
  const telling = parts.filter((part) => claimsIn(part).some((word) => !PHRASE.test(word)))
  // "Evet" alone says what the question does, and all that follows.
  const isBare =
    !ASKS_TO_ASK.test(plainLetters(question)) &&
    parts.some((part) => !telling.includes(part) && ANSWER.test(part) && !POLITE.test(part))
  const serious = telling.filter((part) => isBare || isOfShop || /\d/.test(part) || isAnswer(part))
  function isOfAsked(part: string): boolean {
    const known = nearestTo(part)?.known ?? []
    return asked.some(isAmong(known))
  }
  function isOpposed(part: string): boolean {
    const source = nearestTo(part)
    return source !== undefined && source.left.length === 0 && isNo(source.text) !== isNo(part)
  }
  return {
    /** In other words: in each part the same figures, and the same yes or no about the same thing. */
    isTold: () => serious.every(isTold) && (!isBare || serious.some(isOfAsked)),
    /** "İpek halı yıkıyoruz", where the shop takes none. */
    isOpposed: () => telling.some(isOpposed),
  }
}
