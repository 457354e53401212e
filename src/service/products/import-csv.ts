import type { Locale } from '#core/config/locale.ts'
import { readInThread } from '#service/in-thread.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { stockKeepersOf } from '#service/stores/stock-keepers.ts'
import type { CsvImport } from '#shopdesk/products/import-file.ts'
import { cardLabel } from '#shopdesk/products/product-card.ts'
import { cards, hasOwnDiscount, hasOwnPhoto, importCards, type StoredCard } from './cards.ts'
import { listed } from './join-rows.ts'
import type { CsvProducts } from './read-csv.ts'

/** Saves the good rows and names each bad one. A file that cannot be read saves nothing. */
export async function importCsv(
  workspaceId: WorkspaceId,
  csv: string,
  locale: Locale = 'tr',
): Promise<CsvImport> {
  const { products, errors, notes } = await readInThread<CsvProducts>(
    workspaceId,
    '#service/products/csv-thread.ts',
    { csv, locale },
  )
  const before = new Map(cards.list(workspaceId).map((card) => [card.id, card]))
  const saved = importCards(workspaceId, 'list', products)
  function note(what: string, isMeant: (card: StoredCard) => boolean, more = ''): void {
    const meant = saved.filter(isMeant).map(cardLabel)
    if (meant.length > 0) notes.push(`${what}: ${listed(meant)}.${more}`)
  }

  const hadUntilNow =
    (fact: 'priceTl' | 'discountPercent') =>
    (card: StoredCard): boolean =>
      !card[fact] && Boolean(before.get(card.id)?.[fact])

  note('Karttaki eski fiyatı silinen ürünler', hadUntilNow('priceTl'))
  note('İndirimi biten ürünler', hadUntilNow('discountPercent'))
  if (products.some(({ hasNoDiscount }) => hasNoDiscount))
    note('İndirimi kartta kalan ürünler', hasOwnDiscount)
  note('Kendi fotoğrafın korunan ürünler', hasOwnPhoto)
  const counted = stockKeepersOf(workspaceId)
  if (products.some(({ stockCount }) => stockCount !== undefined))
    note('Stokunu mağazanın saydığı ürünler', ({ sku = '' }) => counted.has(sku), ' Dosyadaki sayı alınmadı.')
  return { saved: saved.length, errors, notes }
}
