/**
 * What is typed as a product's name is sometimes the message itself. `news` may invite questions; to a `greeting`
 * or a word of mourning nothing is added.
 */
export type Statement = 'news' | 'greeting'

const anyOf = (...phrases: string[]) => new RegExp(`(?<!\\p{L})(?:${phrases.join('|')})(?!\\p{L})`, 'u')

const MOURNING = anyOf(
  'vefat\\p{L}*|cenaze\\p{L}*|taziye\\p{L}*|başsağlığı|başımız sağ ?olsun|anıyoruz|10 kasım',
  'funeral|condolences?|in (?:loving )?memory|passed away|rest in peace',
)
const GREETING = anyOf(
  '(?:kutlu|mübarek|geçmiş|hayırlı) olsun|iyi (?:bayramlar|seneler|yıllar|tatiller|haftalar|pazarlar)',
  'mutlu (?:yıllar|bayramlar|pazarlar)|hayırlı (?:cumalar|kandiller|ramazanlar|bayramlar)|günaydın',
  'teşekkürler|teşekkür ederiz|dileriz|kutlarız',
  'happy (?:new year|holidays|easter|eid|\\S+ day)|merry christmas|eid mubarak|good morning|thank you',
)
/** A Turkish sentence ends with its verb, and an English one about the shop begins with "we". */
const NEWS = anyOf(
  '\\p{L}+(?:[ıiuü]yor(?:uz)?|y[ıiuü]z|[ae]c[ae][ğk](?:[ıi]z|t[ıi]r))$',
  '(?:açığız|bekleriz|kapalı(?:dır)?|açıktır|açıldık?|başladık?|geldi|taşındık|değişti|bitti|tükendi)$',
  '^we|^closed|now (?:open|hiring)|(?:is|are) (?:back|here|open|closed)|(?:has|have) (?:arrived|moved)|sold out',
)

/** Both texts in lower case. Nothing for the name of a thing. */
export function readStatement(name: string, notes: string): Statement | undefined {
  if (MOURNING.test(`${name} ${notes}`)) return 'greeting'
  const words = name.replace(/\P{L}+$/u, '')
  // A greeting in front of a noun is what is written on the thing: "İyi bayramlar kurabiyesi".
  const greeting = GREETING.exec(words)
  if (greeting && words.endsWith(greeting[0])) return 'greeting'
  return NEWS.test(words) ? 'news' : undefined
}
