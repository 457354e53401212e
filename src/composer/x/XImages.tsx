/*
 * Draws the picked images with their remove buttons, the count and the button for adding more. It
 * keeps no state: the list, the failure text and the preparing flag come from the hook's result,
 * and picks and removals go back to it. The add button disappears once the list is full and comes
 * back after a removal.
 */
import { ImagePlus, X } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'
import type { XImagesState } from './use-x-images.ts'
import { X_MAX_IMAGES } from './x-post.ts'

/**
 * The fieldset's disabled state reaches the buttons inside it, so the images cannot be changed
 * while a tweet is being published. During preparation only the add button is disabled, and
 * removing still works.
 */
export function XImages({ images, disabled }: { images: XImagesState; disabled: boolean }) {
  // Removal goes by position, so the index drawn with a row has to match the current order of the
  // list.
  const { list, failure, isPreparing, add, remove } = images

  return (
    <fieldset disabled={disabled} className="grid min-w-0 grid-cols-1 gap-2">
      <legend className="ui-label mb-1.5">
        Görseller{' '}
        <span className="font-normal text-soft tabular-nums">
          {list.length}/{X_MAX_IMAGES}
        </span>
      </legend>
      {list.length > 0 && (
        <ul className="grid grid-cols-4">
          {list.map((image, index) => (
            <li key={index} className="text-center">
              <div className="counter px-1">
                <Photo src={image} alt={`Görsel ${index + 1}`} className="aspect-square" />
              </div>
              {/* Once an image is gone, what stands in its place removes another. */}
              <Button key={list.length} variant="ghost" size="icon" onClick={() => remove(index)}>
                <X />
                <span className="sr-only">Görseli kaldır</span>
              </Button>
            </li>
          ))}
        </ul>
      )}
      {list.length < X_MAX_IMAGES && (
        <FileButton
          multiple
          variant="outline"
          size="sm"
          className="justify-self-start"
          accept={IMAGE_ACCEPT_TYPES}
          disabled={isPreparing}
          onFile={(...files) => add(files)}
        >
          {isPreparing ? <Spinner /> : <ImagePlus />} Görsel ekle
        </FileButton>
      )}
      <FieldError>{failure}</FieldError>
    </fieldset>
  )
}
