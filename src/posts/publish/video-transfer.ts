// The file, or a slice of it, is handed to each request as it is: a video is never read into memory.
import { askNativeBridge, getNativeBridge } from '#core/browser/native-bridge.ts'
import { isRecord } from '#core/config/is-record.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { uploadHeaders } from '#core/session/upload-headers.ts'
import { textInJson, type VideoUploadResult } from './video-texts.ts'
import {
  UnansweredUpload,
  VIDEO_RELAY_CHUNK_BYTES,
  VIDEO_RELAY_ROUTE,
  type OnFraction,
  type OpenTicket,
} from './video-upload.ts'

declare global {
  interface Window {
    __peloraUploadProgress?: (percent: number) => void
    __peloraUploadDone?: (result: VideoUploadResult) => void
  }
}

/** The phone app's answer when it has no file to send. */
const NO_FILE_IN_APP = 'no-uri'
/** Each word of progress starts it anew. */
const APP_PATIENCE_MS = 5 * 60_000

const unanswered = (message: string): VideoUploadResult => ({ ok: false, status: 0, body: '', message })

/** The app has not answered an upload. Its callbacks cannot tell two apart, so until it does it gets no other. */
let isAppSilent = false

export const canUploadNatively = () => !isAppSilent && typeof getNativeBridge()?.uploadVideo === 'function'

/** `fetch` tells nothing of an upload's progress. */
function putWithProgress(
  address: string,
  body: Blob,
  headers: Record<string, string>,
  onFraction: OnFraction,
): Promise<VideoUploadResult> {
  return new Promise((resolve) => {
    const request = new XMLHttpRequest()
    request.open('PUT', address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.addEventListener('progress', ({ lengthComputable, loaded, total }) => {
      if (lengthComputable && total > 0) onFraction(loaded / total)
    })
    request.addEventListener('loadend', () => {
      const { status, responseText } = request
      if (status === 0) resolve(unanswered('Video yüklenemedi. Bağlantını kontrol edip yeniden dene.'))
      else resolve({ ok: status >= 200 && status < 300, status, body: responseText, message: '' })
    })
    request.send(body)
  })
}

/** The second way to TikTok: through the site, in slices. */
async function relayVideoChunks(
  postId: string,
  file: Blob,
  onFraction: OnFraction,
): Promise<VideoUploadResult> {
  for (let start = 0; start < file.size; start += VIDEO_RELAY_CHUNK_BYTES) {
    const end = Math.min(file.size, start + VIDEO_RELAY_CHUNK_BYTES) - 1
    const response = await fetchJson(VIDEO_RELAY_ROUTE, {
      method: 'POST',
      credentials: 'include',
      headers: {
        ...uploadHeaders(),
        'content-type': 'application/octet-stream',
        'x-pelora-post': postId,
        'x-pelora-start': String(start),
        'x-pelora-end': String(end),
      },
      body: file.slice(start, end + 1),
    }).catch(() => undefined)
    if (!response) return unanswered('Video parçası siteye iletilemedi.')
    const body = await response.text().catch(() => '')
    if (!response.ok) {
      const message = textInJson(body, 'message') || 'TikTok video parçasını kabul etmedi.'
      return { ok: false, status: response.status, body, message }
    }
    onFraction((end + 1) / file.size)
  }
  return { ok: true, status: 201, body: '', message: '' }
}

async function uploadViaBrowser(
  { platform, uploadUrl, mime, size, chunks }: OpenTicket,
  file: Blob,
  postId: string,
  onFraction: OnFraction,
  mayRelay: boolean,
): Promise<VideoUploadResult> {
  if (platform === 'youtube') return putWithProgress(uploadUrl, file, { 'content-type': mime }, onFraction)

  let result = unanswered('TikTok parçası gönderilemedi.')
  for (const [index, { start, end }] of chunks.entries()) {
    const headers = { 'content-type': mime, 'content-range': `bytes ${start}-${end}/${size}` }
    result = await putWithProgress(uploadUrl, file.slice(start, end + 1), headers, (fraction) =>
      onFraction((index + fraction) / chunks.length),
    )
    const isOutOfReach = index === 0 && result.status === 0
    if (isOutOfReach && mayRelay) return relayVideoChunks(postId, file, onFraction)
    if (!result.ok) break
  }
  return result
}

let lastNativeUpload: Promise<unknown> = Promise.resolve()

/** The app answers through two callbacks of the window, so the uploads of two posts take turns. */
function uploadViaNative(ticket: OpenTicket, onFraction: OnFraction): Promise<VideoUploadResult | undefined> {
  const upload = lastNativeUpload.then(() => askAppToUpload(ticket, onFraction))
  lastNativeUpload = upload.catch(() => undefined)
  return upload
}

/** Nothing when the app has not taken the upload. */
function askAppToUpload(
  { platform, uploadUrl, mime, size, chunks }: OpenTicket,
  onFraction: OnFraction,
): Promise<VideoUploadResult | undefined> {
  if (!canUploadNatively()) return Promise.resolve(undefined)
  return new Promise((resolve, reject) => {
    let take = resolve
    let patience: ReturnType<typeof setTimeout>

    function giveUp() {
      isAppSilent = true
      reject(new UnansweredUpload(new Promise((resolveLate) => (take = resolveLate))))
    }
    function wait() {
      clearTimeout(patience)
      patience = setTimeout(giveUp, APP_PATIENCE_MS)
    }
    function end(result?: VideoUploadResult) {
      clearTimeout(patience)
      isAppSilent = false
      delete window.__peloraUploadProgress
      delete window.__peloraUploadDone
      take(result)
    }

    window.__peloraUploadProgress = (percent) => {
      // The page has told what is so, and may be sending another video.
      if (isAppSilent) return
      wait()
      if (Number.isFinite(percent)) onFraction(Math.min(100, Math.max(0, percent)) / 100)
    }
    window.__peloraUploadDone = (result: unknown) => {
      // What says nothing of the video leaves the page to look for it.
      if (!isRecord(result) || typeof result.ok !== 'boolean') giveUp()
      end({ ok: false, status: 0, body: '', message: '', ...(result as object) })
    }
    wait()
    const isTaken = askNativeBridge((app) => {
      app.uploadVideo?.(JSON.stringify({ kind: platform, url: uploadUrl, mime, size, chunks }))
      return true
    })
    if (!isTaken) end()
  })
}

/**
 * The phone app sends the file where it has it; its failure is final. The page sends it itself where the app has none,
 * refuses the call, or still owes the answer to an earlier one.
 */
export async function transferVideo(
  ticket: OpenTicket,
  file: Blob,
  postId: string,
  onFraction: OnFraction,
): Promise<VideoUploadResult> {
  const result = await uploadViaNative(ticket, onFraction)
  return result && result.message !== NO_FILE_IN_APP
    ? result
    : uploadViaBrowser(ticket, file, postId, onFraction, result === undefined)
}
