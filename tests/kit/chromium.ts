import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import packed, { inflate, setupLambdaEnvironment } from '@sparticuz/chromium'
import { type Browser, chromium } from 'playwright-core'

const MODULES = join(import.meta.dirname, '../../node_modules')
const CACHE = join(MODULES, '.cache/chromium')

/** The packed settings look for fonts in /tmp, and a browser without any font fails to load ours too. */
function pointAtFonts(): void {
  const file = join(CACHE, 'fonts/fonts.conf')
  const settings = `<fontconfig><dir>${CACHE}/fonts</dir><cachedir>${CACHE}/fonts-cache</cachedir></fontconfig>`
  if (readFileSync(file, 'utf8') !== settings) writeFileSync(file, settings)
}

/** The browser comes with the packages, its libraries too. Two processes must not unpack it at once. */
async function unpackChromium(): Promise<string> {
  // The package unpacks into the temporary folder, and takes whatever browser it finds there.
  const temporary = process.env.TMPDIR
  mkdirSync(CACHE, { recursive: true })
  process.env.TMPDIR = CACHE
  try {
    const libraries = await inflate(join(MODULES, '@sparticuz/chromium/bin/al2023.tar.br'))
    setupLambdaEnvironment(join(libraries, 'lib'))
    const executable = await packed.executablePath()
    pointAtFonts()
    return executable
  } finally {
    if (temporary === undefined) delete process.env.TMPDIR
    else process.env.TMPDIR = temporary
  }
}

/** The packed browser runs on Linux with x64 only. */
const isPacked = process.platform === 'linux' && process.arch === 'x64'

/**
 * A process less for each browser saves a fourteenth of all the work. As only the last such list counts, it also names what
 * Playwright needs for its pictures.
 */
const FEATURES = '--enable-features=NetworkServiceInProcess2,CDPScreenshotNewSurface'

const NO_BROWSER = 'The browser tests need Chrome or Edge, or the path of a Chromium in CHROME_PATH.'

/** The one that `CHROME_PATH` names, the packed one, or the machine's own Chrome or Edge. */
export async function launchBrowser(args: string[] = []): Promise<Browser> {
  const { CHROME_PATH: executablePath } = process.env
  if (executablePath) return chromium.launch({ executablePath, args })
  if (isPacked)
    return chromium.launch({
      executablePath: await unpackChromium(),
      args: ['--headless=shell', FEATURES, ...args],
    })
  return chromium
    .launch({ channel: 'chrome', args })
    .catch(() => chromium.launch({ channel: 'msedge', args }))
    .catch((cause: unknown) => {
      throw new Error(NO_BROWSER, { cause })
    })
}
