// The words by which the notes tell what customers are not to read. The patterns are for `plainLetters`.
import { anyOf } from '#locale/letters.ts'

const oneOf = (...words: string[]) => `(?:${words.join('|')})`

/** "Yazma", "yazılmasın", "yazmayalım", "yazmadan", "yazmana gerek yok", "yazmazsan". */
const NOT = `(?:[iu]?[ln])?m[ae]${oneOf(
  's[iu]n(?:l[ae]r)?|y[ae]l[iu]m|y[iu]n(?:[iu]z)?|d[ae]n|[ny][ae] gerek yok|n[iu] istemi\\p{L}*|z?s[ae][nk]',
)}?`
const DO_NOT_TELL = `(?:yaz|söyle|belirt|göster|paylaş|anlat|açıkla|geçir|yayınla|bahset|duyur|etiketle|an|karıştır|konuş|gör|bil|duy)${NOT}`
const DO_NOT_SAY = `de${NOT}`
/** Of any verb: "çıkmasın", "duyurmayalım". */
const MAY_IT_NOT = '\\p{L}+m[ae](?:s[iu]n(?:l[ae]r)?|y[ae]l[iu]m)'
const DO_NOT_USE = `(?:ver|koy|ekle|kullan|geç|görün|gözük|çık|ol|at|yer al)${NOT}|paylaşmıyoruz`
const KEEP =
  '(?:gizli|saklı)(?: (?:kal|tut|ol|dur)\\p{L}*)?|(?:aramızda|bizde) (?:kal|dur)\\p{L}*|(?:sakla|gizle)(?:y[ae]l[iu]m)?|sana (?:yaz|söyl)[iu]yorum'
const NOT_WANTED = 'istem(?:iyoru[mz]|em|ez)|gerek yok'
const LET_ASK = '(?:sor(?:ul)?|al|öğren|merak et)s[iu]n(?:l[ae]r)?'

const BUT = '(?:ama|fakat|ancak|lütfen|sakın|but|please)'
export const SAYS_NOTHING = anyOf(`^(?:(?:${BUT}|bu|bunu|onu|şunu|fiyat[ıi]?(?!:)|its)\\P{L}*)*$`)
const PEOPLE = '(?:müşteri|kimse|herkes|rakip)\\p{L}*'
const BETWEEN = `(?: ${oneOf(
  "d[ae]|ama|belli|hiç|sadece|sakın|asla|lütfen|falan|diye|bilgisi\\p{L}*|(?:dm|mesaj|özel)'? ?(?:d[ae]n|la)",
  PEOPLE,
)})*`
/** Also the verb of "fiyat vermeden anlat". */
const AFTER = '(?: (?:lütfen|sakın|please|pls|iyi olur|yaz|anlat|paylaş|tanıt))*'

const THING = `(?:\\p{L}+ki )?(?:(?!(?:için|uzun|altın) )\\p{L}+[iu]n |(?:müşteri|ürün|usta|dükkan|mağaza|ev|iş|cep|instagram) )?${oneOf(
  'fiyat|ücret(?!siz)|para(?=y[ıi]|s[ıi]| )|rakam|kira(?=y[ıi]|s[ıi]| )|toptan[ıi]|maliyet|(?:alış|satış)(?=[ıi]| )|emoji|hashtag|etiket|isim|ism|ad(?=[iı]|lar| )|san(?=ını)|soyad|soyisim',
  'marka|firma|adres|konum|telefon|(?<!\\d )numara|link|sayı|tarih|bilgi',
)}\\p{L}*`
/** What a post can tell of the shop and of others, in any form: "cep numaramı", "müşterinin ismini ve adresini". */
const THINGS = `${THING}(?:(?:,| ve| veya| ya da)? ${THING})*`
/** "Yayınevini", "yüzünü", "kampanyayı", "indirimden" and "defolu diye", but not "kırmızı yazma". */
const OBJECT =
  '(?!(?:samimi|kırmızı) )\\p{L}{2,}(?:(?:[iu][mnz]|y|l[ae]r)[iu]|[dt][ae]n(?= bahset)|(?= diye))'
/** "Kime yaptığımızı". */
const REPORTED = '.*(?:[dt][iu]g|[ae]c[ae]g)[iu](?:m|m[iu]z)?(?:n?[iu])?'
const AMOUNT = '\\d[\\d.,]* ?(?:tl|lira\\p{L}*)?'

const DO_NOT =
  "(?:don'?t|do not|never) (?:use|add|write|show|mention|include|put|give|say|share|post|tell(?: them| people| anyone)?)"
const WHOSE = "(?:the|any|an?|h[ie][rs]|their|my|our|customer'?s?)"
const ENGLISH_THING = '(?:price|cost|emoji|hashtag|name|brand|address|phone(?: number)?)(?:e?s)?'

/** A refusal with what it refuses: a `thing`, or "that" which was said before. */
export const REFUSAL = anyOf(
  `(?:${BUT} )*${oneOf(
    `(?<thing>${THINGS})${BETWEEN} (?:${DO_NOT_TELL}|${DO_NOT_USE}|${MAY_IT_NOT}|${KEEP}|${NOT_WANTED}|${LET_ASK})`,
    // "Yazma fiyatı".
    `${DO_NOT_TELL} (?<thing>${THING})(?=[^\\p{L}\\d]*$)`,
    `(?<thing>${REPORTED})${BETWEEN} (?:${DO_NOT_TELL}|${MAY_IT_NOT}|${KEEP})`,
    `(?<thing>${OBJECT}|${AMOUNT}|\\p{L}+(?= ${DO_NOT_SAY}))${BETWEEN} (?:${DO_NOT_TELL}|${KEEP}|${DO_NOT_SAY})`,
    `(?:${BUT}|onu|bunu|şunu|bunları|onları|${PEOPLE})${BETWEEN} (?:${DO_NOT_TELL}|${KEEP}|${LET_ASK})`,
    `^${DO_NOT_SAY}|aramızda kalsın|sana (?:yaz|söyl)[iu]yorum`,
    '(?<thing>emoji|fiyat)s[iı]z(?: (?:olsun|koy))?|(?<thing>isim)siz (?:olsun|yaz|paylaş)|(?<thing>emoji|fiyat|isim|ad soyad) yok',
    // In English the thing follows the verb.
    `(?:no|without|skip|hide|omit|leave out|${DO_NOT})(?: ${WHOSE})* (?<thing>${ENGLISH_THING}(?:(?:,| or| and) ${ENGLISH_THING})*)(?! (?:increase|rise|change))`,
    `keep (?:${WHOSE} )?(?<thing>${ENGLISH_THING}) (?:secret|private|hidden|out)`,
    `${DO_NOT} (?:it|that|this)(?: in)?|keep (?:it|that) (?:secret|private|hidden)`,
  )}${AFTER}`,
)
/** A refusal ends its clause, and a comma does, except in a list of things. */
export const CLAUSE_END = new RegExp(
  [
    `${anyOf(`(?:${DO_NOT_TELL}|${DO_NOT_USE}|${MAY_IT_NOT})${AFTER}(?: ${THING}(?=[^\\p{L}\\d]*$))?`).source}[^\\p{L}\\d]*`,
    String.raw`(?<!${anyOf(THING).source}),\s+|[.;!?\n]\s+`,
  ].join('|'),
  'gu',
)

export const REFUSED = {
  price: anyOf(
    `(?:fiyat|ücret|para|rakam|kira|toptan|maliyet|alış|satış|price|cost)\\p{L}*|kaça|^${AMOUNT}$`,
  ),
  place: /adres(?!in)|konum(?!un)|address/,
  emoji: /emoji/,
  hashtags: /hashtag|etiket/,
  phone: /telefon|numara|phone/,
  name: anyOf('(?!adımı|ismimi)(?:isi?m|ad[iı]|soyad|soyisim|marka|firma|kim|name|brand)\\p{L}*|ad'),
}
/** "Fiyat için dm": who is to ask for the price is not told it. */
export const PRICE_ON_ASKING = anyOf(
  'fiyat\\p{L}*(?: \\p{L}+){0,2} (?:dm|wp|whatsapp|mesaj|özelden|insta|yoruma|soran|sorulunca)\\p{L}*|fiyat\\p{L}* için',
)
export const IS_SERVICE = /^isim yazma$/
export const IS_BRAND = /marka|firma|brand/

/** Somebody who is spoken of: "Ayşe hanıma", "elif için", "tarçına yaptık", "mehmet seçti", "for Emma". */
export const PERSON = anyOf(
  '(?:hanım|amca|teyze|hoca|usta|gelin|damat|öğretmen|doktor|bebe[kğ]|abla|dayı|yenge)\\p{L}*|abi(?!ye)\\p{L}*|bey(?:e|i|in|den|imiz\\p{L}*)?',
  'müşteri(?! (?:ad|is))(?!\\p{L}*n[iu]n)\\p{L}*|(?:mrs?|ms|miss|dr|for|by) \\p{L}+|(?:seç|iste|beğen|giy)[dt][iu]',
  '\\p{L}+[ae] (?:\\p{L}+ )?\\p{L}+(?:d|(?<=[pkfhçş])t)[iu][km]',
  '(?!(?:nişan|düğün|kına|sünnet|bayram|yılbaşı|mezuniyet|hediye|piknik|okul|ev|iş|kış|yaz|bebek|sipariş|randevu|\\p{L}*g[üu]nü?|\\p{L}+l[ae]r[iı]?) )\\p{L}+ için',
)
/** "Müşterinin ismini" says itself whose. */
export const HAS_OWNER = anyOf("\\p{L}+n[iu]n|müşteri|customer(?:'?s)?")
