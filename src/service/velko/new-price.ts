import { SOLD_BY } from '#locale/units.ts'
import { replacePlain } from '#service/words/number-words.ts'

// The patterns are for `plainLetters`.

const SUM = String.raw`(?<![\d.,:%/-])(?<sum>\d[\d.,]*\d|\d)`
const [TO, FROM] = ["'? ?y?[ae]", "'? ?[dt][ae]n"]
/** "Veriyoruz", "indirdim", "olsun", "yaparız", and the bare "düş" of an order. */
const TELLS =
  '(?:y?[ae]lim|s[iu]n|[ae]r[iu]z|[aeiu]?yoru[zm]|[dt][iu][km]?|[ae]c[ae]g[iu][zm]|[iu]n)?(?!\\p{L})'
const CHANGES = 'yap|yaz|degistir|guncelle|duzelt'
const SETS = String.raw`(?:(?:yeni )?fiyat\p{L}* )?(?:(?<sold>ver|sat|indir|dusur|dus|birak)|${CHANGES}|in|cek|cikar|cik|(?<!den )koy|ol|(?<=tl )de)${TELLS}`
/** When a price begins plans no post: "bugünden itibaren 990 TL olsun". */
const BEGINS = String.raw`(?:(?<!\p{L})(?:artik|(?:\p{L}+[dt][ae]n )?itibaren) )?`
/** Nor does for how long it holds: "bu hafta", "3 günlüğüne". */
const HOLDS =
  /(?<!\p{L})(?:bu (?<span>hafta|ay)(?:l[iu]k)?(?! ?son|\p{L})|(?<!\S)\S+ (?:gun|hafta|ay)l[iu]g[iu]n[ae])/gu
/**
 * With "tl" a sum is money whatever is done with it. "16:40 a planla" and "2 al" have none. Of "1500 den 1200 e" the last
 * counts.
 */
const NEW_PRICE = new RegExp(
  [
    String.raw`${BEGINS}(?:(?<![\p{L}\d.,])\d[\d.,]*(?: tl)?${FROM} )?${SUM}(?:(?<tl> tl)(?:${TO}|${FROM})?|${TO}|${FROM}(?= (?:ver|sat|paylas|duyur)))?`,
    String.raw`(?: ${SETS}| yeni fiyat\p{L}*|(?<=(?<!\p{L})fiyat(?:i|ini|imiz) \S{1,15})(?= (?:bu|o)nu |,|$)|(?<=\d(?: tl)?'? ?[dt][ae]n)(?= (?:paylas|duyur|koy)))(?: artik(?!\p{L}))?`,
  ].join(''),
  'gu',
)
/** What the shop paid: "70'e aldık", "400 TL’ye mal oldu", "toptancıdan 90'dan alıyorum", "bize 90'a geliyor". */
const PAID = new RegExp(
  String.raw`(?:(?<!\p{L})\p{L}+[dt][ae]n )?${SUM}(?: tl)?(?:(?:${TO}|${FROM}) (?:(?:aldi|getirtti)[mk]|mal \p{L}+)|(?:${FROM}|(?<=[dt][ae]n \S+(?: tl)?)${TO}) aliyoru[mz])(?!\p{L})|(?:bize|bana) ${SUM}(?: tl)?${TO} \p{L}+`,
  'gu',
)
/** "100 TL indirim" is no price. */
const LESS = /(?<![\d.,])\d[\d.,]* tl'?(?:l[iu]k)? indirim(?!li)/gu
/** "Kartta da değiştir", "kartta 990 yap". */
const ON_CARD = new RegExp(
  String.raw`(?<!\p{L})(?:fiyat\p{L}* )?(?:urun )?kart(?:in?i?|ta(?:ki)?)?(?: (?:da|fiyat\p{L}*))*(?: ${SUM}(?: tl)?(?:${TO})?)? (?:${CHANGES})${TELLS}`,
  'gu',
)
/** "Kilosunu 850 TL’ye indir" tells "kilosu 850 TL". */
const OF_UNIT = new RegExp(String.raw`(?<=${SOLD_BY}s?[iu])n[iu](?= \d)`, 'gu')
/** Fewer may be an hour or a count. */
const LEAST_WITHOUT_TL = 25

/**
 * An order with its new price in few words: "çantayı 990 TL’ye indir yarın paylaş" gives "çantayı 990 TL, yarın paylaş".
 * What the shop paid is for nobody, and what the posts tell beside the price stands apart.
 */
export function withNewPrice(said: string) {
  const beside: string[] = []
  const forCustomers = replacePlain(said, PAID, () => ',')
  const asked = replacePlain(forCustomers, ON_CARD, ({ groups }) =>
    groups!.sum ? `${groups!.sum} TL,` : ',',
  )
  const whole = replacePlain(asked, LESS, ({ index, 0: { length } }) => {
    beside.push(asked.slice(index, index + length))
    return ','
  })
  const priced = replacePlain(whole, NEW_PRICE, ({ index, groups, 0: { length } }) => {
    const { sum, tl, sold } = groups!
    const isHour = Number(sum!.replace(/\D/g, '')) < LEAST_WITHOUT_TL || /saat $/i.test(whole.slice(0, index))
    return tl || sold || !isHour ? `${sum} TL,` : whole.slice(index, index + length)
  })
  const holds = / TL/.test(priced) && !priced.includes('%')
  const ordered = holds
    ? replacePlain(priced, HOLDS, ({ index, groups, 0: { length } }) => {
        const { span } = groups!
        beside.push(span ? `${span} sonuna kadar` : priced.slice(index, index + length))
        return ''
      })
    : priced
  return { ordered: replacePlain(ordered, OF_UNIT, () => ''), beside, wantsOnCard: asked !== forCustomers }
}
