import { globSync, readFileSync } from 'node:fs'
import { parseAst, Visitor } from 'vite'
import { expect, test, vi } from 'vitest'
// Brings patterns of its own, so it comes before any is noted.
import 'twitter-text'

/** All that the service and the pages' data need is reached from these. */
const ENTRANCES = import.meta.glob(['/src/**/operations.ts', '/src/**/*.handlers.ts'])

/** Of what people type. Addresses are short. */
const RUNS = [
  ...' |\n| \n|,|, | ,|.|!|-|_|*|:|#|@|<|(|[|{|"|“|😀|ı '.split('|'),
  ...'1|1 |11 |1.|1,|1-|1:|%1 |1 TL |a|A|a |a,|a.|a-|a\n|#a|#a |@a|a@a'.split('|'),
]

const AROUND: [before: string, after: string][] = [
  ['', '\u0001'],
  ['a', '\u0001'],
  ['simit ', 'x'],
]

/** Each pattern as it is written, and where. */
async function patternsOfTheCode(): Promise<Map<string, string>> {
  const places = new Map<string, string>()
  const Plain = RegExp
  for (const file of globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.{ts,tsx}'] })) {
    const code = readFileSync(file, 'utf8')
    new Visitor({
      Literal(node) {
        if ('regex' in node) places.set(code.slice(node.start, node.end), file)
      },
    }).visit(parseAst(code, { lang: file.endsWith('x') ? 'tsx' : 'ts' }))
  }

  // Others are put together from pieces while their file is loaded.
  vi.resetModules()
  vi.stubGlobal(
    'RegExp',
    new Proxy(Plain, {
      construct(target, given: [string, string]) {
        const pattern = new target(...given)
        const [, place = ''] =
          /\/(src\/(?!app\/long-runs|locale\/letters)[^:]+)/.exec(new Error().stack ?? '') ?? []
        places.set(String(pattern), place)
        return pattern
      },
    }),
  )
  for (const load of Object.values(ENTRANCES)) await load()
  vi.unstubAllGlobals()
  return places
}

/** The quickest of three times. */
function msToRead(pattern: RegExp, texts: string[]): number {
  const times = [1, 2, 3].map(() => {
    const start = performance.now()
    for (const text of texts) text.replace(pattern, '')
    return performance.now() - start
  })
  return Math.min(...times)
}

/** Eight texts take as long as one of their length, or an eighth where each sign of that is a new beginning. */
function readsAnew(pattern: RegExp, run: string, [before, after]: [string, string]): boolean {
  const ofLength = (length: number) => before + run.repeat(length / run.length) + after
  const ms = msToRead(pattern, [ofLength(2000)])
  if (ms < 0.5 || ms > 200) return ms > 200
  const eight = Array.from({ length: 8 }, () => ofLength(2000))
  // What else a machine does does not come three times in a row.
  return [1, 2, 3].every(() => msToRead(pattern, [ofLength(16_000)]) > 4 * msToRead(pattern, eight))
}

// Sixty thousand blanks would hold up everybody for seconds. A pattern that begins with a run begins only where that
// does: /(?<!\s)\s+$/ in place of /\s+$/.
test('no pattern reads a long run anew from each of its signs', async () => {
  const slow: string[] = []
  for (const [written, place] of await patternsOfTheCode()) {
    const end = written.lastIndexOf('/')
    const pattern = new RegExp(written.slice(1, end), written.slice(end + 1))
    const run = RUNS.find((each) => AROUND.some((around) => readsAnew(pattern, each, around)))
    if (run) slow.push(`${JSON.stringify(run)} in ${place}: ${written.slice(0, 300)}`)
  }
  expect(slow).toEqual([])
})
