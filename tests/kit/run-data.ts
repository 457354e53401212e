import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** All that the tests store lies in one folder until the run ends: Windows removes no file that is still open. */
export default function setup() {
  const folder = mkdtempSync(join(tmpdir(), 'pelora-'))
  process.env.TEST_DATA_DIR = folder
  // A browser that is killed with its worker leaves its profile there too.
  process.env.TMPDIR = folder
  return () => rmSync(folder, { recursive: true, force: true })
}
