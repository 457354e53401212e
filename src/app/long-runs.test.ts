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

const AROUND = [
  ['', '\u0001'],
  ['a', '\u0001'],
  ['simit ', 'x'],
] as const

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

/** The quickest of three times: what else the machine does at that moment does not count. */
function msToRead(text: string, pattern: RegExp): number {
  const times = [1, 2, 3].map(() => {
    const start = performance.now()
    text.replace(pattern, '')
    return performance.now() - start
  })
  return Math.min(...times)
}

/** Eight times as much takes eight times as long, or sixty-four times where each sign is a new beginning. */
function readsAnew(pattern: RegExp, run: string, before: string, after: string): boolean {
  const ofLength = (length: number) => before + run.repeat(length / run.length) + after
  const ms = msToRead(ofLength(2000), pattern)
  return ms > 200 || (ms > 0.5 && msToRead(ofLength(16_000), pattern) > 25 * ms)
}

// Sixty thousand blanks would hold up everybody for seconds. A pattern that begins with a run begins only where that
// does: /(?<!\s)\s+$/ in place of /\s+$/.
test('no pattern reads a long run anew from each of its signs', async () => {
  const slow: string[] = []
  for (const [written, place] of await patternsOfTheCode()) {
    const end = written.lastIndexOf('/')
    const pattern = new RegExp(written.slice(1, end), written.slice(end + 1))
    const run = RUNS.find((each) => AROUND.some(([before, after]) => readsAnew(pattern, each, before, after)))
    if (run) slow.push(`${JSON.stringify(run)} in ${place}: ${written.slice(0, 300)}`)
  }
  expect(slow).toEqual([])
})
