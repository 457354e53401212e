/*
 * Draws the photo in the chosen format and tells whether that drawing is still under way. Each
 * change of photo or format starts a new drawing and marks the one before it as unwanted.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { INSTAGRAM_FORMATS, type InstagramFormatKey, placeFocusCrop } from '#media/formats.ts'
import { processPostImage } from '#media/process.ts'
import type { ResizerPhoto, ResizerPreview } from './resizer.ts'

async function drawPreview(photo: ResizerPhoto, format: InstagramFormatKey): Promise<ResizerPreview> {
  const { width, height } = INSTAGRAM_FORMATS[format]
  const { processed, processedBlob } = await processPostImage({
    photoDataUrl: photo.url,
    platform: 'instagram',
    size: { width, height },
    crop: placeFocusCrop(photo.width, photo.height, width, height, photo.focus),
    output: 'upload',
  })
  if (!processedBlob) throw new Error('The picture came back without its file')
  return { url: processed, jpeg: processedBlob, photo, width, height }
}

/** The photo drawn in this format. The last picture stays until the next is ready; a late one is dropped. */
export function usePreview(photo: ResizerPhoto, format: InstagramFormatKey, onDone?: () => void) {
  const [preview, setPreview] = useState<ResizerPreview | null>(null)
  const [answered, setAnswered] = useState<{ photo: ResizerPhoto; format: InstagramFormatKey } | null>(null)
  // An effect event sees the latest `onDone` without making a new callback a reason to draw again.
  const show = useEffectEvent((drawn: ResizerPreview) => {
    setPreview(drawn)
    onDone?.()
  })

  useEffect(() => (preview ? () => URL.revokeObjectURL(preview.url) : undefined), [preview])

  useEffect(() => {
    let wanted = true
    // An unwanted drawing is revoked at once. A wanted one that fails still counts as answered, so
    // `drawing` ends and the last picture stays.
    drawPreview(photo, format)
      .then((drawn) => (wanted ? show(drawn) : URL.revokeObjectURL(drawn.url)))
      .catch((error: unknown) => wanted && reportError(error))
      .finally(() => wanted && setAnswered({ photo, format }))
    return () => void (wanted = false)
  }, [photo, format])

  // Compared during render, so it is true in the very render that brings a new format, before the
  // effect has run.
  return { preview, drawing: answered?.photo !== photo || answered.format !== format }
}
