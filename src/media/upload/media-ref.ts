/** A picture that our server keeps. */
interface MediaRef {
  id: string
  ext: 'jpg' | 'png' | 'webp'
}

const MEDIA_PATH_PATTERN = /^\/api\/media\/([\w-]{20,})\.(jpe?g|png|webp)$/i

export function parseMediaRef(text: string): MediaRef | undefined {
  const [, id, ending] = MEDIA_PATH_PATTERN.exec(pathOf(text.trim())) ?? []
  if (!id || !ending) return undefined
  // `JPEG`, `jpeg` and `jpg` all give `jpg`.
  return { id, ext: ending.toLowerCase().replace('jpeg', 'jpg') as MediaRef['ext'] }
}

function pathOf(address: string): string {
  // A bare path goes on as it is, so one with a query fails the pattern; a full address loses its
  // query below.
  if (!/^https?:\/\//i.test(address)) return address
  try {
    return new URL(address).pathname
  } catch {
    return ''
  }
}
