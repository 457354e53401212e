import { anyOf, plainLetters } from '#locale/letters.ts'

/** Beginnings of words, by what they are about. */
const SUBJECTS = [
  // A time of day, its meals, and the fast.
  [
    'iftar|sahur|ramazan|oruç|kahvaltı|sabah|alarm|öğle|akşam|gece|beş çayı|çaysaati|piknik|mola|iş yeri|aç karnına|acıkan|tadına|eve varmadan',
    'ramadan|suhoor|breakfast|morning|snooze|lunch|noon|dinner|evening|tonight|tea|picnic|break|office|hungry|bite|taste|one piece',
  ],
  ['randevu|takvim|(?:size|daha) uygun|planla|walk[- ]?ins?|book|appointment|calendar|a time|suits you|plan'],
  ['hafta|cumartesi|pazar|week|saturday|sunday'],
  ['sipariş|mağaza|dükkan|tüken|stok|satılık|kiralık|order|in[- ](?:store|shop) only|sold out|for sale'],
  // A way to reach the shop.
  [
    '(?:\\d[ ()-]*){10}|http|www|dm(?!\\p{L})|whatsapp|arayın|telefonla|mesaj|bize (?:yaz|ulaş)|verdiyseniz yazın|iletişim',
    'call us|message|write|inbox|a line|in touch|contact|by phone',
  ],
  // A day for presents, a wedding, or somebody who is ill.
  [
    '(?:anneler|babalar|sevgililer|öğretmenler|kadınlar|doğum|özel bir) gün|bayram|yılbaşı|düğün|gelin|damat|nikah|nişan|hasta|şifa|geçmiş olsun|sebep gerekmez|kime ver|kendinize (?:çiçek|alın)|masanın|aklımdasın|söyleyemedik|ne yaptığınızı',
    "(?:mother|father|valentine)'?s|birthday|christmas|wedding|brid|groom|engagement|hospital|get[- ]well|special occasion|(?:big|need a) reason|give flowers|buy yourself flowers|someone else to buy|on the table|thought of you|words are not|what you did",
  ],
  ['vegan|süt|laktoz|tereyağ|peynir|ayran|dairy|butter|cheese'],
  ['gluten|ekme[kğ]|bread'],
].map((beginnings) => anyOf(`(?:${beginnings.join('|')})\\p{L}*`))

/** Tells whether a line of the writer's own may stand beside what it was told: of that it says nothing itself. */
export function agreesWith(told: string): (line: string) => boolean {
  const plain = plainLetters(told)
  const taken = SUBJECTS.filter((subject) => subject.test(plain))
  return (line) => !taken.some((subject) => subject.test(plainLetters(line)))
}
