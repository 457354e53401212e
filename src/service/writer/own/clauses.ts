import { anyOf } from '#locale/letters.ts'
import { UNIT } from '#shopdesk/products/split-name.ts'

const BUT = 'ama|fakat|ancak|lütfen|but|please'
const OF_AMOUNT = `${anyOf(UNIT, 'kargo|teslimat').source} `
/** Not "200 tl ye", which leans on the verb after it. */
const AMOUNT = '(?<![\\d.,])\\d[\\d.,]* ?(?:tl|lira)(?! (?:y[ae]|[dt][ae]n)(?!\\p{L}))'
const FINITE_VERB = [
  '(?:var|yok|lazım|şart|gerekir|bizden|dahil|(?:gel|çık|bit|kal|kalma|başla|ol|düş|açıl|tüken)[dt][iu])(?:l[ae]r|k|m)?',
  '\\p{L}+(?:yor(?:uz|um|lar)?|m[ae]z|[iuae]y[iu]z|[iu]ğ[iu]z|d[iu]k|(?!optik)\\p{L}+[pkfhçt]t[iu][km]|[iu]l[iu]r|çerir)',
].join('|')
const STARTS_ANEW = [
  `(?<!(?:bu|alış|geliş) )fiyat[iu]\\p{L}*|${BUT}|don'?t|(?<![iu] )sen|ona|onu|şunu|bunun?|bunlar[iu]|hepsini|bu sende|b[iı]r? de`,
  '(?<!b[iı]r? )(?:insan|müşteri|millet)(?:l[ae]r)?(?:n?[iu]n)?',
].join('|')

const LAST_WORD = new RegExp(`${anyOf(FINITE_VERB, AMOUNT).source}(?: (?!gibi |degil|et\\p{L})|$)`, 'gu')
const FIRST_WORD = new RegExp(
  [
    `(?<!${OF_AMOUNT})${anyOf(`(?:${OF_AMOUNT})*${AMOUNT}`).source}`,
    `(?<!${anyOf(BUT).source} |${OF_AMOUNT})${anyOf(STARTS_ANEW).source}`,
  ].join('|'),
  'gu',
)

/** Where clauses begin without a comma: after a finite verb, around an amount, or with a word that starts anew. */
export function clauseStarts(plain: string): number[] {
  const afterLast = [...plain.matchAll(LAST_WORD)].map(({ index, 0: word }) => index + word.length)
  const first = [...plain.matchAll(FIRST_WORD)].map(({ index }) => index)
  return [...afterLast, ...first].sort((a, b) => a - b)
}
