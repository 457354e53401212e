import { createHmac, randomBytes } from 'node:crypto'
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { StartError } from '#service/start-error.ts'
import { claimDataDir, DATA_DIR } from './data-dir.ts'
import { SERVICE, type ServiceId } from './owner.ts'
import { collection, eraseRemovedRecords } from './store.ts'

/** Apart from the records, so that a copy of those opens nothing that is sealed in them. */
const SECRET_FILE = join(DATA_DIR, 'secret')

const installation = collection<string, ServiceId>('installation', { secret: true })

const derive = (secret: string, purpose: string) => createHmac('sha256', secret).update(purpose).digest('hex')
const markOf = (secret: string) => derive(secret, 'mark of the secret')

/** At the first start, and once for data that holds its secret among the records. Safe to repeat after a crash. */
function settle(secret: string): string {
  claimDataDir()
  writeFileSync(`${SECRET_FILE}.new`, secret, { mode: 0o600, flush: true })
  renameSync(`${SECRET_FILE}.new`, SECRET_FILE)
  installation.remove(SERVICE, 'secret')
  eraseRemovedRecords()
  installation.put(SERVICE, 'secret-mark', markOf(secret))
  return secret
}

function loadSecret(): string {
  const filed = existsSync(SECRET_FILE) ? readFileSync(SECRET_FILE, 'utf8').trim() : ''
  const mark = installation.get(SERVICE, 'secret-mark')
  if (!mark) return settle(installation.get(SERVICE, 'secret') ?? (filed || randomBytes(32).toString('hex')))
  if (mark === markOf(filed)) return filed
  throw new StartError(
    `The secret of this data is missing from ${SECRET_FILE}, and no session or stored key opens without it. Put the file back, or choose another DATA_DIR.`,
  )
}

const secret = loadSecret()

/** A key of this installation alone, the same after every restart and different for each purpose. */
export function deriveSecret(purpose: string): string {
  return derive(secret, purpose)
}
