import { execFile, spawn } from 'node:child_process'
import { once } from 'node:events'
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { App, type AppFacts } from './app-client.ts'
import { digestOfSources } from './sources.ts'

const ROOT = join(import.meta.dirname, '../..')

/** Apart from `dist`, which a running server may be reading. */
export const TEST_BUILD = join(ROOT, 'dist-test')

const COMPILE_CACHE = join(ROOT, 'node_modules/.cache/compiled')

type Settings = Record<string, string>

/**
 * Nothing of the developer's own settings, provider keys least of all, reaches an app under test. What Windows
 * needs besides, Node hands on by itself.
 */
function environment(settings: Settings): NodeJS.ProcessEnv {
  const { PATH, HOME } = process.env
  return { PATH, HOME, NODE_ENV: 'production', NODE_COMPILE_CACHE: COMPILE_CACHE, ...settings }
}

/**
 * Builds, unless what stands there was built from the same sources. In a process of its own: inside the test
 * runner it would become a development build.
 */
export async function buildApp(outDir = TEST_BUILD, settings: Settings = {}): Promise<void> {
  const stamp = join(outDir, 'sources.sha256')
  const digest = digestOfSources(ROOT, settings)
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === digest) return

  rmSync(stamp, { force: true })
  const vite = join(ROOT, 'node_modules/vite/bin/vite.js')
  await promisify(execFile)(process.execPath, [vite, 'build', '--logLevel', 'warn', '--outDir', outDir], {
    cwd: ROOT,
    env: environment(settings),
  })
  writeFileSync(stamp, digest)
}

async function launch(settings: Settings) {
  const child = spawn(process.execPath, [join(ROOT, 'serve.ts')], { cwd: ROOT, env: environment(settings) })
  const closed = once(child, 'close')
  let output = ''
  const port = await new Promise<number>((resolve, reject) => {
    const read = (chunk: Buffer) => {
      output += chunk.toString()
      const ready = /Ready on port (\d+)\./.exec(output)
      if (ready) resolve(Number(ready[1]))
    }
    child.stdout.on('data', read)
    child.stderr.on('data', read)
    closed.then(() => reject(new Error(output)), reject)
  })
  return {
    port,
    output: () => output,
    async stop(signal: NodeJS.Signals): Promise<number | null> {
      child.kill(signal)
      await closed
      return child.exitCode
    },
  }
}

/** An app that this process started, and can stop. */
export class OwnApp extends App {
  #server: Awaited<ReturnType<typeof launch>>
  #settings: Settings

  constructor(facts: AppFacts, server: Awaited<ReturnType<typeof launch>>, settings: Settings) {
    super(facts)
    this.#server = server
    this.#settings = { ...settings, PORT: String(facts.port) }
  }

  /** What the server has printed since it was last started. */
  get output(): string {
    return this.#server.output()
  }

  /** Stops the server and gives its exit code; the data stays. */
  halt(signal: NodeJS.Signals = 'SIGTERM'): Promise<number | null> {
    return this.#server.stop(signal)
  }

  /** On the same port and the same data. */
  async restart(settings: Settings = {}): Promise<void> {
    await this.halt()
    this.#server = await launch({ ...this.#settings, ...settings })
  }

  /** Restarts with a clock that stands at this instant. */
  restartAt(instant: string): Promise<void> {
    const clock = `(await import('node:test')).mock.timers.enable({ apis: ['Date'], now: ${Date.parse(instant)} })`
    return this.restart({ NODE_OPTIONS: `--import=data:text/javascript,${encodeURIComponent(clock)}` })
  }

  async stop(): Promise<void> {
    await this.halt('SIGKILL')
    rmSync(this.facts.dataDir, { recursive: true, force: true })
  }
}

/** A copy of the data that the global set-up has seeded; empty where there is none, and the app seeds it. */
function freshDataDir(): string {
  const dataDir = mkdtempSync(join(tmpdir(), 'pelora-'))
  if (process.env.SEEDED_DATA_DIR) cpSync(process.env.SEEDED_DATA_DIR, dataDir, { recursive: true })
  return dataDir
}

/** Starts the built app on a free port with fresh data. A start that fails rejects with what it printed. */
export async function startApp(given: Settings = {}): Promise<OwnApp> {
  const dataDir = given.DATA_DIR ?? freshDataDir()
  const settings = { PORT: '0', BUILD_DIR: TEST_BUILD, ...given, DATA_DIR: dataDir }
  const server = await launch(settings).catch((error: unknown) => {
    if (!given.DATA_DIR) rmSync(dataDir, { recursive: true, force: true })
    throw error
  })
  const cookies = given.DATA_DIR ? {} : JSON.parse(process.env.SEEDED_COOKIES ?? '{}')
  return new OwnApp({ port: server.port, dataDir, report: server.output(), cookies }, server, settings)
}
