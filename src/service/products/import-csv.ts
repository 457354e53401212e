import type { Locale } from '#core/config/locale.ts'
import { readInThread } from '#service/in-thread.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { stockKeepersOf } from '#service/stores/stock-keepers.ts'
import type { CsvImport } from '#shopdesk/products/import-file.ts'
import { cardLabel } from '#shopdesk/products/product-card.ts'
import { hasOwnPhoto, importCards } from './cards.ts'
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
  const saved = importCards(workspaceId, 'list', products)
  const ownPhotos = saved.filter(hasOwnPhoto).map(cardLabel)
  if (ownPhotos.length > 0) notes.push(`Kendi fotoğrafın korunan ürünler: ${listed(ownPhotos)}.`)
  const counted = stockKeepersOf(workspaceId)
  const leftStock = saved.filter(({ sku = '' }) => counted.has(sku)).map(cardLabel)
  if (leftStock.length > 0 && products.some(({ stockCount }) => stockCount !== undefined))
    notes.push(`Stokunu mağazanın saydığı ürünler: ${listed(leftStock)}. Dosyadaki sayı alınmadı.`)
  return { saved: saved.length, errors, notes }
}
