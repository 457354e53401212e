import { readNumber } from '#locale/numbers.ts'
import { cardLabel, type ProductCard } from '#shopdesk/products/product-card.ts'
import { MAX_ORDER_TITLE_LENGTH, type NewShopOrder } from './order.ts'

/** The form's fields, as they were typed. */
export interface OrderForm {
  /** Of these values: sent again they are the same order, and changed ones are another. */
  key?: string
  card?: Pick<ProductCard, 'id' | 'name' | 'color'>
  title: string
  qty: string
  amount: string
  adCode: string
}

export const EMPTY_ORDER_FORM: OrderForm = { title: '', qty: '1', amount: '', adCode: '' }

/** With its colour, or nobody knows which one to pack. */
export const nameIn = (card: Pick<ProductCard, 'name' | 'color'>) =>
  cardLabel(card).slice(0, MAX_ORDER_TITLE_LENGTH)

/** Sent on, such an amount would be lost without a word. All else is for the server to judge. */
export const hasUnreadableAmount = ({ amount }: OrderForm) =>
  amount.trim() !== '' && readNumber(amount) === undefined

export function orderOf({ key, card, title, qty, amount, adCode }: OrderForm): NewShopOrder {
  return {
    key,
    title: title.trim() || (card ? nameIn(card) : ''),
    qty: readNumber(qty) ?? 0,
    amountTl: readNumber(amount) ?? null,
    source: card ? 'catalog' : 'manual',
    productId: card?.id,
    clickRef: adCode.trim() || undefined,
  }
}
