import { anyOf, plainLetters } from '#locale/letters.ts'

const ENDING = String.raw`\p{L}*`

/** Beginnings of words, which no harmless word shares. */
const STEMS =
  `şikayet iade bayat bozuk bozul rezalet rezil berbat iğrenç küflü küflen çürük çürümüş kokmuş ekşimiş
  hasarlı kusurlu kırık kırıl yırtık ezilmiş dolandır kazık sahte pişman zehirlen mağdur saygısız ilgisiz lezzetsiz
  kalitesiz kötü gelmedi ulaşmadı gönderilmedi göndermediniz gecikti beğenmed çalışmıyor vermiyorsunuz
  complain refund disgust disappoint scam poison`.split(/\s+/)

const PHRASES = [
  'memnun (?:kalmad|değil)',
  '(?:eksik|yanlış|geç|soğuk|yanık) (?:ürün |sipariş )?(?:geldi|gelmiş|gönder|çıktı)',
  'teslim edilme',
  'param[ıi]\\p{L}* geri',
  'bir daha (?:asla|almam|almay|gelmem)',
  '(?:kıl|saç|böcek) çıktı',
  'yazıklar olsun',
]

const WORDS =
  `fena yanıktı stale broken damaged rotten mouldy moldy spoiled terrible awful horrible worst bad rude
  fraud unacceptable`.split(/\s+/)

const ENGLISH_PHRASES = [
  "(?:never|not|didn't|hasn't|haven't) (?:yet )?(?:arrived?|came|come|received?|delivered)",
  'wrong (?:item|order|size|product)',
  'money back',
  'not (?:happy|satisfied)',
]

const COMPLAINT = anyOf(`(?:${[...STEMS, ...PHRASES].join('|')})${ENDING}`, ...WORDS, ...ENGLISH_PHRASES)

/** "Fena değil" and "no complaints" are praise, "bozuk para" is small change, and "bozulur mu" only asks. */
const HARMLESS = new RegExp(
  anyOf(
    `(?:fena|kötü|bayat) (?:da |de )?(?:değil|olma|sayılma)${ENDING}`,
    `şikayet${ENDING} yok${ENDING}`,
    `pişman (?:değil|olma)${ENDING}`,
    'fena (?:güzel|iyi)',
    `(?:bozuk para|kırıkkale|kırıkhan)${ENDING}`,
    '(?:bozulur|kırılır|bayatlar|küflenir) m[ıu]',
    '(?:not|no|never) (?:too |so )?(?:bad|complaints?|disappoint\\p{L}*)',
  ),
  'gu',
)

export const isComplaint = (text: string) => COMPLAINT.test(plainLetters(text).replace(HARMLESS, ' '))
