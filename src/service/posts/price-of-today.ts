import { formatMoney, readNumber } from '#locale/numbers.ts'
import { LIRA, NUMBER } from '#locale/units.ts'
import type { Post } from '#posts/post.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { listCards } from '#service/products/cards.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { LEADER } from '#service/products/old-price.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { sumsApart } from '#service/words/said-price.ts'

/** In a list many leave "TL" out: "Masa 4500, kurye 200 TL". */
const SUM = new RegExp(
  String.raw`₺ ?${NUMBER}|${NUMBER} ?${LIRA}(?!\p{L})|(?=\d)(?<=\p{L}${LEADER}+)${NUMBER}(?= *(?:[,;.!/|\n]|[-–] |$))`,
  'giu',
)

/**
 * Puts the price that a product has by now into a text in which its post's old one stands. What a courier or another
 * product costs stays.
 */
export function priceUpdater(workspaceId: WorkspaceId, post: Post): (text: string) => string {
  const { heldWords = '%', priceNow } = holdReader(workspaceId)(post)
  if (!priceNow?.priceTl || heldWords.includes('%')) return (text) => text
  const [old, price] = [readNumber(heldWords), formatMoney(priceNow.priceTl, 'tr')]
  const cards = listCards(workspaceId)

  /** A sum is about what stands before it. */
  function isOfProduct(words: string): boolean {
    const named = cardsNamedIn(words, cards)
    return named.length === 0 || named.some(({ name }) => name === priceNow?.name)
  }
  return (text) => {
    const { own } = sumsApart(text)
    let [updated, end] = ['', 0]
    for (const { index, 0: sum } of own.matchAll(SUM)) {
      const before = text.slice(end, index)
      end = index + sum.length
      updated += before + (readNumber(sum) === old && isOfProduct(before) ? price : sum)
    }
    return updated + text.slice(end)
  }
}
