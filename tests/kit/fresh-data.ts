import { mkdtempSync } from 'node:fs'
import { join } from 'node:path'
import { AI_PROVIDERS } from '#service/writer/providers/catalog.ts'

// Each test file that imports the service gets an empty store of its own.
process.env.DATA_DIR = mkdtempSync(join(process.env.TEST_DATA_DIR!, 'data-'))

// A developer's own keys must not send a test to a real provider.
for (const name of [...AI_PROVIDERS.flatMap(({ env }) => env), 'HUGGINGFACE_API_KEY'])
  delete process.env[name]
