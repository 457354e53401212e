// Teaches the net that tells what the words of a shopkeeper's note are for, from the marked notes in `examples/`. Where it
// errs, write eight notes of that kind, each in words of its own, into `promised.txt`, which counts most: in a file that
// counts once, so few change nothing. Then run `npx node scripts/notes/teach.ts`. The net goes on from what it knows, which
// takes all processors for two minutes, and as they move it side by side, no two results are quite the same.
import { once } from 'node:events'
import { readFileSync, writeFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads'
import { packNet, unpackNet } from '#service/writer/notes/net-file.ts'
import { emptyNet, tablesOf, type Net } from '#service/writer/notes/net.ts'
import { readExamples } from './examples.ts'
import { learn } from './learn.ts'
import { random, startRandom } from './random.ts'

const NET = new URL('../../src/service/writer/notes/net.bin', import.meta.url)

interface Share {
  net: Net
  share: number
  shares: number
}

/** All threads share its memory. */
const sharedTable = (length: number) => new Float32Array(new SharedArrayBuffer(4 * length))

/** Once the net's size was changed it begins with small random numbers: from zeros it would never learn. */
function newNet(): Net {
  const net = emptyNet(sharedTable)
  for (const table of tablesOf(net)) table.forEach((_, at) => (table[at] = random() / 5 - 0.1))
  return net
}

/** Takes a net halfway back to another. One that has gone all the way forgets some of the other kinds of notes. */
function meet(net: Net, other: Net): void {
  const others = tablesOf(other)
  for (const [at, table] of tablesOf(net).entries())
    table.forEach((number, place) => (table[place] = (number + others[at]![place]!) / 2))
}

async function teach(): Promise<void> {
  const file = readFileSync(NET)
  const known = file.length === packNet(emptyNet()).length ? unpackNet(file) : undefined
  const net = known ? unpackNet(file, sharedTable) : newNet()
  const shares = availableParallelism()
  const threads = Array.from(
    { length: shares },
    (_, share) =>
      new Worker(new URL(import.meta.url), { workerData: { net, share, shares } satisfies Share }),
  )
  // Each sees the same net, so one average is enough.
  const [[average]] = (await Promise.all(threads.map((thread) => once(thread, 'message')))) as [[Net]]
  if (known) meet(average, known)
  writeFileSync(NET, packNet(average))
}

if (isMainThread) await teach()
else {
  const { net, share, shares } = workerData as Share
  startRandom(share)
  const examples = readExamples(share, shares)
  parentPort!.postMessage(learn(net, examples, (line) => share === 0 && console.log(line)))
}
