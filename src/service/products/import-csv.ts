/*
 * Turns a shop's product file into cards and reports what the import changed. The text is parsed
 * through readInThread, importList saves the products, and the notes then compare the saved cards
 * with those that stood before. The list of card ids saved for each kind of file lets the next
 * import of that kind name the cards it no longer holds.
 */
import type { Actor } from '#service/accounts/actor.ts'
import { readInThread } from '#service/in-thread.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { keeperOf, stockKeepersOf } from '#service/stores/stock-keepers.ts'
import type { CsvImport } from '#shopdesk/products/import-file.ts'
import { cardLabel } from '#shopdesk/products/product-card.ts'
import { lookOf } from '#shopdesk/products/product-key.ts'
import { hasOwnPhoto } from './card-photo.ts'
import type { Source } from './card-sources.ts'
import { cards, hasOwnDiscount, importList, type StoredCard } from './cards.ts'
import { listOldPlans } from './held-posts.ts'
import { importNotes } from './join-rows.ts'
import type { CsvProducts } from './read-csv.ts'
import { waitFor } from './shown-cards.ts'

/** The cards of the last file of each kind. */
const lastLists = collection<{ cardIds: string[]; at: string }>('product-list', { sortBy: ({ at }) => at })

/**
 * Each new header adds a list to the workspace, so the number kept needs a bound.
 */
const LISTS_KEPT = 20

/** Those that the last such file had and this one lacks. */
function missingIn(workspaceId: WorkspaceId, source: Source, saved: StoredCard[], unreadable: string[]) {
  // The last list must be read before the new one takes its place. Cards deleted since then drop
  // out, and so do those whose row is in the file but could not be read, as they are not missing
  // from it. With a, b and c last time and a and b now, c is named if its card still exists.
  const cardIds = saved.map(({ id }) => id)
  const last = lastLists.get(workspaceId, source)?.cardIds ?? []
  lastLists.put(workspaceId, source, { cardIds, at: new Date().toISOString() })
  lastLists.keepLatest(workspaceId, LISTS_KEPT)
  const [here, notRead] = [new Set(cardIds), new Set(unreadable)]
  return last
    .filter((id) => !here.has(id))
    .flatMap((id) => cards.get(workspaceId, id) ?? [])
    .filter((card) => !notRead.has(lookOf(card)))
}

/** Saves the good rows and names each bad one. A file that cannot be read saves nothing. */
export async function importCsv(actor: Actor, csv: string): Promise<CsvImport> {
  const { workspaceId, locale } = actor
  const looks = cards.list(workspaceId).map(lookOf)
  const { errors, notes, header, unreadable, ...read } = await readInThread<CsvProducts>(
    workspaceId,
    '#service/products/csv-thread.ts',
    { csv, locale, looks },
    csv.length,
  )
  const known = new Set(looks)
  // Customers would order what gets a card.
  const products = read.products.filter((product) => !product.isWithdrawn || known.has(lookOf(product)))
  // Leaves before missingIn, so a file with nothing to save does not replace the last list.
  if (products.length === 0) return { saved: 0, errors, notes }
  const source: Source = `file ${header}`
  // Must be taken before importList, or a lost price could not be told. It is listed anew because
  // cards may have changed while the file was being read.
  const before = new Map(cards.list(workspaceId).map((card) => [card.id, card]))
  const saved = await importList(workspaceId, 'list', products, { source, waitsFor: waitFor(actor) })
  const hadUntilNow =
    (fact: 'priceTl' | 'discountPercent') =>
    (card: StoredCard): boolean =>
      !card[fact] && Boolean(before.get(card.id)?.[fact])
  // The notes on discounts, photos and stock are given only if the file itself tells something of
  // that kind.
  const keepers = stockKeepersOf(workspaceId)
  const hasDiscounts = products.some(({ hasNoDiscount }) => hasNoDiscount)
  const hasStock = products.some(({ stockCount }) => stockCount !== undefined)
  const hasPhotos = products.some(({ photo }) => photo)
  const namesOf = (isMeant: (card: StoredCard) => unknown) => saved.filter(isMeant).map(cardLabel)
  return {
    saved: saved.length,
    errors,
    notes: [
      ...notes,
      ...importNotes({
        missing: missingIn(workspaceId, source, saved, unreadable).map(cardLabel),
        lostPrice: namesOf(hadUntilNow('priceTl')),
        lostDiscount: namesOf(hadUntilNow('discountPercent')),
        ownDiscount: hasDiscounts ? namesOf(hasOwnDiscount) : [],
        ownPhoto: hasPhotos ? namesOf(hasOwnPhoto) : [],
        countedByStore: hasStock ? namesOf((card) => keeperOf(keepers, card)) : [],
        oldPlans: listOldPlans(workspaceId).flatMap(({ productName }) => productName ?? []),
      }),
    ],
  }
}
