import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** All that the tests store lies in one folder until the run ends: Windows removes no file that is still open. */
export default function setup() {
  const folder = mkdtempSync(join(tmpdir(), 'pelora-'))
  process.env.TEST_DATA_DIR = folder
  return () => rmSync(folder, { recursive: true, force: true })
}
