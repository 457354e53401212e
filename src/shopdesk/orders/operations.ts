/*
 * Server operations for reading and adding orders. Both need a sign-in and act for the actor in
 * the context; a new order is checked against newOrder before addOrder gets it.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { json } from '#service/http/answers.ts'
import { newOrder } from '#service/orders/inputs.ts'
import { addOrder, listOrders } from '#service/orders/orders.ts'

export const listShopOrders = signedIn().handler(({ context }) => json(listOrders(context.actor)))

export const addShopOrder = signedIn({ method: 'POST' })
  .validator(checked(newOrder))
  .handler(({ context, data }) => addOrder(context.actor, data))
