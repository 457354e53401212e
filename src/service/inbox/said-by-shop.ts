import { turkeyDay, weekdayOf } from '#locale/dates.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import { DAY_NAMES, WEEKDAY, withDaysNamed } from '#service/velko/read-times.ts'
import { askedWordsIn, isFormOf, isNumber, patternOf, wordsIn } from './asked-thing.ts'
import { GREETING, HOURS } from './customer-words.ts'

// What a model answers without a person is made of the shop's words and of those that any shop says to anybody. So no list
// needs to know which streets, people, goods and services it may invent.

/** What any shop says, in `plainLetters`: these as they stand, and the nouns below in all their forms. */
const PARTICLES = `
  evet hayir tabii tabi elbette kesinlikle maalesef malesef ne yazik ki ya da de ve ile ise bile hem ama ancak fakat
  gibi gore kadar uzere uzeri ustu alti olarak sonra once itibaren an anda hala yine tekrar zaman bu su o
  bunun bir iki en az cok daha biraz kisa surede yaklasik ortalama yalniz yalnizca sadece tam tamamen toplam lutfen
  dogrudan uygun degil var yok mevcut lazim gerek yeterli gecerli acik kapali kapaliyiz acigiz hazir mi mu diger baska
  gule kolay mutlu guzel harika detayli uzerinden tl no bkz https www dm kac nasil olan olmak olalim olur olsun olmaz verelim
  yapalim arayalim gorusmek ederim eder gelir surer gerekir gerekmez gecer baslar biter yazin yiyin kullanin kalin gelmeden
  etmeyin varsa yuzden`
const NOUNS = `
  siz biz bura ora simdi isim ism hepsi memnuniyet mutluluk sevgi saygi tesekkur rica ilgi soru mesaj yorum bilgi
  detay yardim yardimci iletisim ihtiyac anlayis afiyet keyif musteri whatsapp instagram profil link telefon numara
  gun saat dakika hafta sabah ogle aksam gece bugun yarin son ara ic iceri hizmet calisma mesai acilis kapanis dukkan
  magaza adres konum kapi yol mahalle cadde sokak bulvar urun siparis alisveris fiyat ucret tutar adet tane lira
  stok cesit raf reyon depo secenek imkan el teslim gonderim kabul donus gorusme ziyaret fotograf`

/** Verbs tell little beside their nouns, unless they tell of a deed ("ayırdık") or promise one ("getiririz"). */
const VERBS = [
  String.raw`(?!gel)\p{L}{2,}(?:[iu]yor(?:uz|lar)?|[aeiu]rs[ae]|[iu][ln][iu]r|m[ae]kt[ae]n?|m[ae]m[iu]z)`,
  // Of the customer: "yazarsanız", "gelebilirsiniz", "istediğiniz", "vermeniz".
  String.raw`\p{L}{2,}(?:s[aei]n[iu]z|sunuz|(?:[dt][iu]|[ae]c[ae])g[iu]n[iu]z\p{L}*|m[ae]n[iu]z\p{L}*)`,
  '(?:bekl|ed|dil|ist)eriz|duyariz|oluruz|seviniriz|gorusuruz',
]
/** "Yazar mısınız?", "her zaman bekleriz", but "her çeşidi var" is a promise. */
const COURTESY = /(?<!\p{L})\p{L}+r m[iu]s[iu]n[iu]z|her zaman/gu

/** Some of it is also sold: "evet, telefon var" is no yes to whoever asks for a case. */
const SOLD = /^(?:fotograf|kapi|profil|saat|su|telefon)/

const wordsOf = (list: string) => list.trim().split(/\s+/)
const SAYS_NOTHING = new RegExp(
  `^(?:${[...wordsOf(PARTICLES), ...wordsOf(NOUNS).map((noun) => patternOf(noun)), ...VERBS, GREETING.source].join('|')})$`,
  'u',
)
/** "Kartla", "buradayız", "mevcuttur". */
const withoutLast = (word: string) => word.replace(/(?<=\p{L}{3})(?:y?l[ae]|d[ae]y[iu]z|[dt][iu]r)$/u, '')

const saysNothing = (word: string) => [word, withoutLast(word)].some((each) => SAYS_NOTHING.test(each))
export const namesGoods = (word: string): boolean => SOLD.test(word) || !saysNothing(word)

export const DENIAL = anyOf(
  String.raw`(?:tüken|kalmad|bitti|bitmiş|yok|değil|kapalı|maalesef)\p{L}*|\p{L}+m(?:[ıiuü]yo|[ae]z)\p{L}*|sold out`,
)
export const FREE = anyOf(String.raw`(?:ücretsiz|bedava)\p{L}*|free`)
/** Who is told when a parcel sets out does not know when it comes. */
export const SETS_OUT = anyOf(String.raw`kargo(?:ya|lan)\p{L}*|yola çık\p{L}*`)
/** Who closes at six is open, but not "sabaha kadar". "İyi geceler" only greets. */
const HALF_OF_DAY = /(?:sabah|aksam|gece)(?!l[ae]r(?!i))/g
/** "Havlu getirin" tells what the customer does, and not that the shop has any. */
const OF_CUSTOMER = /(?:getir|gel|ver|yaz|ara|gonder|at|al)(?:[iu]n|[iu]n[iu]z)(?!\p{L})/u
const SPEAKS_TO_CUSTOMER = /\p{L}{3}n[iu]z|(?:getir|gel|ver|yaz|ara|gonder|at|al)[iu]n(?!\p{L})/u
/** Whether a part of a reply speaks of whom the shop's words do. */
export const isOfSame = (part: string, text: string): boolean =>
  SPEAKS_TO_CUSTOMER.test(part) || !OF_CUSTOMER.test(text)
/** Says yes or no, that there is something, that it is free, harmless or done. */
export const ANSWER = anyOf(
  String.raw`evet|olur|tabii?|tamam(?:dır)?|elbette|peki|kabul|anlaştık|hay ?hay|uygun(?:dur)?|memnuniyetle`,
  String.raw`(?:var|yok|mevcut|açı[kğ]|kapalı|tüken|ücretsiz|bedava|dahil)\p{L}*|maalesef`,
  String.raw`(?:ayır|hazırla|yolla|gönder)d[ıi]k|sorun|zarar\p{L}*|gönül`,
  'yes|yeah|sure|ok(?:ay)?|deal|agreed|of course|certainly|no problem|reserved|sent|packed|prepared|safe',
)

/** Two longer words are the same by their beginning, whatever their endings. */
export const isSame = (word: string, other: string) =>
  (/^.{6}/.test(other) && word.length > 5 && word.startsWith(other.slice(0, 5))) ||
  [word, withoutLast(word)].some((each) => isFormOf(each, other) || isFormOf(other, each))

const NAMES_DAY = new RegExp(WEEKDAY)
const WHEN_OPEN = /aci[gkly]|kapa[nt]|\d ?[-–] ?\d/
const OF_HOURS = /aci[gkl]|\d ?[-–] ?\d|\d\.\d\d/
const LIMITED = /ucretsiz|bedava|free|indirim|uzeri(?!ne)|ustu|en az|minimum/
const SENTENCE_END = /[;!?\n]|\.(?!\d)/
const PART_END = /,(?!\d)| ama /

/** Of a text of `plainLetters`. "09.00" is "9". */
export const termsIn = (part: string): string[] =>
  wordsIn(part).map((word) => (isNumber(word) ? String(Number(word)) : word))

/** "Montaj 250 TL, ölçü ücretsiz" says two things, but "halı yıkıyoruz, metrekaresi 90 TL" one. */
function partsOf(sentence: string): string[] {
  const letters = withDaysNamed(sentence)
  const isOne =
    termsIn(letters).filter(isNumber).length < 2 &&
    ![DENIAL, FREE, NAMES_DAY].some((each) => each.test(letters))
  return isOne ? [letters] : letters.split(PART_END)
}

/** Those that not every shop says. */
export const claimsIn = (part: string): string[] =>
  termsIn(part.replace(COURTESY, ' ')).filter(
    (word) => DAY_NAMES.includes(word) || !(saysNothing(word) || DENIAL.test(word)),
  )

/** Each part of what the shop says, and its other words: those of its cards, its name and its address. */
export function readTold(words: string, facts: string[]) {
  const sentences = words.split(SENTENCE_END).map(partsOf)
  const parts = sentences.flat()
  const otherDays = DAY_NAMES.filter((day) => !parts.some((part) => termsIn(part).includes(day)))
  const cards = facts.map((fact) => [withDaysNamed(fact)])
  return [...sentences, ...cards].flatMap((sentence) =>
    sentence.map((text) => ({
      text,
      sentence,
      // "9–18 açığız, pazar kapalıyız" speaks of the other days first.
      known: [...termsIn(text), ...(WHEN_OPEN.test(text) && !NAMES_DAY.test(text) ? otherDays : [])],
      // "1.000 TL üzeri Kadıköy’e kargo ücretsiz" promises more without its sum, or its place.
      limits:
        !cards.includes(sentence) && LIMITED.test(text)
          ? claimsIn(text).filter((word) => !/[iu]p$/.test(word))
          : [],
    })),
  )
}

/** Of a text with its days named, as `readTold` reads the shop's. */
export const partsOfReply = (letters: string): string[] =>
  letters.split(SENTENCE_END).join(',').split(PART_END)

/**
 * Whether each part of a reply is said in one part of what the shop says, with its days and figures, and neither turned
 * round. A bare "evet" says what the question does. An English reply has other words, and waits for a person.
 */
export function isSaid(reply: string, question: string, words: string, facts: string[]): boolean {
  const told = readTold(words, facts)
  const asked = claimsIn(askedWordsIn(withDaysNamed(question)).join(' '))
  const isOfToday = HOURS.test(plainLetters(question)) && !NAMES_DAY.test(asked.join(' '))
  if (isOfToday) asked.push(DAY_NAMES[weekdayOf(turkeyDay(Date.now()))]!)

  const letters = withDaysNamed(reply)
  const terms = termsIn(letters)
  const isAboutNothing = claimsIn(letters).length + asked.length === 0
  function isPartSaid(part: string): boolean {
    const claims = claimsIn(part)
    if (claims.length === 0 && !ANSWER.test(part)) return true
    if (isAboutNothing) return false
    if (claims.every(isNumber)) claims.push(...asked)
    if (!terms.some(isNumber)) claims.push(...(plainLetters(`${question} ${part}`).match(HALF_OF_DAY) ?? []))
    return told.some(
      ({ text, known, limits }) =>
        DENIAL.test(text) === DENIAL.test(part) &&
        [FREE, OF_HOURS].every((each) => each.test(text) || !each.test(part)) &&
        (SETS_OUT.test(letters) || !SETS_OUT.test(text)) &&
        isOfSame(part, text) &&
        claims.every((claim) => known.some((term) => isSame(claim, term))) &&
        limits.every((limit) => [...terms, ...asked].some((term) => isSame(limit, term))),
    )
  }
  return partsOfReply(letters).every(isPartSaid)
}
