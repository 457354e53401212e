import { useDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { LayoutSection } from '#composer/layout/LayoutSection.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { FileDropZone } from '#core/ui/FileDropZone.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { ConvertProgress } from './ConvertProgress.tsx'
import { PhotoTools } from './PhotoTools.tsx'
import { PickedPhoto } from './PickedPhoto.tsx'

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

export function PhotoChoice() {
  const texts = useTexts(TEXTS)
  const { photo } = useDraft()
  return (
    <>
      {photo ? (
        <PickedPhoto photo={photo} />
      ) : (
        <div>
          <div className="counter-wide relative min-[1181px]:counter min-[1181px]:after:hidden">
            <FileDropZone
              {...texts}
              accept={IMAGE_ACCEPT}
              onFile={handlePhotoFile}
              className="min-h-55 border-b-0"
            />
            <ConvertProgress />
          </div>
          <div className="mt-1 flex flex-wrap gap-x-6">
            <PhotoTools />
          </div>
        </div>
      )}
      <LayoutSection />
    </>
  )
}
