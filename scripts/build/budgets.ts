import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'
import type { Desk } from '#core/config/desk.ts'
import type { PersonName } from '#service/accounts/people.ts'

/** One kind of page. Each file in `scripts/budgets/` exports the `pages` of its feature. */
export interface PageBudget {
  name: string
  path: string
  /** Where it is not Pelora's. */
  site?: Desk
  /** Who opens it in the benchmark; nobody for a public page. */
  as?: PersonName
  /** Below `src/`: the route's file, and whatever else must be loaded before the page can be used. */
  files: string[]
  /** Gzipped script: what was measured, plus some room. */
  budgetKb: number
}

/** An empty page of the same framework. */
export const EMPTY_PAGE_KB = 115.7

/** On a phone's line 40 small files take a second, whatever they weigh. */
const BUDGET_FILES = 13

/** `styles.css` gzipped, which every first paint waits for. */
const STYLES_BUDGET_KB = 23.4

export const PUBLIC_FRAME = 'site/chrome/PublicChrome.tsx'
export const SHELL = 'app/shell/AppShell.tsx'

const ENTRY = 'app/client.tsx'

/** The scripts of each page, left beside the build for the benchmark. */
const RECORD = 'page-scripts.json'

export async function loadBudgets(): Promise<PageBudget[]> {
  const folder = new URL('../budgets/', import.meta.url)
  const features: { pages: PageBudget[] }[] = await Promise.all(
    readdirSync(folder).map((file) => import(new URL(file, folder).href)),
  )
  return features.flatMap((feature) => feature.pages)
}

export function weighedScripts(buildDir: string, page: string): string[] {
  return JSON.parse(readFileSync(join(buildDir, RECORD), 'utf8'))[page]
}

export const gzipKb = (code: string | Uint8Array) => gzipSync(code).length / 1000

function neededChunks(files: string[], chunks: Rolldown.OutputChunk[]): Rolldown.OutputChunk[] {
  const holding = (file: string) => {
    const found = chunks.filter(({ moduleIds }) =>
      moduleIds.some((id) => id.split('?')[0]?.endsWith(`/src/${file}`)),
    )
    if (!found.length) throw new Error(`A budget names ${file}, which is in no script.`)
    return found
  }
  const named = (names: string[]) => chunks.filter((chunk) => names.includes(chunk.fileName))

  const entry = holding(ENTRY)
  // Of what the entry loads late, the framework comes always.
  const framework = named(entry.flatMap((chunk) => chunk.dynamicImports)).filter(({ facadeModuleId }) =>
    facadeModuleId?.includes('/node_modules/'),
  )
  const needed = new Set([...entry, ...framework, ...files.flatMap(holding)])
  // A set is walked to its end, also over what is added on the way.
  for (const chunk of needed) named(chunk.imports).forEach((imported) => needed.add(imported))
  return [...needed]
}

function stylesKb(bundle: Rolldown.OutputBundle): number {
  const styles = Object.values(bundle).find(({ fileName }) => /^assets\/styles-[\w-]+\.css$/.test(fileName))
  if (styles?.type !== 'asset') throw new Error('The build holds no styles.css.')
  return gzipKb(styles.source)
}

/** Stops the build when a page's scripts, or the styles that all pages share, are over their budget. */
export function keepBudgets(): Plugin {
  return {
    name: 'keep-budgets',
    applyToEnvironment: (environment) => environment.name === 'client',
    async writeBundle({ dir = '' }, bundle) {
      const chunks = Object.values(bundle).filter((output) => output.type === 'chunk')
      const over: string[] = []
      const hold = (sentence: string, measured: number, budget: number) => {
        const told = `${sentence}; its budget is ${budget}.`
        if (measured > budget) over.push(told)
        this.info(told)
      }

      const scripts: Record<string, string[]> = {}
      for (const { name, files, budgetKb } of await loadBudgets()) {
        const needed = neededChunks(files, chunks)
        const weight = needed.reduce((sum, chunk) => sum + gzipKb(chunk.code), 0)
        hold(`The page "${name}" needs ${weight.toFixed(1)} KB of script`, weight, budgetKb)
        hold(`The page "${name}" needs ${needed.length} script files`, needed.length, BUDGET_FILES)
        scripts[name] = needed.map((chunk) => `/${chunk.fileName}`)
      }
      const styles = stylesKb(bundle)
      hold(`styles.css weighs ${styles.toFixed(1)} KB`, styles, STYLES_BUDGET_KB)

      writeFileSync(join(dir, '..', RECORD), JSON.stringify(scripts))
      if (over.length) this.error(over.join('\n'))
    },
  }
}
