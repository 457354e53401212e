/*
 * Lets the user set the product image, by uploading a file or by picking from the gallery. Both
 * ways end in `onChoose` with a string, and the parent passes the chosen one back as `image`. The
 * only state here is that of the running upload.
 */
import { ImagePlus } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { prepareImageFile } from '#media/convert/prepare.ts'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'
import type { TryOnGalleryItem } from './try-on.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Ürün görseli',
    product: 'Ürün',
    upload: 'Yükle',
    hint: 'Bir ürün fotoğrafı yükle veya galeriden seç.',
    unreadable: 'Fotoğraf okunamadı.',
  },
  en: {
    label: 'Product image',
    product: 'Product',
    upload: 'Upload',
    hint: 'Upload a product photo or pick one from your gallery.',
    unreadable: "Couldn't read the photo.",
  },
})

interface ProductImageProps {
  gallery: TryOnGalleryItem[]
  /**
   * Used directly as an image source. An empty string means that nothing is chosen yet, and the
   * hint then takes the place of the preview.
   */
  image: string
  onChoose: (image: string) => void
}

export function ProductImage({ gallery, image, onChoose }: ProductImageProps) {
  const texts = useTexts(TEXTS)
  // The file is prepared first, with 1280 as its `maxEdge`, and `onChoose` is called only when
  // that is done. Until then the earlier image stays in view and the upload button is disabled
  // with a spinner. `unreadable` is the fallback text for a failure.
  const upload = useChange(
    { mutationFn: (file: File) => prepareImageFile(file, { maxEdge: 1280, quality: 0.85 }) },
    { onDone: (prepared) => onChoose(prepared), fallback: texts.unreadable },
  )

  // A gallery photo is marked by comparing its string with `image`, so an upload marks none unless
  // the strings are equal. The row is left out when the gallery is empty, but uploading still
  // works.
  return (
    <div role="group" aria-label={texts.label} className="grid grid-cols-1 gap-2">
      <div className="flex flex-wrap items-center justify-between gap-2">
        <p className="text-small font-semibold">{texts.label}</p>
        <FileButton
          variant="outline"
          size="sm"
          accept={IMAGE_ACCEPT_TYPES}
          disabled={upload.isPending}
          onFile={(file) => upload.send(file)}
        >
          {upload.isPending ? <Spinner /> : <ImagePlus />}
          {texts.upload}
        </FileButton>
      </div>
      {gallery.length > 0 && (
        <div tabIndex={-1} className="flex gap-1 overflow-x-auto py-2 pr-2">
          {gallery.map(({ id, name, photo }) => (
            <button
              key={id}
              type="button"
              aria-pressed={photo === image}
              className="ui-choice flex-none p-1 -outline-offset-3"
              onClick={() => onChoose(photo)}
            >
              <img
                src={photo}
                alt={name}
                title={name}
                loading="lazy"
                className="size-16 rounded-[6px] object-cover"
              />
            </button>
          ))}
        </div>
      )}
      {image ? (
        <img
          src={image}
          alt={texts.product}
          className="h-32 justify-self-start rounded-[6px] object-contain"
        />
      ) : (
        <p className="text-small text-soft">{texts.hint}</p>
      )}
    </div>
  )
}
