// What a note says so plainly that the net is not asked, and what it hears in words that it knows better.
import { LIRA } from '#locale/units.ts'
import type { NoteWord } from './note-words.ts'

// The patterns are for the plain words of a note, with one blank between them.

const PRICE = '(?:fiy?at|price)'
/** "Fiyatı kapat", "fiyat vermeyelim", "fiyatsız", "fiyat mühürlü 2200", and words that say who may know. */
const HIDES_PRICE = new RegExp(
  [
    String.raw`${PRICE}(?:lar)?[iu](?:n[iu])? (?!uygun|dus|ind|ayni)\p{L}`,
    String.raw`${PRICE}\p{L}*(?:s| yok|(?: \p{L}+)+ \d[\d.]+(?!\S| tl| lira| bin))`,
    String.raw`${PRICE}\p{L}*(?: \S+){0,3} \p{L}{2,}(?:s[iu]n|m(?:[aeiu]?[yzsdl]\p{L}*|[ae]))(?!\p{L})`,
    String.raw`(?<!\p{L})(?:yaz|iste|dm|sonra|sor|giz|mesaj|whats|telef|bos|degil|ask|request)`,
  ].join('|'),
  'u',
)

const AMOUNT = String.raw`(?<![\d.,])(?!\d\d[.:]\d\d )\d[\d.,]*(?: bin)?(?: ?${LIRA})?`
/** What the shop paid: "alış fiyatı 520 tl", "380 e aldık". */
const COST = new RegExp(
  [
    String.raw`(?<!\p{L})(?:(?:alis|gelis(?<!gidis.*)(?!.* gidis)|maliyet)(?:i?m(?:iz)?|i)?|toptancida)(?: ${PRICE}i(?:m(?:iz)?)?)?(?: \p{L}+[iu])? ${AMOUNT}(?!\S)`,
    String.raw`${AMOUNT} ?'?(?:y?[ae]|[dt][ae]n) ald[iu][mk](?!\p{L})`,
  ].join('|'),
  'gu',
)
/** What it pays its customers: the rate of gold, and for other things the only price that is told. */
const RATE = /ceyrek|(?:altini?|dolar|euro|doviz) alis|(?:gram|eski) (?:altin|gumus)/
const BOUGHT =
  /hurda|ikinci el|(?<!\d)2 el|altin|ayar|findik|fistik|ceviz|bugday|arpa|misir|pamuk|uzum|zeytin|fiyat(?:lar)?imiz/
const isOffer = (text: string) =>
  RATE.test(text) || (BOUGHT.test(text) && !/\d\d(?! ayar)/.test(text.replace(COST, '')))

/** "İsim yazdırma 250 tl" offers to print a name, and so does "isim yazma" that is a second price or free. */
const PRINTING =
  /(?<=(?<!\p{L})(?:isim|ad|harf|tarih) )(?:yazd[iu]r\p{L}*|(?<=\d (?:tl|lira) .*)yazma(?= (?:ucreti )?\d[\d.]* ?(?:tl|lira)| (?:ucretsiz|bedava|dahil)$))/gu
/** But in "Ayşe hanımın nişan pastası isim yazma" it is her name. */
const OWN_NAME = /(?<=[iu]n (?:\S+ )?\S+[iu] (?:\S+ tl )?)isim(?= yazma)/gu

/** The words as the net knows them best, and the mark of those that need no net. */
export function asHeard(words: NoteWord[]) {
  const text = words.map(({ plain }) => plain).join(' ')
  const told = text.replace(PRINTING, 'baski').replace(OWN_NAME, 'ismini')
  const asks = HIDES_PRICE.test(told)
  // "Fiyatlar değişebilir" is no reason to hide anything.
  const heard = (asks ? told : told.replace(/(?<!\p{L})(?:fiy?at|price)/gu, 'ucret')).split(' ')
  const ofCost = !isOffer(text) ? 'secret' : asks ? undefined : 'open'
  const costs = text.replace(COST, (cost) => cost.replace(/\S+/g, '-')).split(' ')
  const marks = costs.map((word) => (word === '-' ? ofCost : undefined))
  return words.map((word, place) => ({ ...word, plain: heard[place]!, mark: marks[place] }))
}
