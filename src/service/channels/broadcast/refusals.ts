import { plainLetters } from '#locale/letters.ts'

// Whoever leaves the list cannot be added again, so a refusal counts only where it is meant for the messages for sure:
// "Mesaj almak istemiyorum", but neither "İstemiyorum" nor "Pastaya mesaj yazmayın". The shop reads all of them.

/** "DUR", also as a customer puts it who was asked for one word. In a longer message it may mean anything. */
const STOP =
  /^(?:lutfen |artik )*(?:dur(?:dur)?(?:un(?:uz)?)?|cikis|ret|stop)(?: lutfen| artik| please| tesekkurler)*$/

const MESSAGES = String.raw`(?:mesaj|bildirim|reklam|sms|spam)\p{L}*`
const LIST = String.raw`(?:list|grub|grup|rehber)\p{L}*`
const ME = String.raw`beni|bizi|(?:numara|kayd|kayit)\p{L}*`
const DONT = String.raw`m[ae](?:yin(?:iz)?|yi|z?sen\p{L}*)?`
/** "Çıkarın", "silebilir", "çıkarmanızı", but not "çıkarmayın". */
const REMOVE = String.raw`(?:cikar|sil|kaldir)(?!m[ae](?:yin|$))\p{L}*`
const REFUSE = String.raw`istemiyor\p{L}*|istemem|istemedig\p{L}*|almayaca\p{L}*|(?:at|gonder|yolla|yaz)${DONT}|gelmesin|kes(?:in|er|iniz)?|(?:durdur|birak|kapat)(?!m[ae]y)\p{L}*`

const WAYS = [
  [MESSAGES, REFUSE],
  [MESSAGES, 'iptal', 'ed(?:in|er)\\p{L}*'],
  [`${ME}|${LIST}`, REMOVE],
  ['cikmak|ayrilmak', 'isti\\p{L}*'],
  [LIST, 'olmak|kalmak', 'istemiyor\\p{L}*'],
  ['bana|bize|artik|daha', `(?:yaz|at)${DONT}`],
  ['bir', 'daha', `gonder${DONT}|yolla${DONT}`],
  ['rahatsiz', `et${DONT}|ediyor(?:sunuz)?|oluyor(?:um|uz)`],
  [String.raw`(?:izn|onay|riza)\p{L}*`, 'geri|iptal', String.raw`(?:al|cek|ed)iyor\p{L}*`],
].map((parts) => parts.map((part) => new RegExp(`^(?:${part})$`, 'u')))

/** What else may stand in such a sentence. Any other word may turn it into one about an order. */
const BESIDE = new RegExp(
  String.raw`^(?:${MESSAGES}|${LIST}|${REMOVE}|lutfen|pls|ilgilenmiyor\p{L}*|artik|bir|daha|fazla|bana|bize|beni|bizi|ben|biz|telefon|numara\p{L}*|sistem\p{L}*|gonderim\p{L}*|toplu|kvkk|kapsaminda|whatsapp\p{L}*|(?:kampanya|tanitim|duyuru)\p{L}*|sizden|sizin|bu|boyle|bunlari|hic|hicbir|tekrar|surekli|gereksiz|her|gun|hemen|almak|almayi|gormek|gelen|gelmesini|talep|merhaba|selam|iyi|gunler|aksamlar|hayirli|isler|kolay|gelsin|tesekkur\p{L}*|sagolun?|rica|eder(?:im|iz|misiniz)?|ediyor(?:um|uz)|misin(?:iz)?|musun(?:uz)?|isti\p{L}*|hayir|ya|tur|tarz|gibi|ve|de|da|kusura|bakmayin|yeter|sevinirim|bildiririm|bilgilendirme|(?:at|gonder|yolla|yaz)m[ae]nizi|yayin\p{L}*)$`,
  'u',
)

const ENGLISH =
  /^(?:hi |hello |please )*(?:unsubscribe(?: me)?|(?:remove|take) (?:me|my number)(?: (?:from|off) (?:your|the|this) list)?|(?:stop|no more|i dont want|i do not want)(?: to (?:get|receive)| sending| any| me| these| your| more)* (?:messages|texts|ads)|(?:dont|do not|stop) (?:message|messaging|text|texting|contact|contacting|write|writing)(?: to)? me)(?: any ?more| again| please| thanks| thank you)*$/

function isRefusal(sentence: string): boolean {
  const words = sentence.match(/\p{L}+/gu) ?? []
  if (ENGLISH.test(words.join(' '))) return true
  return WAYS.some(
    (parts) =>
      parts.every((part) => words.some((word) => part.test(word))) &&
      words.every((word) => BESIDE.test(word) || parts.some((part) => part.test(word))),
  )
}

/** The customer wants no more messages, whatever else they write. */
export function refusesMessages(text: string): boolean {
  const letters = plainLetters(text).replaceAll("'", '')
  const words = letters.match(/\p{L}+/gu) ?? []
  return STOP.test(words.join(' ')) || letters.split(/[.,;:!?\n]+|(?:yoksa|cunku)/).some(isRefusal)
}
