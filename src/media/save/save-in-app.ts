import { askNativeBridge, openInApp } from '#core/browser/native-bridge.ts'
import { apiUrl } from '#core/config/build-env.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { fetchBlob, readBlobAsDataUrl } from '#media/data-url.ts'
import { createFileLink } from '#media/upload/operations.ts'
import { untilAnswered, uploadBlob } from '#media/upload/upload-client.ts'
import { MULTIPART_THRESHOLD_BYTES } from '#media/upload/upload.ts'
import type { SavedFile } from './save-file.ts'
import { svgToPngBlob } from './svg-to-png.ts'

/** Whatever has no sentence of its own; the caller has one. */
const refused = () => new Error('')

const urlOf = (address: string) => new URL(address, location.href)
const isWebAddress = (file: Blob | string): file is string =>
  typeof file === 'string' && urlOf(file).protocol.startsWith('http')

/** Then the phone's browser gets it too, which has no session. */
const needsNoSession = (address: string) =>
  fetch(address, { method: 'HEAD', credentials: 'omit' }).then(
    ({ ok }) => ok,
    () => false,
  )

async function read(file: string): Promise<Blob> {
  if (!isWebAddress(file)) return fetchBlob(file)
  const isOwn = urlOf(file).origin === location.origin
  const response = await fetch(file, isOwn ? { headers: bearerHeaders() } : {})
  if (!response.ok) throw refused()
  return response.blob()
}

/** False when the app has not taken the picture. */
async function saveToGallery(picture: Blob, name: string): Promise<boolean> {
  const dataUrl = await readBlobAsDataUrl(picture)
  const isTaken = askNativeBridge((app) => {
    app.saveImage?.(dataUrl, name)
    return Boolean(app.saveImage)
  })
  return isTaken ?? false
}

function open(address: string): SavedFile {
  if (!openInApp(address)) throw refused()
  return 'opened'
}

/** A picture goes into the gallery. For anything else the app opens an address, which is good for a few minutes. */
export async function saveInApp(file: Blob | string, name: string): Promise<SavedFile> {
  /** Another site's picture may not be read here, but the phone's browser shows it. */
  function showInstead(error: unknown): void {
    if (!isWebAddress(file) || urlOf(file).origin === location.origin) throw error
    open(file)
  }

  const isPicture = /\.(?:jpe?g|png|webp|svg)$/i.test(name)
  if (!isPicture && isWebAddress(file) && (await needsNoSession(file))) return open(file)

  const blob = typeof file === 'string' ? await read(file).catch(showInstead) : file
  if (!blob) return 'opened'
  // Neither the gallery nor most of a phone's apps show a drawing.
  if (blob.type.startsWith('image/svg'))
    return saveInApp(await svgToPngBlob(await blob.text()), name.replace(/svg$/i, 'png'))
  if (isPicture && (await saveToGallery(blob, name))) return 'saved'

  const { url } = await uploadBlob(
    `uploads/${crypto.randomUUID()}.${name.endsWith('.mp4') ? 'mp4' : 'raw'}`,
    blob,
    {
      contentType: blob.type,
      multipart: blob.size > MULTIPART_THRESHOLD_BYTES,
      clientPayload: JSON.stringify({ kind: 'source', size: blob.size }),
    },
  )
  const { path } = await untilAnswered(() => createFileLink({ data: { url, name } }))
  return open(apiUrl(path))
}
