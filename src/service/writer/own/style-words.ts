// Notes are also where people tell an AI how to write. Such words are followed, and no customer reads them.
import { anyOf, plainLetters } from '#locale/letters.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import type { Style } from '#service/writer/assignment.ts'

export interface StyleWords {
  without?: Unwanted[]
  tone?: CaptionTone
  length?: CaptionLength
}

type Unwanted = keyof typeof UNWANTED

const LEAVE_OUT =
  '(?:(?:yaz|koy|ekle|kullan|belirt|söyle|göster|ver|paylaş|bahset|geç|ol|görün|yazıl)m[ae](?:y[ıi]n|s[ıi]n|y[ae]l[ıi]m|d[ae]n)?|istemiyorum|istemem|gerek yok)'
const NO =
  "(?:no|without|skip|hide|omit|leave out|(?:don't|do not|never) (?:use|add|write|show|mention|include|put|give))"
const THINGS = '(?:fiyat|ücret(?!siz)|emoji|hashtag|etiket)\\p{L}*'
const ENGLISH_THINGS = '(?:the |any |a )?(?:price|emoji|hashtag)s?'

/** One verb may serve several things: "fiyat ve emoji koyma". */
const REFUSAL = anyOf(
  `(?:hiç |sakın )?${THINGS}(?: (?:ve|veya|ya da) ${THINGS})*(?: bilgisi\\p{L}*| d[ae]| falan| hiç| sakın)* ${LEAVE_OUT}`,
  `${NO} ${ENGLISH_THINGS}(?: (?:or|and) ${ENGLISH_THINGS})*(?! (?:increase|rise|change))`,
  '(?:emojisiz|fiyatsız)(?: olsun| yaz)?|emoji yok',
)
const UNWANTED = { price: /fiyat|ucret|price/, emoji: /emoji/, hashtags: /hashtag|etiket/ }

const TONES: [CaptionTone, string][] = [
  ['profesyonel', 'resmi|ciddi|kurumsal|profesyonel|formal|serious|professional'],
  ['eglenceli', 'komik|esprili|eğlenceli|neşeli|funny|fun|playful|witty'],
  ['satis', 'satış odaklı|ikna edici|persuasive'],
  ['samimi', 'samimi|duygusal|içten|sıcak|romantik|warm|friendly|emotional|heartfelt'],
]
const LENGTHS: [CaptionLength, string][] = [
  ['kisa', 'kısa(?:ca)?|öz|short|brief'],
  ['uzun', 'uzun(?:ca)?|detaylı|ayrıntılı|long|detailed'],
]
const STYLE = `(?:${[...TONES, ...LENGTHS].map(([, words]) => words).join('|')}|güzel|sade|etkileyici|çekici|akıcı|net|türkçe|ingilizce|simple)`
const TEXT =
  '(?:şey(?:ler)?|metin|metni|yazı|açıklama(?:sı|yı)?|gönderi|paylaşım|mesajı|cümle|slogan|şiir|hikaye)'
const PLEASE = '(?:s[ae]n[ae]|[aeıi]r m[ıi]s[ıi]n(?:[ıi]z)?|[ae]bilir misin(?:iz)?)?'
const END = '(?: lütfen)?\\P{L}*$'

/** "Yaz" is also the summer and "yazma" a headscarf, so these verbs count only after words about a text. */
const DIRECTION = anyOf(
  `(?:${STYLE}|${TEXT}|dille|tonda|şekilde|üslupla|gibi|olarak|diye|\\p{L}+[dt][ıiuü]ğ[ıiuü](?:m[ıiuü]z|n)[ıiuü](?: d[ae])?) (?:yaz|yazma|anlat|söyle|söyleme|hazırla|oluştur|ekle)${PLEASE}${END}`,
  `(?:dille|tonda|dili|tonu|emoji(?:li)?|metin|metni|yazı|açıklama|gönderi|paylaşım)(?: .+)? (?:olsun|olmasın)${END}`,
  `^(?:çok |biraz |daha )?${STYLE}(?: ve ${STYLE})?(?: bir ${TEXT})? (?:olsun|olmasın|tut)${END}`,
  `(?:vurgula|bahset|belirt|değin|abartma|uzatma|öne çıkar|heyecanlandır|ikna et|özendir|merak uyandır|teşekkür et|hitap et(?:sin)?|(?:emoji|hashtag)\\p{L}* (?:kullan|ekle|koy)|fiyatı(?: da)? (?:yaz|ekle))(?:m[ae])?${PLEASE}${END}`,
  // Said of the customers, not to them: "mesajla sorsunlar".
  `(?:sor|yaz|ara|gel|gör|bil|anla|al|iste)s[ıiuü]nl[ae]r${END}`,
  "^(?:please |can you )?(?:make it sound|thank our|write(?! (?:to )?us)|mention|emphasi[sz]e|say that|(?:use|add) (?:\\S+ )?emojis?|(?:don't|do not) (?:mention|say|write))",
  `^(?:please )?(?:(?:keep|make) it|be|sound|use an?) (?:more |very )?${STYLE}(?: and ${STYLE})?(?: tone)?(?: please)?\\P{L}*$`,
)
/** The first words of "kısa, samimi bir şey yaz". */
const STYLE_ALONE = anyOf(`^${STYLE}$`)
const LOOSE_ENDS =
  /^(?:(?:ama|ve|lütfen|but|and|please)(?: |$))+|(?: (?:ama|ve|lütfen|but|and|please))+$|^\P{L}$/giu

const NEGATION = anyOf('değil|olmayan|not|never')

/** A direction may carry a fact that stands without it: "el yapımı olduğunu vurgula", "90 TL kısa yaz". */
const FACT_IN_DIRECTION = [
  /^(?!.*(?:[ıiuü]n|[ıiuü]z) .* olduğunu)(.+) olduğunu (?:da )?(?:vurgula|belirt|yaz|söyle)$/iu,
  /^(?:please )?(?:mention|emphasi[sz]e|say) that (.+)/iu,
  /^(.*\d ?(?:TL|₺)) (?!.*m[ae]$)/iu,
]

function withoutRefusals(piece: string, refusals: string[]): string {
  const found = REFUSAL.exec(plainLetters(piece))
  if (!found) return piece
  refusals.push(found[0])
  const rest = `${piece.slice(0, found.index).trim()} ${piece.slice(found.index + found[0].length).trim()}`
  return withoutRefusals(rest.trim().replace(LOOSE_ENDS, ''), refusals)
}

function chosenIn<Key>(options: [Key, string][], directions: string[]): Key | undefined {
  const wanted = directions.filter((direction) => !/(?:ma|me|masin)\P{L}*$|^do(?:n't| not)/u.test(direction))
  return options.find(([, words]) => anyOf(words).test(wanted.join(' ')))?.[0]
}

/** What the known words in the description of a tone ask for: "samimi, kısa cümleler, emoji yok". */
export function styleNamedIn(description: string): Style {
  const pieces = plainLetters(description).split(/[,;.\n]/)
  const wanted = pieces.filter((piece) => !NEGATION.test(piece))
  const aboutEmoji = pieces.find((piece) => UNWANTED.emoji.test(piece))
  return {
    tone: chosenIn(TONES, wanted),
    length: chosenIn(LENGTHS, wanted),
    usesEmoji: aboutEmoji === undefined ? undefined : !REFUSAL.test(aboutEmoji) && !NEGATION.test(aboutEmoji),
  }
}

/** Parts the notes, each sentence as its pieces, into what is for customers and what is asked of the writer. */
export function takeStyleWords(sentences: string[][]): { told: string[][]; style: StyleWords } {
  const refusals: string[] = []
  const directions: string[] = []

  const told = sentences.map((sentence) => {
    const pieces = sentence.map((piece) => withoutRefusals(piece, refusals))
    const plain = pieces.map(plainLetters)
    const isDirection = (place: number): boolean =>
      DIRECTION.test(plain[place] ?? '') || (STYLE_ALONE.test(plain[place] ?? '') && isDirection(place + 1))

    return pieces.map((piece, place) => {
      if (!isDirection(place)) return piece
      const fact = FACT_IN_DIRECTION.map((pattern) => pattern.exec(piece)?.[1]).find(Boolean) ?? ''
      directions.push(plainLetters(piece.replace(fact, '')))
      return fact
    })
  })

  const without = (Object.keys(UNWANTED) as Unwanted[]).filter((thing) =>
    UNWANTED[thing].test(refusals.join()),
  )
  return {
    told: told.map((sentence) => sentence.filter(Boolean)),
    style: {
      without: without.length > 0 ? without : undefined,
      tone: chosenIn(TONES, directions),
      length: chosenIn(LENGTHS, directions),
    },
  }
}
