/*
 * Checks the shape of an order typed in by hand; a quantity of 0 or 1.5 passes here and is refused
 * by addOrder.
 */
import { z } from 'zod'
import { id, text } from '#service/posts/inputs.ts'
import { MAX_ORDER_TITLE_LENGTH, type NewShopOrder } from '#shopdesk/orders/order.ts'

/**
 * The satisfies clause stops the build when NewShopOrder gains a field that has no check here.
 */
export const newOrder: z.ZodType<NewShopOrder, NewShopOrder> = z.object({
  key: id.optional(),
  title: text(MAX_ORDER_TITLE_LENGTH),
  qty: z.number(),
  amountTl: z.number().nullable(),
  source: z.enum(['catalog', 'manual']),
  productId: id.optional(),
  clickRef: text(20).optional(),
} satisfies Record<keyof NewShopOrder, z.ZodType>)
