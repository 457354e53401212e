import { allOf, anyOf, tidyLetters } from '#locale/letters.ts'
import { qualitiesIn } from '#service/writer/truth/qualities.ts'
import { LONGEST_ANSWERED } from '#shopdesk/auto-replies/keyword-rule.ts'
import { ASKING, PRAISE, QUESTION } from './customer-words.ts'

/** Beginnings of words that tell of a wrong, wherever they stand. */
const WRONG = [
  'şikayet|rezalet|rezil|berbat|iğrenç|dolandır|kandır(?!ma)|kazıkla|pişman|zehirlen|mağdur|saygısız|ilgisiz|mahv[eo]|kötü',
  '(?:lezzet|kalite)siz|(?:gel|ulaş|gönderil|beğen)m[ae]d[ıi]|göndermediniz|gecikti|complain|refund|disgust|disappoint|scam|poison',
  'memnun (?:kalmad|değil)|teslim edilme|param[ıi]\\p{L}* (?:geri|iade)|iade (?:istiyor|edece|talep)|cevap (?:yok|alamad)',
  'kazık (?:at|ye)|bir daha (?:asla|almam|almay|gelmem)|yazıklar olsun|ne bu (?:fiyat|hal)|(?:kıl|saç|tırnak|böcek) çıktı',
  'içinden(?! ne(?!\\p{L}))(?: \\p{L}+){1,4} çıktı(?! m[ıi])|çıktı içinden|(?:hala|(?:gün|hafta)d[ıiuü]r|saattir)(?: \\p{L}+){0,3} bekliyor',
].join('|')

/** Also names what is sold: "kırık beyaz", "yırtık kot". It is a fault where the thing is said to be so. */
const FAULT =
  '(?:bayat|bozuk|kırık|yırtık|çürük|küflü|hasarlı|kusurlu|defolu|sahte|ezik|eksik|yanlış|geç|soğuk|yanık|eğri|boş|delik|çizik|lekeli|kirli|ıslak)'
/** "Geldi", "göndermişsiniz", but neither "geldi mi" nor "aldım". */
const ARRIVED = String.raw`(?:gel|çık|ulaş|gönder|yolla|yaz|ver|getir|koy|sat|yap)\p{L}*?(?:[dt][ıiuü]|m[ıiuü]ş)(?:s?[ıiuü]n[ıiuü]z|l[ae]r)?(?! m[ıiuü])`

const COMPLAINT = anyOf(
  `(?:${WRONG})\\p{L}*`,
  `${FAULT}(?:y?[dt][ıiuü]|m[ıiuü]ş)`,
  String.raw`${FAULT}(?: \p{L}+){0,2} ${ARRIVED}`,
  String.raw`yanlış \p{L}+(?:m[ıiuü]ş|[dt][ıiuü])(?:s?[ıiuü]n[ıiuü]z|l[ae]r)?`,
  // "Kargo hâlâ yola çıkmadı", but not "hâlâ karar vermedim".
  String.raw`hala(?: \p{L}+){0,3} \p{L}+m[ae](?:d[ıi]|m[ıi]ş)(?:n[ıi]z)?(?! m[ıi])`,
  'terrible|awful|horrible|worst|bad|rude|fraud|unacceptable|money back|not (?:happy|satisfied)',
  "(?:never|not|didn't|hasn't|haven't) (?:yet )?(?:arrived?|came|come|received?|delivered)",
  'wrong (?:item|order|size|product)',
)

/** Behind "lastiğim" a fault asks a repairer for work, but not behind "aldığım lastik". */
const NOT_OWN = String.raw`(?<!\p{L}(?<!d[ıiuü]ğ[ıiuü])m(?: \p{L}+){0,2} )`
const BREAKS = '(?:boz|kır|yırt|ez|dök)[ıiuü]l|rengi ak|çürü|ekşi|küflen|kok|sol|parçalan|çatla'
const WEARS_OUT = '(?:çiz|sök)[ıiuü]l|kop|kuru|patla'
/** The beginning of what is not done, but "hiç solmuyor" is praise. */
const FAILS = String.raw`(?!(?:anla|bil|gerek|iste|kal|${BREAKS}|${WEARS_OUT})m)\p{L}+m`
/** A complaint where nothing is asked: "Ürün bozuk", "su akmıyor". "Ekranım kırık, tamiri ne kadar" may ask a repairer. */
const FAULTY = anyOf(
  `(?:${FAULT}|${FAILS}(?:[ıiuü]yorsunuz|[ae]d[ıi](?:n[ıi]z|l[ae]r))|${NOT_OWN}(?<!fark )${FAILS}[ıiuü]yor(?:l[ae]r)?)(?= *(?:$|[.,!\\n]))`,
  `(?:${BREAKS}|${NOT_OWN}(?:${WEARS_OUT}))(?:m[ıiuü]ş(?:t[ıiuü])?|[dt][ıiuü])`,
  `${NOT_OWN}çalışmıyor|stale|broken|damaged|rotten|mouldy|moldy|spoiled`,
)

const KIND_FACES = '😊🙂😀😃😄😍🥰🤗🙏👍👋👏👌🤝💐😘☺❤🧡💛💚💙💜🤍♥🌸🌹✨💕'
/** "Fena değil", "no complaints" and a gift in the parcel are praise. */
const HARMLESS = allOf(
  `(?:(?:fena|kötü|bayat) (?:da |de )?(?:değil|olma|sayılma)|(?:şikayet\\p{L}*|kötü(?: \\p{L}+){1,2}) yok|(?:beklet|kır|üz|şaşırt|yanılt)m[ae]d[ıi]n|pişman (?:değil|etme|olma))\\p{L}*|fena (?:güzel|iyi)`,
  `içinden(?: \\p{L}+){0,4} (?:(?:hediye|ikram|kart|not|sürpriz)\\p{L}*(?: \\p{L}+){0,2} çıktı|çıktı(?=.{0,60}(?:bayıl|güzel|mutlu|sevin|tatlı|[${KIND_FACES}])))`,
  '(?:not|no|never) (?:too |so )?(?:bad|complaints?|disappoint\\p{L}*)',
)

const WORK = anyOf(QUESTION.source, 'lazım|ne (?:yap|öner)\\p{L}*|olur mu|usta')

export function isComplaint(text: string): boolean {
  const letters = tidyLetters(text).replace(HARMLESS, ' ')
  return COMPLAINT.test(letters) || (FAULTY.test(letters) && !WORK.test(letters))
}

/**
 * About something that somebody waits for: "gözlük geldi mi". A rule with such a keyword offers its reply, and never
 * sends it. "Ekran değişimi" is some work.
 */
const SERIOUS = anyOf(
  String.raw`(?:gel|çık|bit)(?:di|ti|tı)|kargo\p{L}* bilgi\p{L}*`,
  String.raw`(?:sipariş|iptal|iade|değiş(?!imi(?!\p{L}))|alerj|order|cancel|refund|allerg)\p{L}*`,
)
/** They adorn "ekmek var mı 🥖", but "yemek 🥜" asks for them. Any other picture may complain: a fly, a clock. */
const THINGS =
  '☀☕❄🌅-🏄🏠🐈🐕🐟🐠🐱🐶👑-👶💄-💈💌-💒💰-💵💺-📱🔋-🔓🔦-🔩🚌-🚐🚕-🚜🚲🛋-🛏🛒🛵🥂🥐-🥯🥻-🥿🦐🦑🧀-🧋🧣-🧦🧵-🧺🪀-🪟🪴🫐-🫛'
const ADORNS = `[${THINGS}](?<=${anyOf(QUESTION.source, ASKING.source, PRAISE).source}.*)(?!.*\\p{L})`
const OTHER_FACE = new RegExp(`[:;]['-]*[(/|]|(?![${KIND_FACES}]|${ADORNS})\\p{Extended_Pictographic}`, 'u')

/** Nothing answers these by itself, whatever the rules say. */
export const needsPerson = (text: string) =>
  text.length > LONGEST_ANSWERED ||
  [SERIOUS, OTHER_FACE].some((each) => each.test(tidyLetters(text))) ||
  isComplaint(text) ||
  qualitiesIn(text).length > 0
