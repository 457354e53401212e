import { plainLetters } from '#locale/letters.ts'
import { patternOf, wordsIn } from './asked-thing.ts'
import { GREETINGS, TITLES } from './customer-words.ts'
import { isFormOf } from './fitting-rule.ts'

// A reply that nobody reads before it goes is made of the shop's words and of those that any shop says to anybody. So no
// list needs to know which streets, people, goods and services a model may invent.

/** What any shop says, in `plainLetters`: these as they stand, and the nouns below in all their forms. */
const PARTICLES = `
  evet hayir tabii tabi elbette kesinlikle maalesef malesef ne yazik ki ya da de ve ile ise bile hem ama ancak fakat
  icin gibi gore kadar uzere uzeri ustu alti olarak sonra once itibaren an anda hala yine tekrar her zaman bu su o
  bunun bir iki en az cok daha biraz kisa surede yaklasik ortalama yalniz yalnizca sadece tam tamamen toplam lutfen
  dogrudan uygun degil var yok mevcut lazim gerek yeterli gecerli acik kapali acigiz diger baska gule kolay mutlu
  guzel harika detayli uzerinden tl no https www dm kac nasil olan olmak olalim olur olsun olmaz verelim yapalim
  arayalim gorusmek ederim eder gelir surer gerekir gerekmez gecer baslar biter yazin yiyin kullanin kalin gelmeden
  etmeyin varsa yuzden`
const NOUNS = `
  siz biz bura ora simdi isim ism hepsi memnuniyet mutluluk sevgi saygi tesekkur rica ilgi soru mesaj yorum bilgi
  detay yardim yardimci iletisim ihtiyac anlayis afiyet keyif musteri whatsapp instagram profil link telefon numara
  gun saat dakika hafta sabah ogle aksam gece bugun yarin son ara ic iceri hizmet calisma mesai acilis kapanis dukkan
  magaza adres konum yer kapi yol mahalle cadde sokak bulvar urun siparis alisveris fiyat ucret tutar adet tane lira
  stok secenek imkan satis el teslim gonderim kabul donus gorusme ziyaret fotograf`

/** Verbs tell little beside their nouns, unless they tell of a deed ("ayırdık") or promise one ("getiririz"). */
const VERBS = [
  String.raw`\p{L}{2,}(?:[iu]yor(?:uz|lar)?|[aeiu]rs[ae]|[iu][ln][iu]r|m[ae]kt[ae]n?|m[ae]m[iu]z)`,
  // Of the customer: "yazarsanız", "gelebilirsiniz", "istediğiniz", "vermeniz".
  String.raw`\p{L}{2,}(?:s[aei]n[iu]z|sunuz|(?:[dt][iu]|[ae]c[ae])g[iu]n[iu]z\p{L}*|m[ae]n[iu]z\p{L}*)`,
  '(?:bekl|ed|dil|ist)eriz|duyariz|oluruz|seviniriz|gorusuruz',
]
/** "Yazar mısınız?" */
const REQUEST = /\p{L}+r m[iu]s[iu]n[iu]z/gu

const wordsOf = (list: string) => list.trim().split(/\s+/)
const SAYS_NOTHING = new RegExp(
  `^(?:${[...wordsOf(PARTICLES), ...wordsOf(NOUNS).map((noun) => patternOf(noun)), ...VERBS, GREETINGS, TITLES].join('|')})$`,
  'u',
)
/** "Kartla", "buradayız", "mevcuttur". */
const withoutLast = (word: string) => word.replace(/(?<=\p{L}{3})(?:y?l[ae]|d[ae]y[iu]z|[dt][iu]r)$/u, '')

/** Two longer words are the same by their beginning, whatever their endings. */
const BEGINNING = 5
const beginsLike = (word: string, other: string) =>
  Math.min(word.length, other.length) > BEGINNING && word.startsWith(other.slice(0, BEGINNING))
const isSame = (word: string, other: string) =>
  beginsLike(word, other) || isFormOf(word, other) || isFormOf(other, word)

/** The first word that is neither the shop's nor any shop's. An English reply has such words, and waits for a person. */
export function unknownWordIn(reply: string, told: string): string | undefined {
  const known = wordsIn(plainLetters(told))
    .filter((word) => word.length > 1)
    .flatMap((word) => [word, withoutLast(word)])
  const words = wordsIn(plainLetters(reply).replace(REQUEST, ' '))
  const isKnown = (word: string) => SAYS_NOTHING.test(word) || known.some((other) => isSame(word, other))
  return words.find((word) => /^\p{L}{2}/u.test(word) && !isKnown(word) && !isKnown(withoutLast(word)))
}
