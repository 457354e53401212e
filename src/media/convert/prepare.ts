/*
 * Turns a chosen file into a data URL of limited size, trying one way after another. The local
 * converter comes first and its master is drawn. If that fails, a HEIC photo goes to the server,
 * and anything else is drawn straight from the file by an image element. An error reaches the
 * caller only when the last way fails too.
 */
import { readFileAsDataUrl } from '#media/data-url.ts'
import { failAsNotLoaded, HEIC_FAIL_MESSAGE, isExplained } from '#media/failures.ts'
import { convertImageFile } from './convert-file.ts'
import type { MasterImage } from './convert-image.ts'
import { renderImageToDataUrl } from './render-data-url.ts'
import type { AlphaMode } from './render-data-url.ts'
import { isHeicBlob, looksLikeImageFile } from './sniff.ts'

interface PrepareImageOptions {
  maxEdge?: number
  quality?: number
  keepAlpha?: boolean
}

/**
 * A HEIC photo becomes a JPEG even when transparency was asked for and is there.
 */
function preparedImageMime(keepAlpha: boolean, { hasAlpha, format }: MasterImage) {
  return keepAlpha && hasAlpha && format !== 'heic' ? 'image/png' : 'image/jpeg'
}

/** Any photo as a data URL small enough to travel inside a form. */
export async function prepareImageFile(file: File, options: PrepareImageOptions = {}): Promise<string> {
  const { maxEdge = 1280, quality = 0.85, keepAlpha = false } = options
  const render = (source: Blob | string, alpha: AlphaMode) =>
    renderImageToDataUrl(source, maxEdge, quality, alpha)

  const isHeic = await isHeicBlob(file)
  if (!isHeic && !looksLikeImageFile(file.name, file.type)) throw new Error(HEIC_FAIL_MESSAGE)

  // The promise is kept, not just its result: `convertHeicOnServer` awaits it again to learn why
  // the local attempt failed, without a second conversion.
  const conversion = convertImageFile(file)
  let failure: unknown
  try {
    const image = await conversion
    // `return await` is needed here: without it a failed drawing would skip the `catch` and the
    // ways that follow.
    return await render(image.master, preparedImageMime(keepAlpha, image) === 'image/png' ? 'png' : 'off')
  } catch (error) {
    failure = error
    // The server may still read a HEIC photo, and an image element what the worker cannot, such as SVG.
  }

  if (isHeic) {
    const { convertHeicOnServer } = await import('./jpeg-data-url.ts').catch(failAsNotLoaded)
    return render(await convertHeicOnServer(file, conversion), 'off')
  }
  try {
    // Without a master nothing tells whether the picture has transparency, so `auto` looks at the
    // pixels.
    return await render(await readFileAsDataUrl(file), keepAlpha ? 'auto' : 'off')
  } catch (cause) {
    // The first failure wins if it has an explanation, as it says more than an image element that
    // would not load.
    throw isExplained(failure) ? failure : new Error(HEIC_FAIL_MESSAGE, { cause })
  }
}
