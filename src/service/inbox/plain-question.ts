import { anyOf, plainLetters } from '#locale/letters.ts'
import { qualitiesIn } from '#service/writer/truth/qualities.ts'
import { patternOf, wordsIn } from './asked-thing.ts'
import { isComplaint } from './complaints.ts'
import { POLITE } from './customer-words.ts'

// The patterns are for a text of `plainLetters`, as people type it on a phone.

const MAY_I = [
  '(?:alabilir|ogrenebilir) ?mi(?:yim|yiz)|(?:almak|ogrenmek) istiyor(?:um|uz)',
  '(?:verir|atar|yazar|soyler|gonderir|paylasir) ?mi(?:siniz|sin)',
]
const DAYS =
  'bugun|yarin|pazartesi|sali|carsamba|persembe|cuma|cumartesi|pazar|hafta (?:sonu|ici)|gun(?:u|leri)?|aksam|sabah|gece'
const SHOP = '(?:dukkan|magaza|sube|yer)(?:iniz|niz)?'

interface Question {
  /** What makes it this question. */
  core: string[]
  /** What else may stand in it. */
  rest: string[]
  /** Whether it names a product, or what a rule is about: it may, it must, or it does not. A place may be the reply's. */
  thing?: 'may' | 'must' | 'place'
}

const QUESTIONS: Question[] = [
  {
    core: [
      'fi(?:y|i)?at(?:lar)?(?:i|in|iniz)?(?:ni|nizi)?|fyt|ucret(?:i|iniz|ler|leri)?|kaca|kac(?: (?:para|tl|lira))?|ne ?k(?:a)?d(?:a)?r(?! (?:buyuk|kucuk))',
      'how much|prices?',
    ],
    rest: [
      'ne|nedir|bilgi(?:si)?|liste(?:si|niz)?(?:n?i)?|hakkinda|var mi|bunun|sunun|bunlar(?:in)?|bu(?= ne ?kadar| kac)|urun(?:un)?',
      '(?<=\\d )l[iu]k?|(?:kilo|tane|aded|dilim|tepsi|porsiyon|paket|kutu|metre|cift|dal)s?[iu]|buyuk|kucuk|orta|boy(?:u)?',
      'is|are|the|it|this|for|of|what|your',
      ...MAY_I,
    ],
    thing: 'may',
  },
  {
    core: [
      'var ?mi(?:ydi|dir)?|kaldi ?mi|bulunur ?mu|mevcut ?mu|(?:yapiyor|satiyor) ?mu(?:sunuz|ydunuz)|nedir',
      'do you have|available|in stock',
    ],
    rest: ['(?<=\\d )l[iu]k?|bugun|hala|su an|elinizde|sizde|stokta|cesitleri|is|are|the|any|today'],
    thing: 'must',
  },
  {
    core: [
      `adres(?:i|iniz|inizi)?|konum(?:u|unuz|unuzu)?|ner(?:e)?desiniz|yeriniz|${SHOP} (?:tam )?ner(?:e)?(?:de|si)`,
      'where are you|address|location',
    ],
    rest: [`ner(?:e)?de|neresi|tam|olarak|ne|nedir|${SHOP}|located|what|is|your|the`, ...MAY_I],
  },
  {
    core: [
      'acik ?mi(?:siniz|sin|yiz)?|kapali ?mi(?:siniz|sin)?|aciksiniz|(?:ac|acil|kapan|kapat|calis)iyor(?:sunuz)?',
      'calisma saat(?:leri|leriniz)|are you open|opening hours|do you (?:open|close)',
    ],
    rest: [
      `bu|${DAYS}|saat(?:leri|ler)?|kac(?:ta|a)?|kadar|arasi|hangi|ne zaman|ne|nedir|${SHOP}|siz|de|da`,
      'what|time|when|today|tomorrow|on|until|your|are|the',
    ],
  },
  {
    core: [
      '(?:kargo|kurye|(?:paket |eve )?servis|teslimat|gonderim)(?:iniz|niz)? (?:var|ucreti?|ne ?kadar|kac|yapiyor|ucretsiz|bedava|dahil)',
      'do you (?:deliver|ship)|shipping cost',
    ],
    rest: [
      'kargo|ucreti|ne ?kadar|ne|nedir|mi|mu(?:sunuz)?|kac (?:para|tl|lira|gun|gunde)|gelir|surer|suruyor|sehir disina',
      'is|the|what|how much',
    ],
    thing: 'place',
  },
]

const KIND_FACE = /:-?\)|[😊🙂😀😃😄😍🥰🤗🙏👍👋❤🧡💛💚💙💜🤍♥🌸🌹✨]\uFE0F?[\u{1F3FB}-\u{1F3FF}]?/gu
/** A rule with such a keyword offers its reply, and never sends it. */
const SERIOUS = anyOf(String.raw`(?:sipariş|iptal|iade|değiş|alerj|order|cancel|refund|allerg)\p{L}*`)
/** As in "baklavanın fiyatı" or "simitler", but not "kargom" or "baklavada". */
const ENDINGS = '(?:l[ae]r)?(?:[sy]?[iu])?(?:n?[iu]n)?'

const isSerious = (text: string) =>
  SERIOUS.test(plainLetters(text)) || isComplaint(text) || qualitiesIn(text).length > 0

const thingsIn = (text: string) => wordsIn(plainLetters(text)).map((word) => patternOf(word, ENDINGS))

/**
 * Whether a piece holds nothing else than these words. From each place it is read once: with a word that stands in two
 * of the lists, one expression for the whole piece would try twice as many ways at each "ne" of "ne ne ne".
 */
function isMadeOf(piece: string, words: string[]): boolean {
  const patterns = words.map((word) => new RegExp(`(?:${word})(?: |$)`, 'uy'))
  const places = new Set([0])
  for (const place of places) {
    for (const pattern of patterns) {
      pattern.lastIndex = place
      if (pattern.test(piece)) places.add(pattern.lastIndex)
    }
  }
  return places.has(piece.length)
}

/**
 * Whether nothing is left of a message beside greetings and ordinary questions about price, stock, place, hours and
 * delivery. Complaints, orders and worries have more ways to be said than any list of words could hold, so whatever
 * is not known to be harmless needs a person. `things` are the names of products, of which it may name one, and
 * `keywords` those of the rule, whose `reply` may name the places that it delivers to.
 */
export function isPlainQuestion(message: string, things: string[], keywords: string[], reply = ''): boolean {
  if (isSerious(message)) return false
  const pieces = plainLetters(message)
    .replace(KIND_FACE, ' ')
    .replaceAll("'", '')
    .replace(/(?<=\d)-?(?=\p{L})|(?<=\p{L})-?(?=\d)/gu, ' ')
    .split(/[:;!?\n]+|[.,]+(?!\d)/)
    .map((piece) => piece.trim().replace(/\s+/g, ' '))
    .filter((piece) => piece && !isMadeOf(piece, POLITE))
  const known = keywords.filter((keyword) => !isSerious(keyword)).flatMap(thingsIn)
  const places = (reply.match(/\p{Lu}\p{L}+/gu) ?? []).map((place) => patternOf(plainLetters(place)))

  return ['', ...things].some((thing) => {
    const words = [...thingsIn(thing), ...known]
    const isPlain = (piece: string) =>
      QUESTIONS.some(({ core, rest, thing: use }) => {
        const named = use === 'place' ? places : use ? words : []
        return (
          anyOf(...core).test(piece) &&
          (use !== 'must' || (named.length > 0 && anyOf(...named).test(piece))) &&
          isMadeOf(piece, [...core, ...rest, ...POLITE, ...named])
        )
      })
    return pieces.every(isPlain)
  })
}
