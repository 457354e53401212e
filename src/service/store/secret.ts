import { createHmac, randomBytes } from 'node:crypto'
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { StartError } from '#service/start-error.ts'
import { claimDataDir, DATA_DIR } from './data-dir.ts'
import { SERVICE, type ServiceId } from './owner.ts'
import { collection, wipeRecords } from './store.ts'

/** The secret lies in a file of its own, so that a copy of the records opens nothing that is sealed in them. */
const SECRET_FILE = join(DATA_DIR, 'secret')

const installation = collection<string, ServiceId>('installation', { secret: true })

const derive = (secret: string, purpose: string) => createHmac('sha256', secret).update(purpose).digest('hex')

/** The records keep this mark, which tells whether the file still holds their secret. */
const markOf = (secret: string) => derive(secret, 'mark of the secret')

/** Writes the file, then the mark. A crash in between does no harm: the next start does it again. */
function keepInFile(secret: string): string {
  claimDataDir()
  writeFileSync(`${SECRET_FILE}.new`, secret, { mode: 0o600, flush: true })
  renameSync(`${SECRET_FILE}.new`, SECRET_FILE)
  installation.remove(SERVICE, 'secret')
  wipeRecords('file')
  installation.put(SERVICE, 'secret-mark', markOf(secret))
  return secret
}

function loadSecret(): string {
  const inFile = existsSync(SECRET_FILE) ? readFileSync(SECRET_FILE, 'utf8').trim() : ''
  const mark = installation.get(SERVICE, 'secret-mark')
  if (!mark) {
    // An earlier release kept the secret among the records. Without one this is the first start.
    const inRecords = installation.get(SERVICE, 'secret')
    return keepInFile(inRecords ?? (inFile || randomBytes(32).toString('hex')))
  }
  if (mark === markOf(inFile)) return inFile
  throw new StartError(
    `The secret of this data is missing from ${SECRET_FILE}, and no session or stored key opens without it. Put the file back, or choose another DATA_DIR.`,
  )
}

const secret = loadSecret()

/** A key of this installation alone, the same after every restart and different for each purpose. */
export function deriveSecret(purpose: string): string {
  return derive(secret, purpose)
}
