import { fetchJson } from '#core/operations/fetch-json.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { HEIC_FAIL_MESSAGE, isExplained, isNotLoaded } from '#media/failures.ts'
import { readBytes } from './bytes.ts'
import { convertImageFile } from './convert-file.ts'
import { HEIC_ROUTE, HEIC_SERVER_MAX_BYTES } from './heic-route.ts'
import { renderImageToDataUrl } from './render-data-url.ts'
import { isHeicBlob, SNIFF_LENGTH, sniffImageFormat } from './sniff.ts'

const QUALITY = 0.92

const draw = (picture: Blob) => renderImageToDataUrl(picture, Infinity, QUALITY)

/** A browser may show a turned WebP photo on its side. */
async function drawUpright(file: Blob): Promise<string> {
  const isWebp = sniffImageFormat(await readBytes(file.slice(0, SNIFF_LENGTH))) === 'webp'
  return draw(isWebp ? (await convertImageFile(new File([file], 'photo.webp'))).master : file)
}

/**
 * A photo as a JPEG at full size, or at a master's where our own decoder had to read it. One that is no HEIC and
 * cannot be drawn comes back as it is.
 */
export async function convertPhotoToJpegDataUrl(file: Blob): Promise<string> {
  const drawn = await jpegFrom(drawUpright(file))
  if (drawn) return drawn
  if (!(await isHeicBlob(file))) return readBlobAsDataUrl(file)

  const decoding = convertImageFile(new File([file], 'photo.heic'))
  return (await jpegFrom(decoding.then(({ master }) => draw(master)))) ?? convertHeicOnServer(file, decoding)
}

/** For a HEIC photo that nothing on this device could read. `decoding` was its own attempt, and knows why. */
export async function convertHeicOnServer(file: Blob, decoding: Promise<unknown>): Promise<string> {
  const failure = await decoding.then(
    () => undefined,
    (error: unknown) => error,
  )
  const mayHelp = file.size <= HEIC_SERVER_MAX_BYTES && (isNotLoaded(failure) || !isExplained(failure))
  const converted = mayHelp && ((await jpegFrom(askRoute(file))) ?? (await jpegFrom(askOperation(file))))
  if (converted) return converted
  throw isExplained(failure) ? failure : new Error(HEIC_FAIL_MESSAGE)
}

/** An attempt counts only when it ends in a JPEG; why it did not is of no use to anybody. */
async function jpegFrom(attempt: Promise<unknown>): Promise<string | undefined> {
  const result = await attempt.catch(() => undefined)
  return typeof result === 'string' && result.startsWith('data:image/jpeg') ? result : undefined
}

async function askRoute(file: Blob): Promise<unknown> {
  const response = await fetchJson(HEIC_ROUTE, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...bearerHeaders() },
    body: JSON.stringify({ dataUrl: await readBlobAsDataUrl(file) }),
  })
  const answer: { ok?: boolean; dataUrl?: unknown } = await response.json()
  return response.ok && answer.ok === true && answer.dataUrl
}

async function askOperation(file: Blob): Promise<unknown> {
  const { convertHeicToServer } = await import('./operations.ts')
  return convertHeicToServer({ data: { dataUrl: await readBlobAsDataUrl(file) } })
}
