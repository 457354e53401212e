import { useEffect, useEffectEvent, useState } from 'react'
import type { InstagramFormatKey } from '#media/formats.ts'
import type { ResizerPhoto, ResizerPreview } from './resizer.ts'

/** The photo drawn in this format. The last picture stays until the next is ready; a late one is dropped. */
export function usePreview(photo: ResizerPhoto | null, format: InstagramFormatKey, onDone?: () => void) {
  const [preview, setPreview] = useState<ResizerPreview | null>(null)
  const [answered, setAnswered] = useState<{ photo: ResizerPhoto; format: InstagramFormatKey } | null>(null)
  const show = useEffectEvent((drawn: ResizerPreview) => {
    setPreview(drawn)
    onDone?.()
  })

  useEffect(() => (preview ? () => URL.revokeObjectURL(preview.url) : undefined), [preview])

  useEffect(() => {
    if (!photo) return
    let wanted = true
    import('./pipeline.ts')
      .then(({ drawPreview }) => drawPreview(photo, format))
      .then((drawn) => (wanted ? show(drawn) : URL.revokeObjectURL(drawn.url)))
      .catch((error: unknown) => wanted && reportError(error))
      .finally(() => wanted && setAnswered({ photo, format }))
    return () => void (wanted = false)
  }, [photo, format])

  return { preview, drawing: photo !== null && (answered?.photo !== photo || answered.format !== format) }
}
