import { createServerFn } from '@tanstack/react-start'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { newOrder } from '#service/orders/inputs.ts'
import { addOrder, listOrders } from '#service/orders/orders.ts'

export const listShopOrders = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => listOrders(context.actor))

export const addShopOrder = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(newOrder))
  .handler(({ context, data }) => addOrder(context.actor, data))
