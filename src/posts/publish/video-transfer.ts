// The file, or a slice of it, is handed to each request as it is: a video is never read into memory.
import { getNativeBridge } from '#core/browser/native-bridge.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { textInJson, type VideoUploadResult } from './video-texts.ts'
import {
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

const unanswered = (message: string): VideoUploadResult => ({ ok: false, status: 0, body: '', message })

export const canUploadNatively = () => typeof getNativeBridge()?.uploadVideo === 'function'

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
        ...bearerHeaders(),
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
): Promise<VideoUploadResult> {
  if (platform === 'youtube') return putWithProgress(uploadUrl, file, { 'content-type': mime }, onFraction)

  let result = unanswered('TikTok parçası gönderilemedi.')
  for (const [index, { start, end }] of chunks.entries()) {
    const headers = { 'content-type': mime, 'content-range': `bytes ${start}-${end}/${size}` }
    result = await putWithProgress(uploadUrl, file.slice(start, end + 1), headers, (fraction) =>
      onFraction((index + fraction) / chunks.length),
    )
    const isOutOfReach = index === 0 && result.status === 0
    if (isOutOfReach && !canUploadNatively()) return relayVideoChunks(postId, file, onFraction)
    if (!result.ok) break
  }
  return result
}

let lastNativeUpload: Promise<unknown> = Promise.resolve()

/** The app answers through two callbacks of the window, so the uploads of two posts take turns. */
function uploadViaNative(ticket: OpenTicket, onFraction: OnFraction): Promise<VideoUploadResult> | undefined {
  if (!canUploadNatively()) return undefined
  const upload = lastNativeUpload.then(() => askAppToUpload(ticket, onFraction))
  lastNativeUpload = upload.catch(() => undefined)
  return upload
}

async function askAppToUpload(
  { platform, uploadUrl, mime, size, chunks }: OpenTicket,
  onFraction: OnFraction,
) {
  try {
    return await new Promise<VideoUploadResult>((resolve) => {
      window.__peloraUploadProgress = (percent) => onFraction(Math.min(100, Math.max(0, percent)) / 100)
      window.__peloraUploadDone = resolve
      getNativeBridge()?.uploadVideo?.(JSON.stringify({ kind: platform, url: uploadUrl, mime, size, chunks }))
    })
  } finally {
    delete window.__peloraUploadProgress
    delete window.__peloraUploadDone
  }
}

/** The phone app sends the file where it has it; its failure is final. */
export async function transferVideo(
  ticket: OpenTicket,
  file: Blob,
  postId: string,
  onFraction: OnFraction,
): Promise<VideoUploadResult> {
  const result = await uploadViaNative(ticket, onFraction)
  return result && result.message !== NO_FILE_IN_APP
    ? result
    : uploadViaBrowser(ticket, file, postId, onFraction)
}
