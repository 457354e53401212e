import { useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { useBrandLayout } from '#composer/layout/customization-store.ts'
import { TemplateOverlayCanvas } from '#composer/preview/TemplateOverlayCanvas.tsx'

/** The worker draws one picture at a time, and the large one goes first. */
const SMALL_WAITS_MS = 100

/** The built-in layout over the draft's picture. Like the published one, it takes its colours from the adjusted frame. */
export function LayoutOverlay({ small }: { small?: boolean }) {
  const draft = useDraft()
  const layout = useBrandLayout(draft)
  // Only colours that are chosen by hand change in bursts.
  const restMs = layout.details.autoColor ? 0 : undefined
  if (!layout.useBuiltInLayout || !draft.previewImage) return null

  const { width, height } = frameOf(draft).size
  const zoom = small ? 0.5 : 1
  return (
    <TemplateOverlayCanvas
      layoutId={layout.layoutId}
      companyData={layout.details}
      logoUrl={layout.logoUrl}
      size={{ width: Math.round(width * zoom), height: Math.round(height * zoom) }}
      photoSrc={draft.previewImage}
      restMs={small ? SMALL_WAITS_MS : restMs}
    />
  )
}
