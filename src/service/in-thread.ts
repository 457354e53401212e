import { once } from 'node:events'
import { createRequire } from 'node:module'
import { setTimeout as letOthersIn } from 'node:timers/promises'
import { parentPort, Worker, workerData } from 'node:worker_threads'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Owner } from './store/owner.ts'

const TIME_LIMIT_MS = 60_000

type Message<Answer> = { answer: Answer } | { refused: Bilingual; status: number }

const lines = new Map<string, Promise<unknown>>()

function inLine<Answer>(line: string, work: () => Promise<Answer>): Promise<Answer> {
  const turn = (lines.get(line) ?? Promise.resolve()).then(work)
  const ended = Promise.allSettled([turn]).then(() => {
    if (lines.get(line) === ended) lines.delete(line)
  })
  lines.set(line, ended)
  return turn
}

async function run<Answer>(script: string, file: unknown): Promise<Answer> {
  // The call that brought the file has just been parsed, and handing it over copies it.
  await letOthersIn()
  // What a library prints of a bad file is nothing for the service's log.
  const thread = new Worker(script, { workerData: file, stdout: true, execArgv: [] })
  const ending = once(thread, 'exit').then(([code]) => {
    throw new Error(`${script} ended with code ${code}, and without an answer.`)
  })
  try {
    const answering = once(thread, 'message', { signal: AbortSignal.timeout(TIME_LIMIT_MS) })
    const [message] = await Promise.race([answering, ending])
    const told: Message<Answer> = message
    if ('refused' in told) throw new Refusal(told.refused, told.status)
    return told.answer
  } finally {
    await thread.terminate()
  }
}

/** Read in no time, so that none of these waits for a long one. */
const SHORT = 200_000

/**
 * Has a `*-thread.ts` read somebody's file, so that the service answers others meanwhile, and a file that never ends
 * can be stopped. Each script reads one file at a time, and a short one beside it, as one may take hundreds of
 * megabytes. Whoever sends many has one of them in the line.
 */
export function readInThread<Answer>(
  owner: Owner,
  script: `#service/${string}-thread.ts`,
  file: unknown,
  length = Infinity,
): Promise<Answer> {
  // Found through the package's import map, so also from the built server; Node runs the script as it is.
  const path = createRequire(import.meta.url).resolve(script)
  const line = length > SHORT ? path : `${path} short`
  return inLine(`${path} ${owner}`, () => inLine(line, () => run<Answer>(path, file)))
}

/** All that a `*-thread.ts` does. It may import pure files only: the store belongs to the service's own thread. */
export async function answerInThread<File>(read: (file: File) => unknown): Promise<void> {
  let message: Message<unknown>
  try {
    message = { answer: await read(workerData) }
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    message = { refused: error.sentence, status: error.status }
  }
  parentPort?.postMessage(message)
}
