import { anyOf, plainLetters } from '#locale/letters.ts'

const MORNING = 'kahvaltı|sabah|alarm|öğle|breakfast|morning|snooze|lunch|noon'

/** What the shopkeeper may have told, and the beginnings of words in our own lines that would go against it. */
const CLASHES: [told: RegExp, ours: string][] = [
  [
    anyOf('(?:iftar|sahur|ramazan|oruç)\\p{L}*|ramadan|suhoor'),
    `${MORNING}|beş çayı|çaysaati|piknik|mola|iş yeri|aç karnına|acıkan|tadına|eve varmadan|afternoon|tea|picnic|break|office|hungry|bite|taste|one piece`,
  ],
  [anyOf('akşam\\p{L}*|gece(?:leri|si|ye)?|dinner|evenings?|tonight'), MORNING],
  [
    anyOf(
      'randevusuz|randevu\\p{L}* (?:gerek(?:mez|miyor| yok)|yok|almadan|şart değil)',
      'walk[- ]?ins?|(?:no|without(?: an?)?) (?:appointment|booking)s?',
    ),
    'randevu|takvim|uygun|planla|book|appointment|calendar|a time|suits you|plan',
  ],
  [
    anyOf('hafta ?(?:içi|sonu)\\p{L}*|cumartesi|pazar|week(?:day|end)s?|(?:satur|sun)days?'),
    'hafta|pazar|week|sunday',
  ],
  [
    anyOf(
      'sipariş (?:almıyoruz|alınmaz|alınmıyor|yok)|(?:sadece|yalnızca) (?:mağaza|dükkan)\\p{L}*|tükendi|stokta yok|satılık değil',
      'no orders|in[- ](?:store|shop) only|sold out|not for sale',
    ),
    'sipariş|order',
  ],
  // Whoever names a way to reach the shop is not to have another one put under it.
  [
    anyOf(
      '(?:\\d[ ()-]*){10}|https?|www|dm|whatsapp|arayın|telefonla|mesaj\\p{L}*|bize yazın|call us|message us|by phone',
    ),
    'mesaj|yazın|yazabilir|yazman|ulaş|iletişim|message|write|inbox|a line|in touch|contact',
  ],
  [
    anyOf(
      '(?:anneler|babalar|sevgililer|öğretmenler|kadınlar|doğum) gün\\p{L}*|(?:bayram|yılbaşı|düğün|gelin|nişan)\\p{L}*',
      "(?:mother|father|valentine)'?s|birthday|christmas|wedding|bridal|engagement",
    ),
    'özel bir gün|sebep gerekmez|doğum günü|kendinize (?:çiçek|alın)|special occasion|birthday|(?:big|need a) reason|buy yourself flowers|someone else to buy',
  ],
  // Nobody gives away a bride's bouquet, or puts it on the table.
  [
    anyOf('(?:gelin|damat|düğün|nikah)\\p{L}*', 'brid(?:e|al)\\p{L}*|groom|wedding'),
    'kime ver|masanın|aklımdasın|söyleyemedik|give flowers|on the table|thought of you|words are not',
  ],
  [
    anyOf('geçmiş olsun|hasta\\p{L}*|şifa', 'get[- ]well|hospital'),
    'sebep gerekmez|kime ver|kendinize (?:çiçek|alın)|ne yaptığınızı|need a reason|give flowers|buy yourself flowers|someone else to buy|what you did',
  ],
  [anyOf('vegan|sütsüz|laktozsuz|dairy[- ]free'), 'tereyağ|peynir|ayran|butter|cheese'],
  [anyOf('glutensiz|gluten[- ]free'), 'ekme[kğ]|bread'],
]

/** Tells whether a line of the writer's own may stand beside what it was told. */
export function agreesWith(told: string): (line: string) => boolean {
  const plain = plainLetters(told)
  const ruledOut = CLASHES.filter(([pattern]) => pattern.test(plain)).map(([, ours]) =>
    anyOf(`(?:${ours})\\p{L}*`),
  )
  return (line) => !ruledOut.some((pattern) => pattern.test(plainLetters(line)))
}
