import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import packed, { inflate, setupLambdaEnvironment } from '@sparticuz/chromium'
import { type Browser, chromium } from 'playwright-core'

const MODULES = join(import.meta.dirname, '../../node_modules')
const CACHE = join(MODULES, '.cache/chromium')

/** The browser comes with the packages, its libraries too. Two processes must not unpack it at once. */
export async function unpackChromium(): Promise<string> {
  // The package unpacks into the temporary folder, and takes whatever browser it finds there.
  const temporary = process.env.TMPDIR
  mkdirSync(CACHE, { recursive: true })
  process.env.TMPDIR = CACHE
  try {
    const libraries = await inflate(join(MODULES, '@sparticuz/chromium/bin/al2023.tar.br'))
    setupLambdaEnvironment(join(libraries, 'lib'))
    return await packed.executablePath()
  } finally {
    if (temporary === undefined) delete process.env.TMPDIR
    else process.env.TMPDIR = temporary
  }
}

export async function launchBrowser(args: string[] = []): Promise<Browser> {
  return chromium.launch({ executablePath: await unpackChromium(), args: ['--headless=shell', ...args] })
}
