/*
 * Derives the picture that the current draft calls for, from its photo, crop and brand layout, and
 * gives it a key. Others compare that key with the draft's `previewKey` to learn whether the shown
 * preview is outdated; nothing is rendered or stored here.
 */
import { useHandCrop } from '#composer/draft/crop-store.ts'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import type { WordlessDraft } from '#composer/draft/draft.ts'
import { pictureKey, pictureRequest } from '#composer/draft/picture-request.ts'
import { automaticCropOf } from '#composer/layout/automatic-crop.ts'
import type { BrandLayout } from '#composer/layout/brand-layout.ts'
import { useBrandLayout } from '#composer/layout/use-brand-layout.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import type { Crop } from '#media/formats.ts'

/** The one made by hand. Any other photo or frame gets the automatic one. */
export function useCrop(draft: WordlessDraft, layout: BrandLayout): Crop {
  return useHandCrop(draft) ?? automaticCropOf(draft, layout)
}

/** The picture that the preview should show now. */
export function useWantedPreview(): { key: string; request: PostImageRequest } | null {
  const draft = useWordlessDraft()
  const layout = useBrandLayout(draft)
  const crop = useCrop(draft, layout)
  // Without a photo the request is falsy and the hook gives null.
  const request = draft.photo && pictureRequest(draft.photo, draft, crop, layout)
  return request ? { key: pictureKey(request), request } : null
}

/**
 * False without a photo. It also ends after a failed render, because `useLivePreview` stores the
 * key in that case as well.
 */
export function usePreviewBusy(): boolean {
  const wanted = useWantedPreview()
  const { previewKey } = useWordlessDraft()
  return wanted !== null && wanted.key !== previewKey
}
