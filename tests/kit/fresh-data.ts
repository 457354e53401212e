import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll } from 'vitest'
import { AI_PROVIDERS } from '#service/writer/providers/catalog.ts'

// Each test file that imports the service gets an empty store of its own.
const dataDir = mkdtempSync(join(tmpdir(), 'pelora-'))
process.env.DATA_DIR = dataDir
afterAll(() => rmSync(dataDir, { recursive: true, force: true }))

// A developer's own keys must not send a test to a real provider.
for (const name of [...AI_PROVIDERS.flatMap(({ env }) => env), 'HUGGINGFACE_API_KEY'])
  delete process.env[name]
