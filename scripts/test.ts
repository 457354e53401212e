// npm test: types, lint and format, then the quick tests, then the journeys, whose app is built meanwhile.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { buildApp } from '../tests/kit/app.ts'

async function exitCodeOf(command: string): Promise<number> {
  const [code] = await once(spawn(command, { shell: true, stdio: 'inherit' }), 'close')
  return code ?? 1
}

// The journeys build again what failed here, and say why.
const built = buildApp().catch(() => {})

const code =
  (await exitCodeOf('npm run check')) || (await exitCodeOf('vitest run --project unit --project dom'))
await built
process.exitCode = code || (await exitCodeOf('vitest run --project journeys'))
