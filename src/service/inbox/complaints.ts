import { anyOf, plainLetters } from '#locale/letters.ts'
import { QUESTION } from './customer-words.ts'

const ENDING = String.raw`\p{L}*`

/** Beginnings of words that tell of a wrong, wherever they stand. */
const WRONGS =
  `şikayet rezalet rezil berbat iğrenç dolandır kandırdı kandırıl kazıkla pişman zehirlen mağdur saygısız ilgisiz mahvet
  mahvol lezzetsiz kalitesiz gelmedi ulaşmadı gönderilmedi göndermediniz gecikti beğenmed vermiyorsunuz küflen
  complain refund disgust disappoint scam poison`.split(/\s+/)

/** What a thing may be called by as well: "kırık beyaz", "yırtık kot", "iade süresi". */
const FAULT = `(?:${[
  'bayat|bozuk|bozul(?:muş|du)|kırık|kırıl(?:mış|dı)|yırtı(?:k|lmış|ldı)|çürük|çürümüş|küflü|kokmuş|ekşimiş|hasarlı|kusurlu|defolu|sahte',
  'ezik|ezilmiş|solmuş|eksik|yanlış|geç|soğuk|yanık|boş|delik|çizik|lekeli|kirli|ıslak|kullanılmış|kötü|fena',
].join('|')})`
/** "Geldi", "göndermişsiniz", but not "geldi mi" or "aldım". */
const ARRIVED = String.raw`(?:gel|çık|gönder|yolla|yaz|ver|getir|koy|sat|yap)\p{L}*?(?:[dt][ıiuü]|m[ıiuü]ş)(?:s?[ıiuü]n[ıiuü]z|l[ae]r)?(?! m[ıiuü])`

const PHRASES = [
  'memnun (?:kalmad|değil)',
  'teslim edilme',
  'param[ıi]\\p{L}* geri',
  'iade (?:istiyor|edece|talep)',
  'kazık (?:at|ye)',
  'bir daha (?:asla|almam|almay|gelmem)',
  'yazıklar olsun',
]

const TOLD = [
  // A fault counts where it is told of the thing: "bayattı", "kırık geldi", "yanlış renk göndermişsiniz".
  String.raw`${FAULT}(?:y?[dt][ıiuü]|m[ıiuü]ş)`,
  String.raw`${FAULT}(?: \p{L}+){0,2} ${ARRIVED}`,
  // "İçinden tırnak çıktı", but not "içinden hediye çıktı".
  String.raw`\p{L}*[ıiuü]nd[ae]n(?: (?!hediye|sürpriz|not)\p{L}+){1,3} çık(?:tı|mış)(?! mı)`,
  '(?:kıl|saç|böcek) çıktı',
  // "Kargo hâlâ yola çıkmadı", but not "hâlâ karar vermedim".
  String.raw`hala(?: \p{L}+){0,3} \p{L}+m[ae](?:d[ıi]|m[ıi]ş)(?:n[ıi]z)?(?! m[ıi])`,
]

const ENGLISH = [
  'stale|broken|damaged|rotten|mouldy|moldy|spoiled|terrible|awful|horrible|worst|bad|rude|fraud|unacceptable',
  "(?:never|not|didn't|hasn't|haven't) (?:yet )?(?:arrived?|came|come|received?|delivered)",
  'wrong (?:item|order|size|product)',
  'money back',
  'not (?:happy|satisfied)',
]

const COMPLAINT = anyOf(`(?:${[...WRONGS, ...PHRASES].join('|')})${ENDING}`, ...TOLD, ...ENGLISH)
/** "Ürün bozuk" is one too. "Ekranım kırık, tamiri ne kadar" may ask a repairer. */
const FAULTY = anyOf(String.raw`${FAULT}(?=\P{L}*$)|çalışmıyor`)

/** "Fena değil" and "no complaints" are praise. */
const HARMLESS = new RegExp(
  anyOf(
    `(?:fena|kötü|bayat) (?:da |de )?(?:değil|olma|sayılma)${ENDING}`,
    `şikayet${ENDING} yok${ENDING}`,
    `pişman (?:değil|olma)${ENDING}`,
    'fena (?:güzel|iyi)',
    '(?:not|no|never) (?:too |so )?(?:bad|complaints?|disappoint\\p{L}*)',
  ),
  'gu',
)

export function isComplaint(text: string): boolean {
  const letters = plainLetters(text).replace(HARMLESS, ' ')
  return COMPLAINT.test(letters) || (FAULTY.test(letters) && !QUESTION.test(letters))
}
