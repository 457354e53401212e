import { useEffect, useState } from 'react'
import { preloadPreview } from '#composer/aside/PreviewAside.tsx'
import { useDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { LayoutTool } from '#composer/layout/LayoutTool.tsx'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { defineTexts } from '#core/config/locale.ts'
import { FileDropZone } from '#core/ui/form/FileDropZone.tsx'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { ClearForm } from './ClearForm.tsx'
import { ConvertProgress } from './ConvertProgress.tsx'
import { OtherPhotos } from './OtherPhotos.tsx'

const PickedPhoto = lazyPart(async () => (await import('./PickedPhoto.tsx')).PickedPhoto)
const ImageDialog = lazyDialog(async () => (await import('./ImageDialog.tsx')).ImageDialog)
const LayoutChoices = lazyPart(async () => (await import('#composer/layout/LayoutChoices.tsx')).LayoutChoices)

const TEXTS = defineTexts({
  tr: {
    label: 'Fotoğrafı sürükle veya seç',
    hint: "JPEG, PNG, HEIC, TIFF, WebP, AVIF, RAW… Boyut sınırı yok; cihazında Instagram'a hazırlanır.",
  },
  en: {
    label: 'Drag or pick a photo',
    hint: 'JPEG, PNG, HEIC, TIFF, WebP, AVIF, RAW… No size limit; it is prepared for Instagram on your device.',
  },
})

/** What shows a photo arrives while the person is still looking for one. */
function preloadPhotoParts() {
  PickedPhoto.preload()
  preloadPreview()
}

export function PhotoChoice() {
  const texts = useTexts(TEXTS)
  const { photo, screenPhoto } = useDraft()
  const [layoutsOpen, setLayoutsOpen] = useState(false)
  const [imageDialogOpen, setImageDialogOpen] = useState(false)
  const openImageDialog = () => setImageDialogOpen(true)

  useEffect(() => {
    const shown = new AbortController()
    afterFirstInput(preloadPhotoParts, shown.signal)
    return () => shown.abort()
  }, [])

  function pickFirstPhoto(file: File) {
    preloadPhotoParts()
    return handlePhotoFile(file)
  }

  const layoutTool = <LayoutTool open={layoutsOpen} onToggle={() => setLayoutsOpen(!layoutsOpen)} />

  return (
    <>
      {photo ? (
        <PickedPhoto
          photo={screenPhoto ?? photo}
          layoutTool={layoutTool}
          onGenerate={openImageDialog}
          fallback={<Skeleton className="h-55" />}
        />
      ) : (
        <div>
          <div className="media-counter">
            <FileDropZone {...texts} accept={IMAGE_ACCEPT} onFile={pickFirstPhoto} />
            <ConvertProgress />
          </div>
          <div className="mt-1 flex flex-wrap gap-x-6">
            <OtherPhotos onGenerate={openImageDialog} />
            {layoutTool}
            <ClearForm />
          </div>
        </div>
      )}
      {layoutsOpen && <LayoutChoices fallback={<Skeleton className="h-40" />} />}
      {imageDialogOpen && <ImageDialog onClose={() => setImageDialogOpen(false)} />}
    </>
  )
}
