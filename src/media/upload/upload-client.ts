import { isNetworkError } from '#core/errors/error-kinds.ts'
import { lostAnswer, UnsentCall } from '#core/operations/fetch-json.ts'
import { toldBy } from '#core/operations/gateway-refusal.ts'
import { uploadHeaders } from '#core/session/upload-headers.ts'
import { languageHeaders } from '#locale/call-locale.ts'
import { UPLOAD_TOKEN_ROUTE } from './upload.ts'
import type { PartAnswer, StoredBlob, TicketRequest, UploadTicket } from './upload.ts'

/** Half a minute in all: a lift, a tunnel, the change from Wi-Fi to the phone's network. */
const PAUSES_MS = [250, 1000, 2000, 4000, 8000, 15_000]
/** A broken mobile connection often does not fail; it just stops moving. */
const STALLED_AFTER_MS = 45_000
/** These come from a gateway that could not reach the server, or that a slow line kept waiting. */
const GATEWAY_STATUSES = [408, 502, 503, 504]

const UPLOAD_FAILED = 'Yükleme tamamlanamadı. Yeniden dene.'

interface UploadOptions extends Omit<TicketRequest, 'pathname'> {
  contentType: string
  onProgress?: (percentage: number) => void
}

/** Stores a blob under a path. Only the part that got no answer is sent again. */
export async function uploadBlob(pathname: string, blob: Blob, options: UploadOptions): Promise<StoredBlob> {
  const { clientPayload, multipart, contentType, onProgress } = options
  const request: TicketRequest = { pathname, clientPayload, multipart }
  const { token, partSize } = await untilAnswered(() =>
    send<UploadTicket>(
      'POST',
      UPLOAD_TOKEN_ROUTE,
      new Blob([JSON.stringify(request)], { type: 'application/json' }),
    ),
  )

  // A part that starts again does not take the bar back.
  let reached = 0
  const report = (sent: number) => {
    reached = Math.max(reached, sent)
    onProgress?.((reached / blob.size) * 100)
  }

  let answer: PartAnswer = {}
  for (let part = 0; part * partSize < blob.size; part++) {
    const start = part * partSize
    const bytes = blob.slice(start, start + partSize, contentType)
    answer = await untilAnswered(() =>
      send<PartAnswer>('PUT', `${UPLOAD_TOKEN_ROUTE}/${token}/${part}`, bytes, (sent) =>
        report(start + sent),
      ),
    )
    report(start + bytes.size)
  }
  if (!answer.blob) throw new Error(UPLOAD_FAILED)
  return answer.blob
}

/** Repeats a call that got no answer, never one that was refused. The call must be safe to make twice. */
export async function untilAnswered<Answer>(call: () => Promise<Answer>): Promise<Answer> {
  for (const pause of PAUSES_MS) {
    try {
      return await call()
    } catch (error) {
      if (!isNetworkError(error)) throw error
    }
    await new Promise((resolve) => setTimeout(resolve, pause))
  }
  return call()
}

/** Not `fetch`, which says nothing of how much has gone out. Without an answer it fails as `fetch` does. */
function send<Answer>(method: string, address: string, body: Blob, onSent?: (bytes: number) => void) {
  return new Promise<Answer>((resolve, reject) => {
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
    request.onloadend = () => {
      clearTimeout(stallTimer)
      const { status, response } = request
      const isLost = status === 0 || GATEWAY_STATUSES.includes(status) || (status < 300 && !response)
      if (isLost) reject(isOffline ? new UnsentCall() : lostAnswer())
      else if (status < 300) resolve(response)
      else if (typeof response?.error === 'string') reject(new Error(response.error))
      else reject(new Error(toldBy(status) ?? UPLOAD_FAILED))
    }
    request.open(method, address)
    request.responseType = 'json'
    const headers = { ...uploadHeaders(), ...languageHeaders() }
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.send(body)
    watchForStall()
  })
}
