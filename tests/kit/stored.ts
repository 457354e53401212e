import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** All that the data files hold, as one text. The lock holds nothing, and Windows lets nobody read it. */
export function storedIn(dataDir: string): string {
  return readdirSync(dataDir)
    .filter((file) => file.includes('.sqlite') && !file.startsWith('lock.'))
    .map((file) => readFileSync(join(dataDir, file), 'latin1'))
    .join()
}
