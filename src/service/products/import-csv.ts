import { readInThread } from '#service/in-thread.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { CsvImport } from '#shopdesk/products/import-file.ts'
import { cardLabel } from '#shopdesk/products/product-card.ts'
import { hasOwnPhoto, importCards } from './cards.ts'
import { listed } from './join-rows.ts'
import type { CsvProducts } from './read-csv.ts'

/** Saves the good rows and names each bad one. A file that cannot be read saves nothing. */
export async function importCsv(workspaceId: WorkspaceId, csv: string): Promise<CsvImport> {
  const { products, errors, notes } = await readInThread<CsvProducts>(
    workspaceId,
    '#service/products/csv-thread.ts',
    csv,
  )
  const saved = importCards(workspaceId, products)
  const ownPhotos = saved.filter(hasOwnPhoto).map(cardLabel)
  if (ownPhotos.length > 0) notes.push(`Kendi fotoğrafın korunan ürünler: ${listed(ownPhotos)}.`)
  return { saved: saved.length, errors, notes }
}
