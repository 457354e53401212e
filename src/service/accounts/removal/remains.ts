import { readdirSync, statfsSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { wipeAccounts } from '#service/accounts/auth.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { dailyAt, everyMinutes } from '#service/jobs/times.ts'
import { DATA_DIR } from '#service/store/data-dir.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection, wipeRecords } from '#service/store/store.ts'

// A deleted account is also gone from the data files: most of it within minutes, the last remains within a day.

/** Its record is there while nobody has been removed since the files were last written anew. */
const rewritten = collection<string, ServiceId>('files-rewritten')

export const noteRemoval = () => void rewritten.remove(SERVICE, 'all')

/** For a while, a file that is written anew needs its size twice more. */
function hasRoom(): boolean {
  const { bavail, bsize } = statfsSync(DATA_DIR)
  const files = readdirSync(DATA_DIR).filter((name) => name.endsWith('.sqlite'))
  return bavail * bsize > 3 * Math.max(...files.map((name) => statSync(join(DATA_DIR, name)).size))
}

/** Everybody waits meanwhile, so it is done at the start and at night, and only after a removal. */
export async function rewriteFiles(): Promise<void> {
  if (rewritten.get(SERVICE, 'all') || !hasRoom()) return
  await wipeAccounts('file')
  wipeRecords('file')
  rewritten.put(SERVICE, 'all', new Date().toISOString())
}

export const rewriteFilesAtNight = defineRepeatingJob('rewrite-files', dailyAt(4), rewriteFiles)

export const emptyLogs = defineRepeatingJob('empty-logs', everyMinutes(15), async () => {
  await wipeAccounts('log')
  wipeRecords('log')
})
