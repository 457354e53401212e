import { readFile } from 'node:fs/promises'
import { basename, extname } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { JSHandle, Page } from 'playwright-core'
import { build } from 'vite'
import { photoDecoders } from '../../scripts/build/photo-decoders.ts'

const BASE = '/lab/'
const TYPES: Record<string, string> = { '.js': 'text/javascript', '.wasm': 'application/wasm' }

/**
 * Runs modules that need a real browser but no screen. The entry, a file of `tests/labs/`, is bundled like the
 * app, worker and all; `open` loads it into an empty page and hands over its exports:
 *
 *     const lab = await buildLab<typeof import('./labs/intake.ts')>('intake')
 *     const media = await lab.open(page)
 *     await media.evaluate((media, file) => media.convertImageFile(file), await fileIn(page, path))
 *
 * Operations are left out of the bundle: a test answers `/lab/operations.js` with a module of its own. So is what cuts
 * out a product, as bundling its net takes as long as all the rest.
 */
export async function buildLab<Exports>(name: string) {
  const built = await build({
    configFile: false,
    logLevel: 'warn',
    base: BASE,
    publicDir: false,
    plugins: [photoDecoders(), leaveOut],
    worker: { plugins: () => [leaveOut] },
    build: {
      write: false,
      assetsInlineLimit: 0,
      rolldownOptions: {
        input: fileURLToPath(new URL(`../labs/${name}.ts`, import.meta.url)),
        preserveEntrySignatures: 'strict',
        makeAbsoluteExternalsRelative: false,
        output: { entryFileNames: 'entry.js' },
      },
    },
  })
  const output = 'output' in built ? built.output : []
  const files = new Map(output.map((file) => [file.fileName, 'code' in file ? file.code : file.source]))

  /** With the origin of a running app, the page has its session and its addresses. */
  async function open(page: Page, origin = 'http://lab.localhost'): Promise<JSHandle<Exports>> {
    await page.context().route(`${origin}${BASE}**`, (route) => {
      const path = new URL(route.request().url()).pathname.slice(BASE.length)
      if (!path) return route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>Lab</title>' })
      const file = files.get(path)
      if (!file) return route.fulfill({ status: 404 })
      return route.fulfill({ contentType: TYPES[extname(path)], body: Buffer.from(file) })
    })
    await page.goto(origin + BASE)
    // As a text, or the test runner would rewrite the import.
    return page.evaluateHandle(`import('${BASE}entry.js')`)
  }

  return { open }
}

const leaveOut = {
  name: 'leave-out',
  enforce: 'pre' as const,
  resolveId(id: string) {
    const [, name] = /\/(operations|cut-out)\.ts$/.exec(id) ?? []
    return name ? { id: `${BASE}${name}.js`, external: true } : null
  },
}

/** A file of the page, as if picked: from a path on disk, or from a name and bytes. */
export async function fileIn(
  page: Page,
  path: string,
  bytes?: Uint8Array,
  type = '',
): Promise<JSHandle<File>> {
  const base64 = Buffer.from(bytes ?? (await readFile(path))).toString('base64')
  return page.evaluateHandle((file) => new File([Uint8Array.fromBase64(file.base64)], file.name, file), {
    base64,
    name: basename(path),
    type,
  })
}
