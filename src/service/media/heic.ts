import { once } from 'node:events'
import { createRequire } from 'node:module'
import { Worker } from 'node:worker_threads'
import { Refusal } from '#core/operations/refusal.ts'
import { HEIC_SERVER_MAX_BYTES } from '#media/convert/heic-route.ts'
import { adviceForPhotoFailure } from '#media/failures.ts'

const TIME_LIMIT_MS = 60_000
const TOO_LARGE = {
  tr: 'Bu fotoğraf çok büyük. JPEG olarak tekrar dene.',
  en: 'This photo is too large. Try again as a JPEG.',
}

/** Found through the package's import map, so also from the built server; Node runs the file as it is. */
const THREAD_FILE = createRequire(import.meta.url).resolve('#service/media/heic-thread.ts')

let lastInLine: Promise<unknown> = Promise.resolve()

/** A HEIC photo as a JPEG, both as data URLs. One photo at a time, as each takes hundreds of megabytes. */
export async function convertHeic(dataUrl: string): Promise<string> {
  const heic = Buffer.from(/^data:[^,]*;base64,(.*)$/s.exec(dataUrl)?.[1] ?? '', 'base64')
  if (heic.length > HEIC_SERVER_MAX_BYTES) throw new Refusal(TOO_LARGE, 413)
  const turn = lastInLine.then(() => convertInThread(heic))
  lastInLine = turn.catch(() => {})
  return `data:image/jpeg;base64,${Buffer.from(await turn).toString('base64')}`
}

/** In a thread, so that the service answers meanwhile, and a file that never ends can be stopped. */
async function convertInThread(heic: Uint8Array): Promise<Uint8Array> {
  // The decoder prints what it thinks of a bad file; that is nothing for the service's log.
  const thread = new Worker(THREAD_FILE, { workerData: heic, stdout: true, execArgv: [] })
  try {
    const [jpeg] = await once(thread, 'message', { signal: AbortSignal.timeout(TIME_LIMIT_MS) })
    if (!jpeg) throw new Refusal(adviceForPhotoFailure(undefined), 422)
    return jpeg
  } finally {
    await thread.terminate()
  }
}
