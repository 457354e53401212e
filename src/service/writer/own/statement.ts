import { anyOf, plainLetters } from '#locale/letters.ts'

/**
 * What is typed as a product's name is sometimes the message itself, or a thing that nobody cheers. To a `greeting` or a
 * word of mourning nothing is added.
 */
export type Statement = 'news' | 'vacancy' | 'solemn' | 'greeting'

const DEATH =
  'vefat\\p{L}*|cenaze\\p{L}*|taziye\\p{L}*|başsağlığı|başımız sağ ?olsun|funeral|condolences?|passed away'
export const KIN = String.raw`(?:\p{L}*anne|\p{L}*baba|dede|nine|eşi|kardeşi|abi|abla|amca|dayı|hala|teyze|kuzeni|oğlu|kızı|kayın\p{L}+)m(?:[ıiuü]z)?`
/** Without its dots "öldü" would be "oldu", and "babam mutlu oldu" no loss. */
const LOST = new RegExp(`(?<!\\p{L})${KIN}(?:[ıiuü] kaybetti| rahmetli ol| (?:\\p{L}+ )?öl(?:dü|müş))`, 'u')
/** Somebody has just lost a person. */
export const isBereaved = (text: string) =>
  anyOf(DEATH).test(plainLetters(text)) || LOST.test(text.toLocaleLowerCase('tr'))
const MOURNING = anyOf(DEATH, 'anıyoruz|10 kasım|in (?:loving )?memory|rest in peace')
const GREETING = anyOf(
  '(?:kutlu|mübarek|geçmiş|hayırlı) olsun|iyi (?:bayramlar|seneler|yıllar|tatiller|haftalar|pazarlar)',
  'mutlu (?:yıllar|bayramlar|pazarlar)|hayırlı (?:cumalar|kandiller|ramazanlar|bayramlar)|günaydın',
  'teşekkürler|teşekkür ederiz|dileriz|kutlarız',
  'happy (?:new year|holidays|easter|eid|\\S+ day)|merry christmas|eid mubarak|good morning|thank you',
)
/** The name of a day, with nothing after it: "Anneler Günü buketi" is a bouquet. */
const OCCASION = anyOf(
  '(?:bayram(?:ı|ımız|ınız)?|yılbaşı|ramazan)(?: (?:gecesi|arifesi|başlangıcı))?$',
  '(?:kandili|kadir gecesi|yeni yıl|yıl ?dönümü(?:müz)?|zaferi|nevruz|hıdırellez)$',
  '(?:anneler|babalar|sevgililer|öğretmenler|kadınlar|anma|dayanışma|birlik|dünya .+) günü$',
  "(?:(?:mother|father|valentine|teacher|women|children|new year)'?s'?|republic|victory|labou?r|independence|unity|sports) day$",
  "(?:new year|christmas|easter|eid(?: al-\\p{L}+)?)(?:(?:'s)? eve)?$|(?:ramadan|anniversary)$",
)
const NATIONAL_DAY = anyOf('^(?:23 nisan|1 mayıs|19 mayıs|15 temmuz|30 ağustos|29 ekim|18 mart|8 mart)$')
const SOLEMN = anyOf(
  '(?:mezar|kabir|kabri|kefen|tabut|mevli[td]|merhum|rahmetli|deprem|hayrına)\\p{L}*|hayır (?:için|lokması)|defin|hasta (?:bezi|yatağı)|tekerlekli sandalye',
  '(?:grave|head|tomb)stones?|graves?|coffins?|caskets?|urns?|memorial|cemetery|sympathy|earthquake|wheelchairs?',
)
const VACANCY = anyOf(
  'maaş\\p{L}*|yevmiye|eleman|personel|iş ilanı|aranıyor|aranmaktadır|(?:tam|yarı) zamanlı',
  'salary|wages?|hiring|vacancy|(?:staff|help) wanted|(?:full|part)[- ]time',
)
/** A Turkish sentence ends with its verb, and an English one about the shop begins with "we". */
const NEWS = anyOf(
  '\\p{L}+[ıiuü]yoruz|\\p{L}+(?:[ıiuü]yor|y[ıiuü]z|[ae]c[ae][ğk](?:[ıi]z|t[ıi]r))$',
  '(?:açığız|bekleriz|kapalı(?:dır)?|açıktır|açıldık?|başladık?|geldi|taşındık|değişti|bitti|tükendi|lazım|var|yok|öde|bedava|\\d hediye)$',
  '^we|^closed|now (?:open|hiring)|(?:is|are) (?:back|here|open|closed)|(?:has|have) (?:arrived|moved)|sold out|(?:wanted|needed)$',
)

const wordsOf = (name: string) => plainLetters(name).replace(/(?<!\P{L})\P{L}+$/u, '')

/** "Anneler Günü", "29 Ekim". */
export const namesDay = (name: string) => [OCCASION, NATIONAL_DAY].some((days) => days.test(wordsOf(name)))

/** Nothing for the name of a thing like any other. */
export function readStatement(name: string, notes: string): Statement | undefined {
  const all = plainLetters(`${name} ${notes}`)
  if (MOURNING.test(all)) return 'greeting'
  if (SOLEMN.test(all)) return 'solemn'
  const words = wordsOf(name)
  // A greeting in front of a noun is what is written on the thing: "İyi bayramlar kurabiyesi".
  const greeting = GREETING.exec(words)
  if (greeting && words.endsWith(greeting[0])) return 'greeting'
  if (namesDay(name)) return 'greeting'
  if (VACANCY.test(all)) return 'vacancy'
  return NEWS.test(words) ? 'news' : undefined
}
