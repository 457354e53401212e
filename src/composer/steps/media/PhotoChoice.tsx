/*
 * Lets the user drop or pick a first photo, and gives way to PickedPhoto once the draft holds one.
 * The parts that show a photo are loaded ahead of need: after the user's first input, or at the
 * pick itself if that comes sooner. The picked file goes to the intake, and its result comes back
 * through the draft.
 */
import { useEffect } from 'react'
import { preloadPreview } from '#composer/aside/PreviewAside.tsx'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { handlePickedFile } from '#composer/intake/take-picked.ts'
import { ToolsBeside } from '#composer/tools/ToolsBeside.tsx'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { defineTexts } from '#core/config/locale.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { FileDropZone } from '#core/ui/form/FileDropZone.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { ConvertProgress } from './ConvertProgress.tsx'

const PickedPhoto = lazyPart(async () => (await import('./PickedPhoto.tsx')).PickedPhoto)

const TEXTS = defineTexts({
  tr: {
    label: 'Fotoğrafı sürükle veya seç',
    hint: "JPEG, PNG, HEIC, TIFF, WebP, AVIF, RAW… Boyut sınırı yok; cihazında Instagram'a hazırlanır.",
    noCardPhoto: 'Kartın fotoğrafı alınamadı. Bir fotoğraf seç.',
  },
  en: {
    label: 'Drag or pick a photo',
    hint: 'JPEG, PNG, HEIC, TIFF, WebP, AVIF, RAW… No size limit; it is prepared for Instagram on your device.',
    noCardPhoto: "The card's photo could not be loaded. Pick a photo.",
  },
})

/** What shows a photo arrives while the person is still looking for one. */
function preloadPhotoParts() {
  PickedPhoto.preload()
  preloadPreview()
}

export function PhotoChoice() {
  const texts = useTexts(TEXTS)
  const { photo, screenPhoto, lacksCardPhoto } = useWordlessDraft()

  // Aborting on unmount withdraws a preload that is still waiting for the first input.
  useEffect(() => {
    const shown = new AbortController()
    afterFirstInput(preloadPhotoParts, shown.signal)
    return () => shown.abort()
  }, [])

  // The pick may come before the early preload has run, so loading starts here as well, side by
  // side with the handling of the file.
  function pickFirstPhoto(file: File) {
    preloadPhotoParts()
    return handlePickedFile(file)
  }

  // The screen version is preferred when there is one, with the photo itself as the fallback. This
  // return must stay below the effect, or the number of hooks would change when a photo arrives.
  if (photo) return <PickedPhoto photo={screenPhoto ?? photo} fallback={<Skeleton className="h-55" />} />

  // A card photo that could not be loaded puts its error in the place of the format hint, so only
  // one of the two is ever shown.
  return (
    <div className="photo-counter">
      <div className="photo-counter-place">
        <FileDropZone label={texts.label} accept={IMAGE_ACCEPT} onFile={pickFirstPhoto} />
        <ConvertProgress />
      </div>
      <ToolsBeside />
      {lacksCardPhoto ? (
        <div className="photo-counter-under pt-2">
          <FieldError>{texts.noCardPhoto}</FieldError>
        </div>
      ) : (
        <p className="photo-counter-under pt-2 text-smallest text-soft">{texts.hint}</p>
      )}
    </div>
  )
}
