// Teaches the net that tells what the words of a shopkeeper's note are for, from the marked notes in `examples/`. Run it
// after you have added some: `node scripts/notes/teach.ts`. It takes all processors for some minutes, and as they move
// one net side by side, no two results are quite the same.
import { once } from 'node:events'
import { writeFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads'
import { packNet } from '#service/writer/notes/net-file.ts'
import { emptyNet, SIZE, STATE, type Net } from '#service/writer/notes/net.ts'
import { readExamples } from './examples.ts'
import { learn } from './learn.ts'
import { random, startRandom } from './random.ts'

const RESULT = new URL('../../src/service/writer/notes/net.bin', import.meta.url)

interface Share {
  /** Its tables stand in memory that all threads share. */
  net: Net
  share: number
  shares: number
}

function newNet(): Net {
  const net = emptyNet((length) => new Float32Array(new SharedArrayBuffer(4 * length)))
  const fill = (table: Float32Array, width: number) =>
    table.forEach((_, at) => (table[at] = (random() * 2 - 1) * Math.sqrt(3 / width)))
  fill(net.pieces, 300)
  for (const unit of [net.forwards, net.backwards]) {
    fill(unit.input, SIZE)
    fill(unit.state, STATE)
  }
  fill(net.marks, 4 * STATE)
  return net
}

async function teach(): Promise<void> {
  const net = newNet()
  const shares = availableParallelism()
  const threads = Array.from(
    { length: shares },
    (_, share) =>
      new Worker(new URL(import.meta.url), { workerData: { net, share, shares } satisfies Share }),
  )
  // Each sees the same net, so one average is enough.
  const [[average]] = (await Promise.all(threads.map((thread) => once(thread, 'message')))) as [[Net]]
  writeFileSync(RESULT, packNet(average))
}

if (isMainThread) await teach()
else {
  const { net, share, shares } = workerData as Share
  startRandom(share)
  const examples = readExamples(share, shares)
  parentPort!.postMessage(learn(net, examples, (line) => share === 0 && console.log(line)))
}
