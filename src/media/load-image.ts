import { fetchBlob } from './data-url.ts'
import { DRAWING_FAILURES } from './failures.ts'

/** A decoded picture. Only the page has elements, and only they can show an SVG. */
export type Picture = HTMLImageElement | ImageBitmap

function requestImage(address: string, crossOrigin: 'anonymous' | null): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image()
    image.crossOrigin = crossOrigin
    image.onload = () => resolve(image)
    image.onerror = () => reject(new Error(DRAWING_FAILURES.notLoaded))
    image.src = address
  })
}

/** Asks for cross-origin access, so that a canvas it is drawn on can always be read. */
export function loadImage(address: string): Promise<HTMLImageElement> {
  return requestImage(address, 'anonymous')
}

function isCrossOriginUrl(address: string, origin = window.location.origin): boolean {
  if (!/^https?:/i.test(address)) return false
  try {
    return new URL(address).origin !== origin
  } catch {
    return false
  }
}

/** Takes a foreign picture even where access is refused. Reading a canvas it was drawn on then throws. */
export function loadImageWithCors(address: string): Promise<HTMLImageElement> {
  if (!isCrossOriginUrl(address)) return requestImage(address, null)
  return loadImage(address).catch(() => requestImage(address, null))
}

/** `loadImage` for code that also runs in the worker. Hand the picture to `releasePicture` when it is drawn. */
export async function loadPicture(address: string): Promise<Picture> {
  try {
    // A bitmap on the page too: an element is scaled a little differently, and the pictures must be the same.
    return await createImageBitmap(await fetchBlob(address))
  } catch (cause) {
    if (typeof Image !== 'undefined') return loadImage(address)
    throw new Error(DRAWING_FAILURES.notLoaded, { cause })
  }
}

export function releasePicture(picture: Picture | null) {
  if (picture && 'close' in picture) picture.close()
}

/** Lends the decoded picture to `work` and frees it afterwards. */
export async function withPicture<T>(
  address: string,
  work: (picture: Picture) => T | Promise<T>,
): Promise<T> {
  const picture = await loadPicture(address)
  try {
    return await work(picture)
  } finally {
    releasePicture(picture)
  }
}
