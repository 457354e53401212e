import { useCrop } from '#composer/draft/crop-store.ts'
import { useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { drawnTemplate } from '#composer/layout/brand-layout.ts'
import { useBrandLayout } from '#composer/layout/customization-store.ts'
import type { PostImageRequest } from '#media/compose/request.ts'

/** What the preview should show now. A built-in layout and the Story line are layers above it, not part of it. */
export function useWantedPreview(): { key: string; request: PostImageRequest } | null {
  const draft = useDraft()
  const crop = useCrop(draft)
  const template = drawnTemplate(useBrandLayout(draft))
  if (!draft.photo) return null

  const { primarySpec, size } = frameOf(draft)
  return {
    key: [draft.photo.slice(-48), size.width, size.height, crop.x, crop.y, crop.scale, template?.id].join(
      ':',
    ),
    request: {
      photoDataUrl: draft.photo,
      platform: primarySpec.id,
      size,
      crop,
      templateDataUrl: template?.imageData,
      adjust: true,
      score: true,
    },
  }
}

export function usePreviewBusy(): boolean {
  const wanted = useWantedPreview()
  const { previewKey } = useDraft()
  return wanted !== null && wanted.key !== previewKey
}
