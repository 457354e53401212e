import { startWorker, type PhotoWorker } from '#media/worker/start-worker.ts'

/** The photo was read, but no product stands out from its ground. */
export class NoProductFound extends Error {}

let worker: PhotoWorker | undefined
let waiting = 0
let last: Promise<unknown> = Promise.resolve()

/**
 * The net fills hundreds of megabytes, which come back only when its worker ends. So the cuts take turns in one, and
 * the page never does this work itself.
 */
function cutInTurn(address: string, onDownload: (percentage: number) => void): Promise<Blob | null> {
  waiting++
  const cut = last.then(() => {
    worker ??= startWorker(() => (worker = undefined))
    return worker.run('cutOut', address, (_stage, percentage) => onDownload(percentage))
  })
  last = cut
    .catch(() => undefined)
    .then(() => {
      waiting--
      if (waiting === 0) worker?.end()
    })
  return cut
}

/**
 * The photo at its own size, with a transparent background. One that has transparency already is left as it is.
 * `onDownload` hears how much of the net has arrived, where the browser does not have it yet.
 */
export async function removeBackground(
  address: string,
  onDownload: (percentage: number) => void,
): Promise<File> {
  const picture = await cutInTurn(address, onDownload)
  if (!picture) throw new NoProductFound('No product stands out from the ground')
  return new File([picture], `pelora-nobg-${Date.now()}.png`, { type: 'image/png' })
}
