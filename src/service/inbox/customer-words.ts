import { allOf, anyOf, plainLetters, tidyLetters } from '#locale/letters.ts'
import { DELIVERY_WORDS } from '#locale/units.ts'
import { TIME } from '#service/velko/read-times.ts'
import { KIN } from '#service/writer/own/statement.ts'
import { FEAST_NAMES } from './feasts.ts'

// Patterns for what customers write, in `plainLetters`. `anyOf` takes the first two.

/** Asks for a price. The same words also ask until when and how long, or praise: "ne kadar güzel". */
export const HOW_MUCH = String.raw`kaça(?! ka(?:dar|p[ae]))|kaçtan başl\p{L}*|kaç (?:para|lira|tl)\p{L}*|ne ?ka?da?r(?:a|dı|dır)?(?! (?:sür|dayan|zaman|güzel|büyük|küçük))`

export const PRAISE = String.raw`(?:harika|mükemmel|enfes|nefis|lezzetli|bayıld|beğendi|muhteşem|şahane|efsane|süper|teşekkür)\p{L}*|çok güzel\p{L}*|el(?:ler)?in(?:iz)?e sağlık|delicious|amazing|great|loved?|thanks?`

export const PRICE = anyOf(
  HOW_MUCH,
  String.raw`(?:fi?yat|ücret)\p{L}*(?: kaç(?! \p{L}))?|fi?yt|prices?|costs?|how much`,
)

export const STOCK = anyOf(
  String.raw`(?:var|kaldı|duruyor|satıldı|bulunur|tükendi|bitti|geldi|stokta) ?m[ıu]\p{L}*|mevcut\p{L}*|sto[kğ]\p{L}*|satışta|(?:sat|bulun)[ıiuü]yo\p{L}* ?m[ıu]\p{L}*`,
  'in stock|available|do you have|any left|sold out',
)

export const OF_DELIVERY = anyOf(String.raw`(?:${DELIVERY_WORDS})\p{L}*`)
export const isAboutDelivery = (text: string) => OF_DELIVERY.test(plainLetters(text))

export const GREETING = allOf(
  'merh?aba\\p{L}*|s\\.? ?a|selam\\p{L}*|gunaydin|iyi|gunler|aksamlar|geceler|calismalar|kolay gelsin|hayirli isler',
  'hocam|abi|abla|hanim|bey|efendim|usta|canim(?: benim)?|tatlim|kardes(?:im)?',
)
export const isGreeting = (text: string) => !/\p{L}/u.test(tidyLetters(text).replace(GREETING, ' '))

/** What a question is about stands before the first of these, if anywhere. Some ask for work: "tamir eder misiniz". */
export const QUESTION = anyOf(
  PRICE.source,
  STOCK.source,
  String.raw`\p{L}{1,20}(?:[iu]yor mu|r m[iu]s[iu]n)\p{L}*|ne zaman \p{L}+rs[iu]n[iu]z`,
)

/** Asks how long something takes, or when it comes. */
export const WHEN = anyOf(
  String.raw`(?:ne zaman|ne kadar(?= (?:sür|zaman))|kaç (?:gün|saat|dakika|hafta)\p{L}*|hangi gün)(?: (?:süre|zaman)de?a?)?(?: (?:hazır )?(?:gel|bit|ol|sür)(?:[ieu]r|[iu]yor)(?:mu)?)?`,
)
/** Asks where the shop is. "Yeriniz var mı" and "yeriniz kaldı mı" ask for a free room or table. */
export const PLACE = anyOf(
  '(?:adres|konum)(?:[iu]?n[iu]z|[iu]n)?[iu]?|nere?de(?:sin(?:iz)?)?|neresi(?:ndesiniz)?|address|location|where',
  String.raw`yeriniz(?!(?: \p{L}+){1,3} m[iu])`,
)
export const HOURS_IN_ENGLISH = anyOf(
  'open|closed?|shut|(?:your|our|opening|working|business) hours',
  String.raw`(?:do you work|can (?:i|we) (?:come|visit))(?= (?:on |at )?(?:the )?(?:\w+day|weekend))`,
)
/** Asks when it is open. */
export const HOURS = anyOf(
  HOURS_IN_ENGLISH.source,
  '(?:saat )?kac(?:ta|a kadar)|(?:calisma|acilis|kapanis|mesai) saat(?:i|leri)(?:niz)?',
  '(?:acik|kapali ?mi)(?: ?mi)?(?:siniz|sin|yiz)?|acigiz|(?:ac|acil|kapan|kapat|calis)iyor(?:uz|sunuz| ?mu(?:sunuz)?)?',
)

/** What only asks, whatever it is about. */
export const ASKING = allOf(
  String.raw`(?:(?:yap|ed|gec|ver|cek)i|olu)yor ?mu(?:sunuz)?|olur(?: mu)?|(?:yapar|eder) ?misiniz|ucret\p{L}* mi|(?<=yor )mu(?:sunuz)?`,
  'hangi|(?:yapa|odeye)bilir ?mi(?:yim|yiz)',
  // Only behind such a word: "simit alabilir miyim" orders.
  String.raw`(?<=(?:fi?yat|ucret|adres|konum|bilgi|katalog|liste|menu|randevu)\p{L}* )(?:lutfen|(?:alabilir|ogrenebilir) mi(?:yim|yiz)|(?:almak|ogrenmek) istiyor(?:um|uz)|(?:ver|at|yaz|soyle|gonder|paylas)(?:[aeiu]?r|y?[ae]bilir) mi(?:siniz|sin))`,
  WHEN,
  PLACE,
  HOURS,
  PRICE,
  STOCK,
)
/** A greeting asks nothing, with or without a question mark. */
export const asks = (message: string) =>
  !isGreeting(message) && (message.includes('?') || tidyLetters(message).search(ASKING) >= 0)

/** Says nothing of what is asked, or no more than that somebody wants to buy it. */
export const BESIDE = allOf(
  GREETING,
  'acaba|lutfen|rica (?:ederim|etsem)|tesekkur(?:ler| ederim)?|sagolun|bi(?:r)? sey sor(?:acaktim|abilir miyim)',
  'baka(?:r|bilir) misiniz|alo+|orada misiniz|hello|hi|hey|good (?:morning|evening)|please|thanks|thank you',
  'ne|nedir|tum|hep|[bs]u an(?:da)?|b[iu]|bir|bunun|sunun|bunlar(?:in)?|de|da|icin|hakkinda|diger|tek|hepsi|sadece',
  'urun(?:un)?|tane(?:si)?|adedi|luk|lik|(?<=\\d )s?[iu]|bilgi(?:si)?|liste(?:si|niz)?(?:ni)?|dm(?:den)?',
  'var|elinizde|sizde|sizin|siz|tamam|tmm|peki|tam(?! +\\p{L})|tam olarak|suan|simdi|bugun|hala|(?:cok )?guzel\\p{L}*|olmus',
  String.raw`(?:(?:satın|yarın) )?al(?:mak istiyorum|aca[kğ]t?[ıi]m|abilirim|[ıi]r[ıi]m)|yaptırmak istiyorum|lazım(?: mı)?`,
  String.raw`(?:sat[ıi]yor|verir|(?:yap[ıi]|ver[ıi]|ed[ıi])yor)s[ıu]n[ıu]z|(?:hediye|${KIN}|(?:${KIN}[ıiuü]n )?doğum günü) için`,
  'is|are|the|it|this|for|of|on|what|your|you|do|any|today',
)
/** Nor does a day, to an answer for every day. */
export const DAYS_BESIDE = allOf(
  BESIDE,
  TIME,
  'hafta ?ici|her gun|gunler[iu]?|tomorrow|weekend|(?:mon|tues|wednes|thurs|fri|satur|sun)day',
)
/** Means the shop itself where somebody asks for its place or hours. */
export const SHOP = allOf('(?:atolye|dukkan|klini|magaza|ofis|restoran|salon|sube)\\w*', ...FEAST_NAMES)
