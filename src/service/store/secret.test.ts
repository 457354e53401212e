/*
 * Tests the installation's secret across restarts, each test with a data folder of its own. The
 * secret is loaded while its module is being imported, so a restart is played by emptying the
 * module cache and importing again; only what lies on disk carries over.
 */
import { createHmac } from 'node:crypto'
import { mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { beforeEach, expect, test, vi } from 'vitest'
import { storedIn } from '#tests/kit/stored.ts'
import { DATA_DIR } from './data-dir.ts'
import { SERVICE, type ServiceId } from './owner.ts'

/** Windows keeps none in a file's mode. */
const RIGHTS_OF_OTHERS = process.platform === 'win32' ? 0 : 0o077

let dir: string

beforeEach(() => {
  dir = mkdtempSync(join(DATA_DIR, 'installation-'))
  // `DATA_DIR` is read once, when its module loads. The stub therefore works only together with
  // the reset below it.
  vi.stubEnv('DATA_DIR', dir)
  vi.resetModules()
})

/** The same data, and nothing of what was in memory. */
async function start() {
  vi.resetModules()
  return { ...(await import('./secret.ts')), ...(await import('./sealed.ts')) }
}

test('a secret among the records moves to its file, opens the same, and leaves no trace', async () => {
  const old = 'c0ffee'.repeat(10)
  // Only the store is imported here. Importing the secret's module already would create a new
  // secret before the old one is in place.
  const { collection } = await import('./store.ts')
  collection<string, ServiceId>('installation').put(SERVICE, 'secret', old)

  const { deriveSecret } = await start()
  expect(deriveSecret('sessions')).toBe(createHmac('sha256', old).update('sessions').digest('hex'))
  expect(readFileSync(join(dir, 'secret'), 'utf8')).toBe(old)
  expect(storedIn(dir).includes(old)).toBe(false)
  expect(statSync(join(dir, 'secret')).mode & RIGHTS_OF_OTHERS).toBe(0)
})

test('what is sealed opens after a restart, for its own purpose alone', async () => {
  const sealed = (await start()).seal('key of ayse', 'gizli')
  const { unseal } = await start()
  expect(unseal('key of ayse', sealed).toString()).toBe('gizli')
  expect(() => unseal('key of ali', sealed)).toThrow('unable to authenticate')
})

// A missing file reads as an empty secret and a foreign one as another secret; neither yields the
// mark kept in the records.
test.each([
  ['lost', (file: string) => rmSync(file)],
  ["another installation's", (file: string) => writeFileSync(file, 'ab'.repeat(32))],
])('a secret that is %s stops the start', async (_case, spoil) => {
  await start()
  spoil(join(dir, 'secret'))
  await expect(start()).rejects.toThrow('The secret of this data is missing')
})
