import { anyOf, plainLetters } from '#locale/letters.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import type { Style } from '#service/writer/assignment.ts'

const LEAVE_OUT =
  '(?:(?:yaz|koy|ekle|kullan|belirt|söyle|göster|ver|paylaş|bahset|geç|ol|görün|yazıl)m[ae](?:y[ıi]n|s[ıi]n|y[ae]l[ıi]m|d[ae]n)?|istem(?:iyorum|em|ez)|gerek yok)'
const NO =
  "(?:no|without|skip|hide|omit|leave out|(?:don'?t|do not|never) (?:use|add|write|show|mention|include|put|give|say))"
const THINGS = '(?:fiyat|ücret(?!siz)|emoji|hashtag|etiket)\\p{L}*'
const ENGLISH_THINGS = '(?:the |any |a )?(?:price|emoji|hashtag)s?'

/** One verb may serve several things: "fiyat ve emoji koyma". */
export const REFUSAL = anyOf(
  `(?:hiç |sakın )?${THINGS}(?: (?:ve|veya|ya da) ${THINGS})*(?: bilgisi\\p{L}*| d[ae]| falan| hiç| sakın)* ${LEAVE_OUT}`,
  `${NO} ${ENGLISH_THINGS}(?: (?:or|and) ${ENGLISH_THINGS})*(?! (?:increase|rise|change))`,
  '(?:emojisiz|fiyatsız)(?: olsun| yaz)?|emoji yok',
)
const UNWANTED = {
  price: /fiyat|ucret(?!siz)|price|\d(?: ?(?:tl|lira)|$|,)/,
  emoji: /emoji/,
  hashtags: /hashtag|etiket/,
}
type Unwanted = keyof typeof UNWANTED

export function unwantedIn(refusals: string[]): Unwanted[] | undefined {
  const found = (Object.keys(UNWANTED) as Unwanted[]).filter((thing) => UNWANTED[thing].test(refusals.join()))
  return found.length > 0 ? found : undefined
}

const TONES: [CaptionTone, string][] = [
  ['profesyonel', 'resmi|ciddi|kurumsal|profesyonel|formal|serious|professional'],
  ['eglenceli', 'komik|esprili|eğlenceli|neşeli|mizahi|funny|fun|playful|witty'],
  ['satis', 'satış odaklı|ikna edici|persuasive'],
  ['samimi', 'samimi|duygusal|içten|sıcak|romantik|warm|friendly|emotional|heartfelt'],
]
const LENGTHS: [CaptionLength, string][] = [
  ['kisa', 'kısa(?:ca)?|öz|short|brief'],
  ['uzun', 'uzun(?:ca)?|detaylı|ayrıntılı|long|detailed'],
]
/** How a text can be. */
export const MANNER = `(?:${[...TONES, ...LENGTHS].map(([, words]) => words).join('|')}|güzel(?:ce)?|düzgün|yanlış|basit|sade|etkileyici|çekici|akıcı|net|havalı|vurucu|çarpıcı|farklı|değişik|anlamlı|abartılı|türkçe|ingilizce|emojili|simple|catchy|nice)`

const mannerOnly = (first: string) =>
  anyOf(`^(?:(?:çok|biraz|daha) )*${first}(?: (?:ve |ama )?(?:çok |biraz )?${MANNER})*$`)
export const IS_MANNER = mannerOnly(MANNER)
/** No product is "samimi ve kısa". */
export const IS_TEXT_MANNER = mannerOnly(
  '(?:samimi|esprili|resmi|akıcı|vurucu|satış odaklı|ikna edici|kısa (?:ve öz|ama))',
)

const NEGATION = anyOf('değil|olmayan|not|never')

function chosenIn<Key>(options: [Key, string][], requests: string[]): Key | undefined {
  const wanted = requests.filter((request) => !/(?:ma|me|masin)\P{L}*$|^do(?:n't| not)/u.test(request))
  return options.find(([, words]) => anyOf(words).test(wanted.join(' ')))?.[0]
}

export const styleAskedIn = (requests: string[]): Pick<Style, 'tone' | 'length'> => ({
  tone: chosenIn(TONES, requests),
  length: chosenIn(LENGTHS, requests),
})

/** What the known words in the description of a tone ask for: "samimi, kısa cümleler, emoji yok". */
export function styleNamedIn(description: string): Style {
  const pieces = plainLetters(description).split(/[,;.\n]/)
  const wanted = pieces.filter((piece) => !NEGATION.test(piece))
  const aboutEmoji = pieces.find((piece) => UNWANTED.emoji.test(piece))
  return {
    ...styleAskedIn(wanted),
    usesEmoji: aboutEmoji === undefined ? undefined : !REFUSAL.test(aboutEmoji) && !NEGATION.test(aboutEmoji),
  }
}
