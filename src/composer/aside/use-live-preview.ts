/*
 * Renders the picture that `useWantedPreview` asks for whenever its key differs from the draft's
 * `previewKey`, and writes key and image back to the draft. That write is what ends the outdated
 * state. Once the image is stored, the score and title are read from the same frame.
 */
import { useQueryClient, type QueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { changeDraft, currentDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import { processPostImage } from '#media/process.ts'
import { whenSettled } from '#media/worker/when-settled.ts'
import { readScoreAndTitle } from './score-and-title.ts'
import { useWantedPreview } from './wanted-preview.ts'

const TEXTS = defineTexts({
  tr: {
    failed: 'Önizleme hazırlanamadı',
    noLogo: 'Logon okunamadı; görselde yok. Başka bir dosya seç.',
  },
  en: {
    failed: "Couldn't prepare the preview",
    noLogo: 'Your logo can’t be read and is left out of the picture. Pick another file.',
  },
})

/** Each new preview lacks them again. */
const toldLogos = new Set<string>()

/**
 * Asks before it adds, since the other order would find each logo already told. Several new logos
 * in one picture share one toast.
 */
function tellUnreadLogos(logos: string[]): void {
  if (logos.some((logo) => !toldLogos.has(logo))) toast.error(TEXTS[pageLocale()].noLogo)
  logos.forEach((logo) => toldLogos.add(logo))
}

async function render(client: QueryClient, key: string, request: PostImageRequest, isCurrent: () => boolean) {
  const frame = await processPostImage(request).catch(() => null)
  // While the picture was being made, a newer request may have started or the photo may have been
  // replaced; either way this result is dropped.
  if (!isCurrent() || currentDraft().photo !== request.photoDataUrl) return
  // The key is stored on failure too, with a null image, so the same request isn't taken as
  // outdated again. The image must be in the draft before `readScoreAndTitle`, which stops when
  // `previewImage` isn't its own frame.
  changeDraft({ previewKey: key, previewImage: frame?.processed ?? null })
  if (!frame) return void toast.error(TEXTS[pageLocale()].failed)
  tellUnreadLogos(frame.unreadLogos)
  await readScoreAndTitle(client, frame)
}

/** Keeps the draft's `previewImage` in step with photo, frame, crop and layout. */
export function useLivePreview(): void {
  const client = useQueryClient()
  const wanted = useWantedPreview()
  const { previewKey } = useWordlessDraft()
  // Undefined both when the preview is up to date and when there is nothing to show.
  const outdatedKey = wanted?.key === previewKey ? undefined : wanted?.key

  const start = useEffectEvent(() => {
    if (!wanted) return
    // The first preview has nothing on screen to keep meanwhile, so it waits 0 ms instead of the
    // default.
    const isFirst = !previewKey
    return whenSettled(
      (isCurrent) => render(client, wanted.key, wanted.request, isCurrent),
      isFirst ? 0 : undefined,
    )
  })
  useEffect(() => (outdatedKey ? start() : undefined), [outdatedKey])
}
