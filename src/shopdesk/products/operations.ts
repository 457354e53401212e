/*
 * Joins the calls about product cards to the service: list, save, show to customers and import.
 * Each handler runs behind signedIn and takes its actor from the context, and the three that write
 * are POSTs whose input passes a schema first.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { json } from '#service/http/answers.ts'
import { listCards, sortByName } from '#service/products/cards.ts'
import { saveCard } from '#service/products/edit-cards.ts'
import { importCsv } from '#service/products/import-csv.ts'
import { newCard } from '#service/products/inputs.ts'
import { showCards } from '#service/products/shown-cards.ts'
import { stockKeepersOf } from '#service/stores/stock-keepers.ts'

/**
 * The workspace comes from the actor and not from the caller's input; its id picks both the cards
 * and the stores that keep their stock.
 */
export const listProductCards = signedIn().handler(({ context }) =>
  json(sortByName(listCards(context.actor.workspaceId, stockKeepersOf(context.actor.workspaceId)))),
)

export const saveProductCard = signedIn({ method: 'POST' })
  .validator(checked(newCard))
  .handler(({ context, data }) => saveCard(context.actor, data))

/**
 * Only ids travel, as showCardsMutation strips the cards down to them.
 */
export const showProductCards = signedIn({ method: 'POST' })
  .validator(checked(z.object({ cardIds: z.array(z.string()) })))
  .handler(({ context, data }) => showCards(context.actor, data.cardIds))

export const importProductCardsCsv = signedIn({ method: 'POST' })
  .validator(checked(z.object({ csv: z.string() })))
  .handler(({ context, data }) => importCsv(context.actor, data.csv))

// A file may have brought thousands, and one press shows them all.
export const takeFiles = [saveProductCard, importProductCardsCsv, showProductCards]
