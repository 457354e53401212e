/*
 * Finds commercial promises in Turkish or English text, such as discounts, gifts, delivery,
 * refunds, deadlines and opening hours, and cuts out mentions of extras that the shop itself has
 * told of. A fixed table pairs kinds of promise with pattern sources; it is built once on load,
 * and lookarounds in it keep similar but harmless wordings out. The second half takes its words
 * from what was told, builds a pattern during the call and returns the written text without the
 * matches. The halves share no state, and they are spelt differently: the table has "ücretsiz",
 * the second half "ucretsiz".
 */
import { beforeEnding, plainLetters } from '#locale/letters.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { claimPatterns, claimsIn, END } from './claim.ts'

/**
 * A bare alternation without a group of its own. Whoever puts it into a pattern has to do so
 * inside (?:…), or its "|" would split the whole pattern in two.
 */
const DELIVERY = 'kargo|teslimat|gönderim|kurye|servis'
/**
 * Shared by the kinds for refund and exchange, so a change here moves both. "Geri" before a form
 * of "al" is matched by lookahead: in "geri alıyoruz" the match is just "geri".
 */
const REFUND = `iade${END}|para${END} geri|geri öde${END}|geri(?= al(?:[ıi][ry]|m|[ıi]nm))|refund${END}|money[- ]back|returns? (?:accepted|within|policy)`

/** What customers could demand or rely on, in its many wordings. */
const PROMISES = claimPatterns({
  discount: [
    `(?:indirim(?!siz)|ucuzla|kampanya|promosyon|kupon|yarı fiyat|özel fiyat)${END}`,
    `fırsat${END} kaçır${END}|(?:büyük|haftanın|günün|kaçırılmayacak) fırsat${END}`,
    `%\\d\\d?(?!\\d)|yüzde \\d+|discount${END}|(?:half|special|reduced) price|on sale|coupon${END}|(?<=\\d ?% )off`,
  ],
  'half price': [`yarı(?:sı)? fiyat${END}|(?:%|yüzde) ?50|50 ?%|half (?:the )?price|half off`],
  'second piece': [
    `ikinci(?:s[iı]n?[ei]?|ye)?(?: (?:ürün|parça|adet|tane)${END})? (?:%|yüzde|yarı|bedava|ücretsiz|hediye|indirim)${END}`,
    '(?<!\\d)\\d+ al(?:ana)? \\d+|second (?:one|item|piece) (?:is |at |for )?(?:half|free|\\d)|buy one',
  ],
  'free delivery': [
    `(?:ücretsiz|bedava) ?(?:${DELIVERY})${END}`,
    `(?:${DELIVERY})${END}(?: \\p{L}+)? (?:ücretsiz|bedava|bizden)${END}`,
    `(?:${DELIVERY}) ücreti? (?:yok|alın|almı|ödeme)${END}`,
    'free (?:delivery|shipping)|(?:delivery|shipping) (?:is )?(?:free|on us)|ships free',
  ],
  gift: [
    `(?<!(?:${DELIVERY})${END}(?: \\p{L}+)? )(?:bedava|parasız|ücretsiz)(?! ?(?:${DELIVERY}))${END}`,
    `hediye(?:li|miz)|(?:alan|gelen)(?:ler)?[ae](?: \\p{L}+){0,2} hediye${END}|yanında(?: \\p{L}+){0,2} hediye${END}`,
    // "Tatlı bizden", but not "yanıtlar bizden" or "bizden duyun".
    `(?<!(?:yanıt|cevap|fikir|tavsiye|öneri|selam|söz|${DELIVERY})${END} )bizden(?! \\p{L})|bizden hediye|ikramımız${END}`,
    `(?!iyi|\\p{L}*günü)\\p{L}{3,}[ıi] hediye(?!\\p{L}| \\p{L})`,
    '(?<!(?:delivery|shipping) )(?:is|are) free(?! (?:to|of|from))|for free|free of charge|free (?:gift|coffee|tea|sample|parking)s?|on the house|complimentary',
  ],
  delivery: [
    `(?:kargo|kurye|teslimat|kapınız(?=[ad])|paket servis)${END}|(?:adresten|kapıdan) al${END}|deliver${END}|shipping|ships`,
    `adres(?:inize|e) (?:teslim|gönder|getir|bırak|kadar)${END}`,
  ],
  'delivery everywhere': [`kargo${END}|(?:tüm|bütün) türkiye|her yerine|shipping|ships|nationwide|worldwide`],
  'payment at the door': ['kapıda (?:ödeme|nakit|kart)|cash on delivery'],
  refund: [REFUND],
  // Who gives the money back exchanges, too, but not the other way round.
  exchange: [REFUND, `değişim (?:hakk|garanti|yap|imkan|var)${END}|koşulsuz değiş${END}`],
  guarantee: [`garanti${END}|guarantee${END}|warranty`],
  // But "pazar dahil her gün" and "siz de dahil olun".
  included: [`(?<!(?:kdv|pazar|cumartesi|hafta sonu|bayram|tatil)\\p{L}* )dahil(?! ol)${END}`],
  insurance: [`sigortalı${END}|kasko${END}|insured`],
  instalments: [`taksit${END}|instal?ments?`],
  'same day': [`aynı gün|(?:anında|hemen) (?:teslim|kapı|kargo)${END}|same[- ]day`],
  tomorrow: [`yarın(?!lar)${END}|ertesi gün|tomorrow`],
  'time limit': [
    '(?:akşam|gece|hafta|ay|gün|mesai|kapanış|sezon)(?: sonu| bitimi)?n?[ae] kadar',
    `(?:sadece|yalnız(?:ca)?) bugün|(?:bugüne|hafta ?sonuna|bu (?:haftaya|aya)) özel|(?<!(?:yıl|ay|hafta|yaz|kış|bahar|mevsim|tatil)\\p{L}{0,4} )son (?:gün|saatler)${END}|son şans${END}`,
    `sınırlı süre${END}|kısa süreliğine|limited time|last (?:day|chance)|ends (?:soon|today|tonight)`,
    'today only|only today|this weekend only',
  ],
  'few left': [
    `son (?:\\d+|iki|üç|dört|beş|on|birkaç|adet|tane|kalan)${END}|az kaldı|tüken${END}`,
    `stok${END} sınırlı|sınırlı (?:sayı|stok)${END}|limited (?:stock|number|edition)`,
    String.raw`(?:only|last|just) (?:\d+|one|two|three|four|five)(?: \p{L}+)? (?:left|remaining)|few left|sold out|selling fast`,
  ],
  'opening hours': [
    'açığız|açıktır|kapalıyız|(?:pazar|cumartesi|her gün|hafta sonu|arası)(?: da| de)? (?:açık|kapalı)',
    "we(?:'re| are) (?:open|closed)",
  ],
  monday: [`pazartesi${END}|mondays?`],
  tuesday: ['salı(?:ya|dan|da|ları)?|tuesdays?'],
  wednesday: [`çarşamba${END}|wednesdays?`],
  thursday: [`perşembe${END}|thursdays?`],
  friday: [`cuma(?!rtesi|lar)${END}|fridays?`],
  saturday: [`cumartesi${END}|saturdays?`],
  // "Pazar" is a market too, and "pazar kahvaltısı" any long breakfast.
  sunday: [`pazar gün${END}|pazar(?= (?:açı|kapa|\\d))|pazara kadar|sundays?(?! (?:breakfast|brunch))`],
})

/**
 * No function for naming the thing is passed, as qualitiesIn does.
 */
export const promisesIn = (text: string) => claimsIn(text, PROMISES)

/**
 * Spelt in plain letters, so it fits text that has gone through plainLetters, not the text as
 * typed.
 */
const GIVEN = '(?:hediye|ikram|dahil|bizden|bedava|ucretsiz)'
/**
 * Takes the word of three or more letters right before the giving word: "montaj dahil" yields
 * "montaj". "Montaj dahil değil" yields nothing, because the lookahead turns down a following
 * "degil" or "yok".
 */
const TOLD_AS_GIVEN = new RegExp(
  String.raw`(?<!\p{L})(?<thing>\p{L}{3,}) ${GIVEN}(?!\p{L}| (?:degil|yok))`,
  'gu',
)

/** Without what the shop gives along in other words: "montaj dahil" also says "montajı da bizden" and "ücretsiz montaj". */
export function withoutGiven(written: string, told: string): string {
  // The g flag is required here: matchAll throws without it. The group is part of every match, so
  // the assertions hold.
  const things = [...plainLetters(told).matchAll(TOLD_AS_GIVEN)].map(({ groups }) =>
    beforeEnding(groups!.thing!),
  )
  // Without this exit the empty list would build (?:)\p{L}{0,5}, which fits any short word, and
  // "kek bedava" would vanish although nobody told of it.
  if (things.length === 0) return written
  // Up to five more letters leave room for an ending: "montaj" also finds "montajı". The captured
  // things consist of letters, so they bring no special characters into the pattern.
  const thing = String.raw`(?:${things.join('|')})\p{L}{0,5}`
  // Two orders count: the thing first, with an optional "da" or "de" and one or two giving words
  // ("montajı da bizden"), or the giving word first ("ucretsiz montaj").
  const given = String.raw`(?<!\p{L})(?:${thing}(?: da| de)?(?: ${GIVEN}\p{L}*){1,2}|${GIVEN} ${thing})(?!\p{L})`
  // A plain String.replace would not find "ücretsiz" by "ucretsiz".
  return replacePlain(written, new RegExp(given, 'gu'), () => '')
}
