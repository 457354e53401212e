import { readFile, writeFile } from 'node:fs/promises'
import { extname, join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'
import type { Plugin } from 'vite'

const compress = promisify(brotliCompress)

/** The runtime of the photo tools has 15 MB. The highest quality would take ten times as long, for a seventh less. */
const QUALITIES: Record<string, number> = { js: 11, css: 11, wasm: 9 }

/** Writes a `.br` beside each script, stylesheet and WebAssembly: smaller than what a server has the time for while it answers. */
export function compressAssets(): Plugin {
  return {
    name: 'compress-assets',
    applyToEnvironment: (environment) => environment.name === 'client',
    async writeBundle({ dir = '' }, bundle) {
      await Promise.all(
        Object.keys(bundle).map(async (name) => {
          const quality = QUALITIES[extname(name).slice(1)]
          if (!quality) return
          const content = await readFile(join(dir, name))
          const packed = await compress(content, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } })
          await writeFile(join(dir, `${name}.br`), packed)
        }),
      )
    },
  }
}
