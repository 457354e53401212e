import { formatAmount } from '#locale/numbers.ts'

export interface OrderLink {
  id: string
  name: string
  priceTl: number | null
  url: string
}

/** Written to the customer, so Turkish whatever the page's language. */
export function orderLinkText({ name, priceTl, url }: OrderLink): string {
  const price = priceTl && priceTl > 0 ? ` (${formatAmount(priceTl, 'tr')} ₺)` : ''
  return `${name}${price} için sipariş bağlantın: ${url}`
}
