/*
 * Reads photos from the device and hands them to the parent as slides. The parent keeps them and
 * gives back only their count, which decides whether the button to remove them is there.
 */
import { ImagePlus } from 'lucide-react'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { prepareImageFile } from '#media/convert/prepare.ts'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'
import { MAX_SLIDES, type SlideshowItem } from './slideshow.ts'

/** One after the other: a phone has not the memory for five large photos at once. */
async function readPhotos(files: File[]): Promise<SlideshowItem[]> {
  const items: SlideshowItem[] = []
  // Files beyond the limit are left out before any work is spent on them.
  for (const file of files.slice(0, MAX_SLIDES)) {
    // A square zoom stage is 720 × 1.15 = 828 pixels a side, so a photo of 1600 by 900 need not be
    // enlarged for it. Transparency can stay, as the stage paints white beneath.
    const photo = await prepareImageFile(file, { maxEdge: 1600, quality: 0.9, keepAlpha: true })
    // The same file picked again gets the same id. There is no product behind it, hence no name
    // and no price.
    items.push({ id: `up-${file.name}-${file.size}`, name: '', photo, priceTl: null })
  }
  return items
}

interface OwnPhotosProps {
  count: number
  onAdd: (items: SlideshowItem[]) => void
  /** All of them. They serve one video after the other until then. */
  onRemove: () => void
}

export function OwnPhotos({ count, onAdd, onRemove }: OwnPhotosProps) {
  // If one photo throws, the whole pick fails and `onAdd` is not called, not even for those
  // already read.
  const read = useChange({ mutationFn: readPhotos }, { onDone: onAdd, fallback: 'Fotoğraf okunamadı.' })

  return (
    <div className="flex flex-wrap items-center gap-3">
      <FileButton
        multiple
        variant="outline"
        accept={IMAGE_ACCEPT_TYPES}
        disabled={read.isPending}
        onFile={(...files) => read.send(files)}
      >
        {read.isPending ? <Spinner /> : <ImagePlus />}
        Kendi fotoğrafın
      </FileButton>
      <p role="status" className="text-small text-soft">
        {count > 0 && `${count} fotoğraf eklendi`}
      </p>
      {count > 0 && (
        <Button variant="ghost" size="sm" onClick={onRemove}>
          Fotoğrafları kaldır
        </Button>
      )}
    </div>
  )
}
