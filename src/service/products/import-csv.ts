import { readInThread } from '#service/in-thread.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { CsvImport } from '#shopdesk/products/import-file.ts'
import { importCards } from './cards.ts'
import type { CsvProducts } from './read-csv.ts'

/** Saves the good rows and names each bad one. A file that cannot be read saves nothing. */
export async function importCsv(workspaceId: WorkspaceId, csv: string): Promise<CsvImport> {
  const { products, ...told } = await readInThread<CsvProducts>(
    workspaceId,
    '#service/products/csv-thread.ts',
    csv,
  )
  return { saved: importCards(workspaceId, products), ...told }
}
