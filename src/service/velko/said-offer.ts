import { anyOf, capitalise, plainLetters } from '#locale/letters.ts'
import { NUMBER_WORD, replacePlain } from '#service/words/number-words.ts'

const COUNT = `(?:${NUMBER_WORD}|\\d+)`
const DEAL = anyOf(
  `${COUNT}(?: \\p{L}+)? al ${COUNT} ode|${COUNT} alana ${COUNT}(?: \\p{L}+)? (?:bedava|hediye|ucretsiz)`,
)
const SEVERAL = anyOf(
  '(?:tum|butun|secili) (?:\\p{L}+ ){0,2}?\\p{L}+l[ae]r\\p{L}*',
  '(?:(?:tum|butun) )?(?:magaza|dukkan)\\p{L}*da|her ?(?:seyde|urunde)|ikinci (?:urun|parca)\\p{L}*|hepsinde|herkese|sezon sonu',
)
/** "Ahşap oyuncaklarda %20" and "kasklara %10", with all that narrows it. */
const GROUP = /(?<=^|[,.] |(?:yarin|bugun) )(?!yarin|bugun)(?:\p{L}+ ){0,3}\p{L}+l[ae]r(?:in)?d?[ae](?= %)/u
const DISCOUNT = /%\s?\d{1,2}(?![.,]?\d)(?: indirim\p{L}*)?/u

interface SaidOffer {
  /** As in "3 al 2 öde" and "Tüm ürünlerde %20 indirim". */
  words: string
  /** It is for many products, and no card's. */
  isForMany: boolean
  /** The order without it. */
  rest: string
}

/** An offer that is no fact of one product. In a shop with one kind of simit, "simitlerde %20" is for that. */
export function findOffer(said: string, isProduct: (name: string) => boolean): SaidOffer | undefined {
  const find = (pattern: RegExp) => {
    const found = pattern.exec(plainLetters(said))
    return found && said.slice(found.index, found.index + found[0].length)
  }
  const group = find(GROUP)
  const several = group && !find(SEVERAL) && !isProduct(group) ? GROUP : SEVERAL
  const [many, deal, discount] = [several, DEAL, DISCOUNT].map(find)
  const offer = deal ?? (many && discount)
  if (!offer) return undefined
  const words = [many, offer, !deal && !/indirim/i.test(offer) && 'indirim'].filter(Boolean).join(' ')
  const rest = [several, deal ? DEAL : DISCOUNT].reduce(
    (left, pattern) => replacePlain(left, new RegExp(pattern, 'gu'), () => ','),
    said,
  )
  return { words: capitalise(words, 'tr'), isForMany: Boolean(many), rest }
}
