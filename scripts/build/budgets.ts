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
  /** Gzipped script: what `npm run budgets` has measured, plus some room. */
  budgetKb: number
}

/** An empty page of the same framework. */
export const EMPTY_PAGE_KB = 115.7

const OWN_FILE = 'scripts/build/budgets.ts'

/** On a phone's line 40 small files take a second, whatever they weigh. */
const BUDGET_FILES = 13

/** `styles.css` gzipped, which every first paint waits for. */
const STYLES_BUDGET_KB = 24.3

export const PUBLIC_FRAME = 'site/chrome/PublicChrome.tsx'
export const SHELL = 'app/shell/AppShell.tsx'

const ENTRY = 'app/client.tsx'

const STYLES = 'styles.css'

/** The files of each page, left beside the build for whoever weighs it. */
const RECORD = 'page-files.json'

/** Each kind of page, and the file in which it stands. */
export async function loadBudgets(): Promise<(PageBudget & { file: string })[]> {
  const folder = new URL('../budgets/', import.meta.url)
  const features = await Promise.all(
    readdirSync(folder).map(async (file) => {
      const { pages }: { pages: PageBudget[] } = await import(new URL(file, folder).href)
      return pages.map((page) => ({ ...page, file: `scripts/budgets/${file}` }))
    }),
  )
  return features.flat()
}

export function weighedFiles(buildDir: string, page: string): string[] {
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

/** What a finished build weighs, beside its budgets. */
export async function weigh(buildDir: string) {
  const styles = { name: STYLES, file: OWN_FILE, budgetKb: STYLES_BUDGET_KB }
  return [...(await loadBudgets()), styles].map(({ name, file, budgetKb }) => {
    const files = weighedFiles(buildDir, name)
    const kb = files.reduce((sum, path) => sum + gzipKb(readFileSync(join(buildDir, 'client', path))), 0)
    return { name, file, budgetKb, kb, files: files.length }
  })
}

/** A sentence for each budget that is exceeded. `npm test` refuses them; whoever builds is only told. */
export async function overBudget(buildDir: string): Promise<string[]> {
  const weighed = await weigh(buildDir)
  const heavy = weighed.filter(({ kb, budgetKb }) => kb > budgetKb)
  const scattered = weighed.filter(({ files }) => files > BUDGET_FILES)
  return [
    ...heavy.map(
      ({ name, kb, budgetKb, file }) =>
        `"${name}" weighs ${kb.toFixed(2)} KB, over its budget of ${budgetKb} in ${file}.`,
    ),
    ...scattered.map(
      ({ name, files }) =>
        `"${name}" needs ${files} script files, over the budget of ${BUDGET_FILES} in ${OWN_FILE}.`,
    ),
  ]
}

/** Notes which files each page needs, and tells what has grown over its budget. */
export function keepBudgets(): Plugin {
  return {
    name: 'keep-budgets',
    applyToEnvironment: (environment) => environment.name === 'client',
    async writeBundle({ dir = '' }, bundle) {
      const outputs = Object.values(bundle)
      const chunks = outputs.filter((output) => output.type === 'chunk')
      const styles = outputs.filter(({ fileName }) => /^assets\/styles-[\w-]+\.css$/.test(fileName))
      if (!styles.length) throw new Error('The build holds no styles.css.')
      const needed = (await loadBudgets()).map(
        ({ name, files }) => [name, neededChunks(files, chunks)] as const,
      )
      const record = [...needed, [STYLES, styles] as const].map(([name, parts]) => [
        name,
        parts.map(({ fileName }) => `/${fileName}`),
      ])

      const buildDir = join(dir, '..')
      writeFileSync(join(buildDir, RECORD), JSON.stringify(Object.fromEntries(record)))
      for (const sentence of await overBudget(buildDir)) this.warn(sentence)
    },
  }
}
