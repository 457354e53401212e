import { anyOf, plainLetters } from '#locale/letters.ts'
import { BEREAVED } from '#service/writer/own/statement.ts'

// Patterns for what customers write, as `anyOf` takes them.

/** Asks for a price. The same words also ask until when, how long or how large: "uzunluğu ne kadar". */
export const HOW_MUCH = String.raw`kaça(?! ka(?:dar|p[ae]))|kaçtan başl\p{L}*|kaç (?:para|lira|tl)\p{L}*|(?<!(?:l[ıu]ğ[ıu]|çapı|süresi|tarihi) )ne ?ka?da?r(?:dı|dır)?(?! (?:sür|dayan|zaman|güzel|büyük|küçük))`

export const PRAISE = String.raw`(?:harika|mükemmel|enfes|nefis|lezzetli|bayıld|beğendi|muhteşem|şahane|efsane|süper|teşekkür)\p{L}*|çok güzel\p{L}*|(?:ellerinize|elinize) sağlık|delicious|amazing|great|loved?|thanks?`

// The rest is for a text of `plainLetters`.

export const PRICE = anyOf(String.raw`(?:fi?yat|fiat|ücret)\p{L}*|fyt`, HOW_MUCH, 'prices?|costs?|how much')

export const STOCK = anyOf(
  String.raw`(?:var|kaldı|duruyor|satıldı|bulunur|tükendi|bitti|geldi|stokta) ?m[ıu]\p{L}*|mevcut\p{L}*|sto[kğ]\p{L}*|satışta|(?:sat|bulun)[ıiuü]yo\p{L}* ?m[ıu]\p{L}*`,
  'in stock|available|do you have|any left|sold out',
)

/** Asks for some work: "keratin yapıyor musunuz", "tamir eder misiniz", "ne zaman yaparsınız". */
const SERVICE = anyOf(
  String.raw`\p{L}+(?:[ıiuü]yo\p{L}* ?m[ıu]|r ?m[ıu]s[ıu]n)\p{L}*`,
  String.raw`ne zaman \p{L}+rs[ıu]n[ıu]z`,
)

/** As people type them on a phone. */
export const POLITE = [
  'merhaba(?:lar)?|meraba|mrb|selam(?:lar)?|slm|gunaydin|iyi|gunler|aksamlar|geceler|calismalar|kolay gelsin|hayirli isler',
  'acaba|lutfen|rica (?:ederim|etsem)|tesekkur(?:ler| ederim)?|tsk|sagolun|bi(?:r)? sey sor(?:acaktim|abilir ?miyim)',
  'hocam|abi|abla|hanim|bey|efendim|usta|hello|hi|hey|good (?:morning|evening)|please|thanks|thank you',
]

/** What a question is about stands before the first of these, if anywhere. */
export const QUESTION = new RegExp([PRICE, STOCK, SERVICE].map(({ source }) => source).join('|'), 'u')

const KIN = String.raw`(?:\p{L}*anne|\p{L}*baba|dede|nine|eşi|kardeşi|abi|abla|amca|dayı|hala|teyze|kuzeni|oğlu|kızı|kayın\p{L}+)m(?:[ıiuü]z)?`
const LOSS = new RegExp(
  `${BEREAVED.source}|${anyOf('rahmetli (?:oldu|olmuş)', `${KIN}[ıiuü] kaybetti[km]`).source}`,
  'u',
)
/** Without its dots "öldü" would be "oldu", and "babam mutlu oldu" no loss. */
const DIED = new RegExp(String.raw`(?<!\p{L})${KIN}(?: \p{L}+)? öl(?:dü|müş)(?!\p{L})`, 'u')

/** Somebody has lost a person. */
export const isBereaved = (text: string) =>
  LOSS.test(plainLetters(text)) || DIED.test(text.toLocaleLowerCase('tr'))
