// The words by which a request to the writer is known. The patterns are for `plainLetters`: "iu" stands for the four
// vowels that an ending takes from its word, and "ae" for the other two.
import { anyOf } from '#locale/letters.ts'
import { MANNER } from './style-words.ts'

const oneOf = (...words: string[]) => `(?:${words.join('|')})`
const everywhere = (...patterns: string[]) => new RegExp(patterns.join('|'), 'gu')
const endsWith = (...words: string[]) => new RegExp(`${anyOf(...words).source}$`, 'u')

const A_THING = 'b?[iı]?r? ?(?:şey(?:ler)?|şiler)'

/** What stands before these may be for customers: "son üç gün yaz". */
const TELL = oneOf(
  'yaz|söyle|anlat|diyel[iu]m|belirt|vurgula|duyur|hatırlat|açıkla|konuş|de(?=me)|bahse[td]|değin',
  '(?:öne|ön plana) çıkar|altını çiz|üzerinde dur',
)
/** Nobody asks these of a customer. */
const WRITE = oneOf(
  'tanıt|hazırla|oluştur|abart|uzat|öv|kötüle|uydur|karala|düzenle|toparla|hallet|seslen',
  '(?:detaya|ayrıntıya) gir|özendir|heyecanlandır|hissettir|güldür|duygulandır|cezbet|etkile|şaşırt',
)
/** These are asked of the writer where a text is spoken of: "soru sor", "emoji kullan". */
const HANDLE = oneOf(
  'yap|e[td]|ettir|ver|koy|ekle|kat|kullan|kur|at|bul|sor|say|iste|sık(?=ma)|geç|çek|tut|kes|böl(?! \\p{L})|getir|ol(?!mas|sun)|seç',
  'başla|bitir|bırak|çevir|çıkart?|kısalt|süsle|uyandır|göster|değiştir|düzelt|sırala|ayarla',
)
/** "Yazsana", "yazıver", "yazar mısın", "yazman lazım", "yazmayı unutma", "yazılsın". */
const ASKED = oneOf(
  's[ae]n[ae]|y?[iu]ver(?:sene)?|[aeiu]?r ?mis[iu]n(?:[iu]z)?|y?[ae]bilir(?: ?mi)?s[iu]n(?:[iu]z)?|[aeiu]?rs[iuae]n',
  'm[ae]n (?:lazım|gerek|yeter)\\p{L}*|m[ae]y[iu] unutma|m[ae]d[ae]n geçme|[iu]ls[iu]n',
)
const REFUSED = '(?:[iu]l)?m[ae](?:s[ae]n|[ny][ae] gerek yok|s[iu]n)?'
/** What a text shall do, though it is not named: "ağız sulandırsın". */
const EFFECT = 'ol|satıl|çek|ver|kal|dur|geç|görün|bil|anla|oku|tıkla|beğen|\\p{L}{2,}(?:d[iu]r|t)'
/** What people say of themselves and the text, and of no product. */
const MYSELF = oneOf(
  `kısa ve öz|${MANNER} (?:b[iı]r? )?(?:dil|üslup|ton|anlatım)(?:[ld][ae](?=\\P{L}*$))?(?! kullan)|(?:yazı|metin|hashtag|etiket|emoji)\\p{L}* (?:sende|senden|sana kalmış)|\\d+ (?:hashtag|etiket|emoji) yeter`,
  'ist(?:emi|i)yorum|isterim|istemem|(?:yaz|anlat|bul|bil|becer)[ae]?m[iu]yorum|(?:yaz|anlat|bul|bil)[ae]m[ae]d[iu]m',
  'emin değilim|sana (?:bırak|güven)(?:[iı]yorum|t[ıi]m)|sen bilirsin|(?:at|paylaş|koy)\\p{L}{0,2}c[ae](?:ğ[iu])?m',
  'şey lazım|(?:b[iı]r?|tek|\\d+|iki|üç) (?:yazı|metin|açıklama|cümle|slogan|gönderi)(?: yeter| lazım)?(?=\\P{L}*$)',
)
const AFTERWORDS = `(?: ${oneOf(
  'lütfen|işte|artık|bence|(?:b[iı]r? tane )?yeter|tamam|lazım|sevinirim|(?:iyi|güzel) olur|falan|filan|ya',
  `abi|hocam|canım|bol bol|sağ ?ol|teşekkürler|${A_THING}`,
)})*`

/** A verb that may ask something of the writer, in the group that says what else has to be so. */
export const VERB = everywhere(
  anyOf(
    `(?:(?<tell>${TELL})|(?<write>${WRITE})|(?<handle>${HANDLE}))(?:(?<refused>${REFUSED})|${ASKED})?${AFTERWORDS}`,
    `(?:(?<they>\\p{L}+s[iu]nl[ae]r)|(?:(?<effect>${EFFECT})|\\p{L}+?)(?:m[ae])?s[iu]n|(?<myself>${MYSELF}))${AFTERWORDS}`,
  ).source,
)

const CASE = '(?:l[ae]r)?(?:[iu]?m[iu]z|[sy]?[iu]n?)?(?:n?[iu]|[yn]?[ae]|[dt][ae]n?|y?l[ae]|l[iu])?'
/** What a text is made of, and what it does with whom. */
const OF_TEXT = `${oneOf(
  A_THING,
  'metin|metn|caption|post|story|yazı|açıklama|gönderi|paylaşım|cümle|slogan|şiir|hikaye|espri|şaka|soru|başlı[kğ]|giriş|kapanış|satır',
  'kelime|laf|ifade|harf|karakter|yorum|beğeni|takip|imla|hata|paragraf|nokta|dil|ton|üslu[pb]|hava|tarz|emoji|surat|ünlem|hashtag|etiket|reklam',
  'çağrı|ipucu|tüyo|tarif|vurgu|övgü|telefon|numara|adres|konum|link|fiyat|çeşit|özellik',
  'dikkat|ilgi|merak|hitap|ikna|iddia|acele|teşvik|teşekkür|davet',
  'insan|müşteri|takipçi|millet|genç|kadın|okuyan|gören|herkes',
)}${CASE}|(?:son|baş|alt|üst)(?:[iu]n)?[dt]?[ae]`
const OBJECT = 'onu|şunu|bunu|bunlar[iu]|hepsini'
const SMALL = `b[iı]r?|çok|biraz|daha|en|bol|hep|sakın|mutlaka|özellikle|d[ae]|ve|ile|ama|fakat|ancak|bu|şu|ona|bunun|bana|benim|sen|kendin|lütfen|sadece|direkt?|hemen|işte|hadi|falan|önce|geçen|${OBJECT}`
const AS = 'için|gibi|göre|olarak|şekilde|kadar|diye'
/** "Müşterilerin", "yemeğin", "renklerden", "sonuna", "dille", "çekecek", "çekici". */
const LEANING = `(?!bizden)\\p{L}+${oneOf(
  'n[iu]n|[ae]ğ[iu]n|l[ae]r(?:[iu]n?|[ae]|d[ae]n?)|[dt][ae]n|[iu]n[iuae]|[iu]nd[ae]|yl[ae]|[^y ]l[ae]',
  '[ae]c[ae][kğ][iu]?|[iu]c[iu]|m[ae]k|m[ae]y[iu]|r[iu]m[ae]|y[ae]n',
)}`

export const TEXT_WORD = anyOf(OF_TEXT)
export const ENDS_WITH_TEXT_WORD = endsWith(OF_TEXT)
export const SPEAKS_OF_TEXT = endsWith(`(?:${OF_TEXT}|kısa|resmi|ciddi|komik|${OBJECT})(?: \\S+){0,3}`)
/** Ends with a word that leans on the verb after it, and says nothing without. */
export const LEANS = endsWith(MANNER, SMALL, AS, OF_TEXT, LEANING)
export const ENDS_WITH_AS = endsWith(AS)
/** Where in the text something is to stand. */
export const PLACE_IN_TEXT = /^(?:bas(?:lig)?|son|alt|ust)(?:[iu]n)?[dt]?[ae] /
export const ENDS_WITH_ADVERB = endsWith('mutlaka|özellikle|d[ae]|lütfen|direkt?|falan|sen|bana')
export const ENDS_WITH_MANNER = endsWith(MANNER)
export const HAS_OBJECT = anyOf(`^(?:${OBJECT})`)
export const ONLY_SMALL = anyOf(`^(?:(?:${SMALL}|${AS}|az|hiç|değil)(?: |$))*$`)

/** "Bize yaz", "DM'den sor", "evinizin neşesi olsun". */
export const TO_CUSTOMER = anyOf(
  'biz[ei]|siz(?! diye)\\p{L}*|sana|seni|kendi(?!n$)\\p{L}*|\\p{L}*[aeiu](?<!de)n[iu]z\\p{L}*',
  '(?:dm|whatsapp|wp|insta|özel|bura|link)\\p{L}*[dt][ae]n|dm|mesaj\\p{L}*|yorum(?:a|lara)|sepet\\p{L}*',
)
/** "Afiyet olsun", "güzel bir yıl olsun", "bayramımız bereketli olsun". */
export const WISHED_WELL = anyOf(
  'afiyet|kutlu|mübarek|hayırlı|geçmiş|sağ|şad|bereketli|hoş|kolay|herkese|hepimize|\\p{L}+[iu]m[iu]z\\p{L}*',
  'gün|hafta|ay|yıl|sene|bayram|akşam|pazar|sezon',
)
/** "İsteyen yazsın", "alerjisi olan söylesin". */
export const CALLED = anyOf('(?:iste|ilgilen|ara|ol|ed|düşün|sev|al|gel)(?:y|m[ae]y)?[ae]n(?:l[ae]r)?')
/** "Bu yaz", and what follows it in "yaz akşamı" and "adını yaz gönder". */
export const BEFORE_SUMMER = endsWith('bu|geçen|gelecek|her|bahar|kış')
export const AFTER_SUMMER = /^ (?:aksam|gun|gece|ay|tatil|sezon|indirim|koleksiyon|sofra|gonder|ara|gel)/
/** "Oyalı yazma" and "saç uzatma" are things, unless something before them is left out: "650 yazma". */
export const MAY_BE_THING = /^(?:yaz|uzat|hazirla|tanit|duzenle)m[ae]$/
/** "Yazma" is a painted headscarf too, as its price or one of these after it tells. */
export const SCARF = 'yazma(?= (?:\\d|eşarp|örtü|tülbent|şal|oya|kumaş|çeşit|model))'
export const IS_SCARF = anyOf(`^${SCARF}`)
/** "Adını söyle hazırlayalım" is said to customers. */
export const SHOP_FOLLOWS = /^ (?:\S+ ){0,2}(?!paylas|koyalim|atalim)\p{L}+[ae]l[iu]m(?!\p{L})/u
export const MAY_BE_REFUSED = /^$|(?:\P{L}|[dt][iu]|[iu]r)$/u
