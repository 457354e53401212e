import { isNetworkError } from '#core/errors/error-kinds.ts'
import { lostAnswer, UnsentCall } from '#core/operations/fetch-json.ts'
import { refusalFor } from '#core/operations/gateway-refusal.ts'
import { uploadHeaders } from '#core/session/upload-headers.ts'
import { languageHeaders } from '#locale/call-locale.ts'
import { UPLOAD_TOKEN_ROUTE } from './upload.ts'
import type { PartAnswer, StoredBlob, TicketRequest, UploadTicket } from './upload.ts'

/** Half a minute in all: a lift, a tunnel, the change from Wi-Fi to the phone's network. */
const PAUSES_MS = [250, 1000, 2000, 4000, 8000, 15_000]
/**
 * A broken mobile connection often does not fail; it just stops moving. A slow one may seem to as well: the phone takes a
 * whole part over at once, and is silent until that has gone out.
 */
const STALLED_AFTER_MS = 90_000
/** One after another, they would mostly wait for answers. Browsers open six connections, and the page needs some. */
const PARTS_ON_QUICK_LINE = 4
const QUICK_PART_MS = 1500
/** On a slow line several parts would only share it, and all be lost when it breaks off. Each part tells how it is. */
let partsAtOnce = 1
/** These come from a gateway that could not reach the server, or that a slow line kept waiting. */
const GATEWAY_STATUSES = [408, 502, 503, 504]

const waitFor = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

const UPLOAD_FAILED = 'Yükleme tamamlanamadı. Yeniden dene.'

interface UploadOptions extends Omit<TicketRequest, 'pathname'> {
  contentType: string
  onProgress?: (percentage: number) => void
  /** Ends the upload, which then repeats nothing either. */
  signal?: AbortSignal
}

/** Stores a blob under a path. Only what has not arrived is sent, also where an earlier attempt has begun. */
export async function uploadBlob(pathname: string, blob: Blob, options: UploadOptions): Promise<StoredBlob> {
  const { clientPayload, multipart, contentType, onProgress, signal } = options
  const request: TicketRequest = { pathname, clientPayload, multipart }
  const ticket = await untilAnswered(
    () =>
      send<UploadTicket>(
        'POST',
        UPLOAD_TOKEN_ROUTE,
        new Blob([JSON.stringify(request)], { type: 'application/json' }),
        { signal },
      ),
    signal,
  )
  const { token, partSize } = ticket
  const parts = Array.from({ length: Math.ceil(blob.size / partSize) }, (_, part) => {
    const start = part * partSize
    return blob.slice(start, start + partSize, contentType)
  })
  const missing = [...(ticket.missingParts ?? parts.keys())]

  const reached = parts.map(({ size }, part) => (missing.includes(part) ? 0 : size))
  function report(part: number, sent: number): void {
    // A part that starts again does not take the bar back.
    reached[part] = Math.max(reached[part]!, sent)
    onProgress?.((reached.reduce((sum, bytes) => sum + bytes, 0) / blob.size) * 100)
  }
  // The bar begins at what has arrived.
  report(0, 0)

  let stored = ticket.blob
  const failures = parts.map(() => 0)
  async function sendPart(part: number): Promise<void> {
    const bytes = parts[part]!
    const began = Date.now()
    try {
      const answer = await send<PartAnswer>('PUT', `${UPLOAD_TOKEN_ROUTE}/${token}/${part}`, bytes, {
        onSent: (sent) => report(part, sent),
        signal,
      })
      report(part, bytes.size)
      stored ??= answer.blob
      partsAtOnce = Date.now() - began < QUICK_PART_MS ? PARTS_ON_QUICK_LINE : 1
    } catch (error) {
      const pause = PAUSES_MS[failures[part]!++]
      if (signal || pause === undefined || !isNetworkError(error)) throw error
      // Those beside it may have slowed it down.
      partsAtOnce = 1
      await waitFor(pause)
      missing.unshift(part)
    }
  }

  const underWay = new Set<Promise<void>>()
  while (missing.length + underWay.size > 0) {
    while (missing.length > 0 && underWay.size < partsAtOnce) {
      const sending = sendPart(missing.shift()!).finally(() => underWay.delete(sending))
      underWay.add(sending)
    }
    await Promise.race(underWay)
  }
  if (!stored) throw new Error(UPLOAD_FAILED)
  return stored
}

/**
 * Repeats a call that got no answer, never one that was refused. The call must be safe to make twice. One that a
 * `signal` may end is not repeated.
 */
export async function untilAnswered<Answer>(
  call: () => Promise<Answer>,
  signal?: AbortSignal,
): Promise<Answer> {
  for (const pause of signal ? [] : PAUSES_MS) {
    try {
      return await call()
    } catch (error) {
      if (!isNetworkError(error)) throw error
    }
    await waitFor(pause)
  }
  return call()
}

/** Not `fetch`, which says nothing of how much has gone out. Without an answer it fails as `fetch` does. */
function send<Answer>(
  method: string,
  address: string,
  body: Blob,
  { onSent, signal }: { onSent?: (bytes: number) => void; signal?: AbortSignal },
) {
  return new Promise<Answer>((resolve, reject) => {
    signal?.throwIfAborted()
    const isOffline = navigator.onLine === false
    const request = new XMLHttpRequest()
    let stallTimer: ReturnType<typeof setTimeout> | undefined
    const watchForStall = () => {
      clearTimeout(stallTimer)
      stallTimer = setTimeout(() => request.abort(), STALLED_AFTER_MS)
    }
    request.upload.onprogress = ({ loaded }) => {
      watchForStall()
      onSent?.(loaded)
    }
    const giveUp = () => request.abort()
    signal?.addEventListener('abort', giveUp)
    request.onloadend = () => {
      clearTimeout(stallTimer)
      signal?.removeEventListener('abort', giveUp)
      const { status, response } = request
      const isLost = status === 0 || GATEWAY_STATUSES.includes(status) || (status < 300 && !response)
      if (isLost) reject(isOffline ? new UnsentCall() : lostAnswer())
      else if (status < 300) resolve(response)
      else reject(refusalFor(status, String(response?.error ?? ''), UPLOAD_FAILED))
    }
    request.open(method, address)
    request.responseType = 'json'
    const headers = { ...uploadHeaders(), ...languageHeaders() }
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.send(body)
    watchForStall()
  })
}
