// The words by which the notes tell what customers are not to read. The patterns are for `plainLetters`.
import { anyOf } from '#locale/letters.ts'

const oneOf = (...words: string[]) => `(?:${words.join('|')})`

/** What a post can tell of the shop and of others. The patterns take any ending. */
const KINDS = {
  price:
    'fiyat|ücret(?!siz)|para(?=y[ıi]|s[ıi]|m[ıi]z| )|rakam|kira(?=y[ıi]|s[ıi]| )|toptan[ıi]|maliyet|(?:alış|satış)(?=[ıi]| )|tutar[ıi]|bedel(?!siz)',
  place: 'adres|konum',
  emoji: 'emoji',
  hashtags: 'hashtag|etiket',
  phone: 'telefon|(?<!\\d )numara|hatt[ıi]m[ıi]',
  name: 'isi?m|ad(?=[iı]|lar| )|san(?=ını)|soyad|soyisim|marka|firma',
}

/** "Yazma", "yazılmasın", "yazmayalım", "yazmadan", "yazmana gerek yok", "yazmazsan", "yazmıyoruz". */
const NOT = `(?:[iu]?[ln])?m(?:[ae]${oneOf(
  's[iu]n(?:l[ae]r)?|y[ae]l[iu]m|y[iu]n(?:[iu]z)?|d[ae]n|[ny][ae] gerek yok|n[iu] istemi\\p{L}*|z?s[ae][nk]?',
  'm[ae]n (?:lazım|gerek)\\p{L}*|y[ae]c[ae][kğ]\\p{L}*|k (?:yok|istemi\\p{L}*)',
)}?|[iu]yoru[mz])`
const DO_NOT_TELL = `(?:yaz|söyle|belirt|göster|paylaş|anlat|açıkla|geçir|yayınla|bahset|söz et|değin|duyur|etiketle|an|karıştır|konuş|gör|bil|duy)${NOT}`
const DO_NOT_SAY = `de${NOT}`
/** Of any verb: "çıkmasın", "duyurmayalım". */
const MAY_IT_NOT = '(?!kaçır|unut)\\p{L}+m[ae](?:s[iu]n(?:l[ae]r)?|y[ae]l[iu]m)'
const DO_NOT_USE = `(?:ver|koy|ekle|kullan|geç|gir|dokun|görün|gözük|çık|ol|at|yer al|(?!dert|merak)\\p{L}+ et)${NOT}`
/** Of any verb too, but for what is said to customers: "bu fiyatı kaçırmayın". */
const DO_NOT = `(?!kaçır|unut|bak|inan|aldan|san|düşün|bekle)\\p{L}+m[ae](?:y[iu]n(?:[iu]z)?)?`
const KEEP =
  '(?:gizli|saklı)(?: (?:kal|tut|ol|dur)\\p{L}*)?|aramızda(?: (?:kal|dur)\\p{L}*)?|bizde (?:kal|dur)\\p{L}*|(?:sakla|gizle)(?:y[ae]l[iu]m)?|sana (?:yaz|söyl)[iu]yorum'
const LEAVE_OUT =
  '(?:[sb][ei]nde )?kalsın|(?:atla|sil|çıkar|(?:es |pas )?geç|boş ?ver|boş bırak)(?:y?[ae]l[iu]m)?|gerek(?:siz|mez|miyor)|(?:lazım|şart) değil'
const NOT_WANTED = 'istem(?:iyoru[mz]|em|ez)|gerek yok'
const LET_ASK = '(?:sor(?:ul)?|al|öğren|merak et)s[iu]n(?:l[ae]r)?'

const BUT = '(?:ama|aman|fakat|ancak|lütfen|sakın|but|please)'
export const SAYS_NOTHING = anyOf(`^(?:(?:${BUT}|bu|bunu|onu|şunu|fiyat[ıi]?(?!:)|its)\\P{L}*)*$`)
const THAT = '(?:onu|bunu|ondan|bundan|şunu|bunları|onları)'
const PEOPLE = '(?:müşteri|kimse|herkes|rakip)\\p{L}*'
const BETWEEN = `(?: ${oneOf(
  "\\d[\\d.,]*(?: tl)?|d[ae]|aman?|belli|hiç|sadece|sakın|asla|lütfen|falan|diye|(?:dm|mesaj|özel)'? ?(?:d[ae]n|la)",
  PEOPLE,
)})*`
/** Also the verb of "fiyat vermeden anlat". */
const AFTER =
  '(?: (?:lütfen|sakın|please|pls|(?:da |de )?(?:iyi )?olur(?: mu)?|sevinirim|yaz|anlat|paylaş|tanıt))*'

/** "Kime yaptığımızı". */
const REPORTED = '(?:[dt][iu]g|[ae]c[ae]g)[iu](?:m|m[iu]z)?(?:n?[iu])?'
const ASKED = `(?:kaç|ne kadar|kim|nere)\\p{L}*(?: \\p{L}+){0,2} \\p{L}+${REPORTED}`
/** With whose it is, and what stands for it: "müşterinin adı", "fiyat konusuna", "fiyat kısmını". */
const named = (...nouns: string[]) =>
  `(?:\\p{L}+ki )?(?:(?!(?:için|uzun|altın) )[\\p{L}']+[iu]n |(?:kaç|müşteri|ürün|geliş|usta|dükkan|mağaza|ev|iş|cep|wp|whatsapp|instagram) )?${oneOf(...nouns)}\\p{L}*(?: \\p{L}+[iu](?:n[iuae]|nd[ae]n))?`
const SECRET = named(...Object.values(KINDS))
const THING = named(...Object.values(KINDS), 'link|sayı|tarih|bilgi')
/** "Cep numaramı", "müşterinin ismini ve adresini", "kaç para olduğunu". */
const THINGS = `(?:${THING}(?:(?:,| ve| veya| ya da)? ${THING}){0,3}|${ASKED})`
/** What people are called by, and as an object: "kaptanı", "dayımı", "Hasan abiden". */
const CALLED =
  '(?:hanım|amca|teyze|hoca|usta|gelin|damat|öğretmen|doktor|abla|dayı|yenge|kaptan|reis|komşu|kardeş)'
const SOMEBODY = `(?:${CALLED}|müşteri|abi|bey)(?:[iu]?m(?:[iu]z)?)?(?:l[ae]r)?(?:y?[iu]|[dt][ae]n)(?!\\p{L})`
/** "Yayınevini", "yüzünü", "kampanyayı", "indirimden" and "defolu diye", but not "kırmızı yazma". */
const OBJECT = oneOf(
  "(?!(?:samimi|kırmızı|ondan|bundan) )\\p{L}{2,}(?:(?:[iu][mnz]|y|l[ae]r)[iu]|'y?[iu]|'?[dt][ae]n(?= (?:bahset|söz et))|(?= diye))",
  SOMEBODY,
)
const AMOUNT = '\\d[\\d.,]* ?(?:tl|lira\\p{L}*)?'

/** Alone or as an object, unlike "bu fiyata". */
const PRICE = oneOf(
  '(?<!(?:bu|iyi|uygun|özel|\\p{L}+l[iu]) )(?:fiyat|ücret|rakam)(?:(?:l[ae]r)?(?:[iu]m[iu]z)?[iu](?:n[iu])?|t[ae]n)?|para(?:s[iu](?:n[iu])?|m[iu]z[iu])',
  '(?:kaça|ne(?: kadara?)?) (?:sat|al|ver|yap|iste)[dt][iu]\\p{L}*',
)
/** Beside a price: what customers are told of it, and the wish to print it, "fiyatı uygun" and "fiyatı yaz". */
const FOR_CUSTOMERS = oneOf(
  'uygun|ucuz|pazarlık|iyi|güzel|aynı|liste|siz|\\p{L}+(?<!m[ae]y)[iuae]n[iu]z',
  'art|yüksel|değiş|düş|in[dm]|kır|gelm|kaç|şaşır|bak|inan|san|aldan|bekle|bulma|kork|harca|öde|üzül|dert|merak',
  'unutma|vurgula|mutlaka|(?<=fiyat[iu]?(?: d[ae])? )olsun|dikkat|öne|başa|başta|ortada|sona|sonda|(?:belli|dahil|ilave) (?:et|ol)(?!m)',
  '(?:yaz|söyle|belirt|göster|gör|paylaş|ekle|koy|ver|bil|duy|geç(?=s))(?:[iu]?[ln])?(?:y?[ae]l[iu]m|s[iu]n(?:l[ae]r)?)?(?!\\p{L})',
)
const BESIDE_PRICE = `(?: (?!${FOR_CUSTOMERS}|${Object.values(KINDS).join('|')})\\p{L}+){0,2}`
const WISH = `(?!${FOR_CUSTOMERS})(?:${DO_NOT}|\\p{L}{2,}(?:s[iu]n(?:l[ae]r)?|[ae]l[iu]m|c[ae]ğ[iu]m| et| kal| tut| bırak)|unut|sus|${KEEP})`
const SECRET_REFUSED = oneOf(
  `(?<thing>${SECRET}|${ASKED})${BETWEEN} (?:${LEAVE_OUT})`,
  // A case makes it an object: "adını açma" is a refusal, while "isim kazıma" is a service.
  `(?<thing>${SECRET}(?<=[^l][iu]|[dt][ae]n)|${ASKED})${BETWEEN} (?:${DO_NOT}|\\p{L}+m[ae]y[iu] unut)`,
  // Whoever speaks of a price without giving it, and wishes anything but to print it, wants it hidden.
  `(?:kim\\p{L}* )?(?<thing>${PRICE})${BESIDE_PRICE} ${WISH}`,
)

const DONT =
  "(?:don'?t|do not|never) (?:use|add|write|show|mention|include|put|give|say|share|post|name|tell(?: them| people| anyone)?)"
const WHOSE = "(?:the|any|an?|h[ie][rs]|their|my|our|customer'?s?)"
const ENGLISH_THING =
  '(?:(?:price|cost|emoji|hashtag|name|brand|address|phone(?: number)?)(?:e?s)?|how much(?: (?:it|this|that|they|we|costs?|is|are|charge))*|who(?: (?:it|this|that|is|was|bought|ordered|made|for))*|him|her|them)'
const AWAY = '(?:secret|private|hidden|out|off|to yourself|between us)'

/** A refusal with what it refuses: a `thing`, or "that" which was said before. */
export const REFUSAL = anyOf(
  `(?:${BUT} )*${oneOf(
    `(?<thing>${THINGS})${BETWEEN} (?:${DO_NOT_TELL}|${DO_NOT_USE}|${MAY_IT_NOT}|${KEEP}|${NOT_WANTED}|${LET_ASK})`,
    SECRET_REFUSED,
    // "Yazma fiyatı".
    `${DO_NOT_TELL} (?<thing>${THING})(?=[^\\p{L}\\d]*$)`,
    `^(?<thing>(?!.*${ASKED}).*${REPORTED})${BETWEEN} (?:${DO_NOT_TELL}|${MAY_IT_NOT}|${KEEP})`,
    `(?<thing>${OBJECT}|${AMOUNT}|\\p{L}+(?= ${DO_NOT_SAY}))${BETWEEN} (?:${DO_NOT_TELL}|${KEEP}|${DO_NOT_SAY})`,
    `(?:${BUT}|${THAT}|${PEOPLE})${BETWEEN} (?:${DO_NOT_TELL}|${KEEP}|${LET_ASK})`,
    `${THAT} (?:ekle|koy|ver|belli et)m[ae]`,
    `^${DO_NOT_SAY}|(?:aramızda|bu sende) kalsın|^gizli(?! \\p{L})|sana (?:yaz|söyl)[iu]yorum`,
    '(?<thing>emoji|fiyat)s[iı]z(?: (?:olsun|koy))?|(?<thing>isim)siz (?:olsun|yaz|paylaş)|(?<thing>emoji|fiyat|isim|ad soyad|müşteri (?:adı|ismi)) yok',
    // In English the thing follows the verb.
    `(?:no|without|skip|hide|omit|leave out|${DONT})(?: ${WHOSE})* (?<thing>${ENGLISH_THING}(?:(?:,| or| and) ${ENGLISH_THING})*)(?! (?:increase|rise|change))`,
    `(?:keep|leave) (?:${WHOSE} )?(?<thing>${ENGLISH_THING}) ${AWAY}`,
    `(?:${WHOSE} )?(?<thing>${ENGLISH_THING}) (?:(?:is|stays) (?:secret|private|between us)|stays out)`,
    `${DONT} (?:it|that|this)(?: in)?|keep (?:it|that) ${AWAY}`,
  )}${AFTER}`,
)
/** A refusal ends its clause, and a comma does, except in a list of things. */
export const CLAUSE_END = new RegExp(
  [
    `${anyOf(`(?:${DO_NOT_TELL}|${DO_NOT_USE}|${MAY_IT_NOT}|${SECRET_REFUSED})${AFTER}(?: ${THING}(?=[^\\p{L}\\d]*$))?`).source}[^\\p{L}\\d]*`,
    String.raw`(?<!${anyOf(THING).source}),\s+|(?<!${anyOf('mrs?|ms|dr|av|mah|cad|sok|no').source})\.\s+|[;!?\n]\s+`,
  ].join('|'),
  'gu',
)

const ofKind = (...patterns: string[]) => anyOf(`(?:${patterns.join('|')})\\p{L}*`)
export const REFUSED = {
  price: ofKind(
    KINDS.price,
    'para(?!\\p{L})',
    PRICE,
    'price|cost|how much|kaç(?:a|tan| para| tl| lira)|ne kadar',
    `^${AMOUNT}$`,
  ),
  place: ofKind(KINDS.place, 'address'),
  emoji: ofKind(KINDS.emoji),
  hashtags: ofKind(KINDS.hashtags),
  phone: ofKind(KINDS.phone, 'phone'),
  name: ofKind(
    `(?!adımı|ismimi)(?:${KINDS.name}|ad(?!\\p{L})|kim|name|brand|who|(?:him|her|them)$)`,
    // "Hasan abiden bahsetme" and "müşteriyi yazma" refuse all that tells who it is.
    SOMEBODY,
    "\\p{L}+'(?:y?[iu]|[dt][ae]n)(?!\\p{L})",
  ),
}
/** "Fiyat için dm": who is to ask for the price is not told it. */
export const PRICE_ON_ASKING = anyOf(
  '(?:fiyat|ücret(?!siz))\\p{L}*(?: \\p{L}+){0,2} (?:telefonda|dm|wp|whatsapp|mesaj|özelden|insta|yoruma|soran|sorulunca)\\p{L}*|fiyat\\p{L}* için',
)
/** "Çiçek Sokak 12" and "Gül Mah. Lale Cad. No: 5". */
export const ADDRESS = new RegExp(
  `${anyOf('\\p{L}+ (?:sok(?:ak|ağı)?|sk|cad(?:de(?:si)?)?|mah(?:alle(?:si)?)?|bulvarı|street)').source}\\.?(?: ?(?:no)?[.:]? ?\\d+)?`,
  'gu',
)
export const IS_SERVICE = /^isim yazma$/
export const IS_BRAND = /marka|firma|brand/

/** Whose name it is, or who: "kaptanın adı", "murat'ı". */
export const WHO = /(?<!\p{L})(?<who>\p{L}{3,}?)(?:'\p{L}+|n?[iu]n(?= ))/u
/** Somebody who is spoken of: "Ayşe hanıma", "elif için", "tarçına yaptık", "mehmet seçti", "for Emma". */
export const PERSON = anyOf(
  `(?:${CALLED}|bebe[kğ])\\p{L}*`,
  'abi(?!ye)\\p{L}*|bey(?:e|i|in|den|imiz\\p{L}*)?',
  'müşteri(?! (?:ad|is))(?!\\p{L}*n[iu]n)\\p{L}*|(?:mrs?|ms|miss|dr|for|by) \\p{L}+|(?:seç|iste|beğen|giy)[dt][iu]',
  '\\p{L}+[ae] (?:\\p{L}+ )?\\p{L}+(?:d|(?<=[pkfhçş])t)[iu][km]',
  '(?!(?:nişan|düğün|kına|sünnet|bayram|yılbaşı|mezuniyet|hediye|piknik|okul|ev|iş|kış|yaz|bebek|sipariş|randevu|\\p{L}*g[üu]nü?|\\p{L}+l[ae]r[iı]?) )\\p{L}+ için',
)
/** "Müşterinin ismini" says itself whose. */
export const HAS_OWNER = anyOf("\\p{L}+n[iu]n|müşteri|customer(?:'?s)?")
