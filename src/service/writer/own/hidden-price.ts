import { anyOf } from '#locale/letters.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { SCARF } from './turkish-words.ts'

const AMOUNT = String.raw`(?:[₺$€£] ?\d[\d.,]*|(?<![\d.,])\d[\d.,]* ?(?:tl|₺|lira\p{L}*|[$€£]))`
const PRICE = String.raw`(?:(?:fiyat|ücret(?!siz)|maliyet|alış|price|cost)\p{L}*(?:[ :]+(?:is )?(?:${AMOUNT}|\d[\d.,]*))?|${AMOUNT})`
/** What may stand between a price and the verb that hides it. Any other word would be what is left out instead. */
const BETWEEN = String.raw`(?:ama|fakat|ancak|bunu?|onu|d[ae]|hiç|sakın|lütfen|(?:dm|mesaj|özel)(?:['’ ]?d[ae]n|la)?|\p{L}+yoruz|but|please|is|just|(?:fiyat|müşteri|kimse|herkes|rakip)\p{L}*)`
const PERSON = '(?:s[ıi]n(?:l[ae]r)?|y[ae]l[ıi]m|y[ıi]n)?'
const HIDDEN = `(?:${[
  '(?:gizli|saklı|aramızda)(?: (?:kal|tut|ol|dur)\\p{L}*)?|sakla(?:yalım)?|belli (?:etme|olma)\\p{L}*|yer alma\\p{L}*',
  `(?:gör|görün|duy|bil|yazıl|paylaş|göster|söyle|belirt|ver|koy)m[ae]${PERSON}|paylaşmıyoruz|sorsun(?:lar)?`,
  `(?!${SCARF})yazma${PERSON}`,
  "(?:don'?t|do not|never) (?:write|say|put|show|mention|share|post) (?:it|that|this)(?: in)?",
  '(?:keep (?:it|that) )?(?:secret|private|hidden)|keep (?:it|that|the price) out',
].join('|')})(?!\\p{L})`

const HIDES = new RegExp(
  [
    anyOf(`(?:(?:ama|fakat|ancak|but) )?(?<price>${PRICE})(?:[^\\p{L}\\d]+${BETWEEN})*[^\\p{L}\\d]+${HIDDEN}`)
      .source,
    anyOf(`(?<=^|[.,;\\n] ?)(?:bunu ${HIDDEN}|${HIDDEN} bunu)[ :–-]+(?<price>${AMOUNT})`).source,
  ].join('|'),
  'gu',
)

/** Takes "müşteri görmesin" out of "750 TL, müşteri görmesin", and tells whether there was anything of the kind. */
export function withoutPriceHiding(notes: string): { text: string; hidesPrice: boolean } {
  const text = replacePlain(notes, HIDES, ({ groups }) => (/\d/.test(groups!.price!) ? groups!.price! : ''))
  return { text, hidesPrice: text !== notes }
}
