import { ImagePlus, X } from 'lucide-react'
import { useRef, type ChangeEvent } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'
import type { XImagesState } from './use-x-images.ts'
import { X_MAX_IMAGES } from './x-post.ts'

export function XImages({ images, disabled }: { images: XImagesState; disabled: boolean }) {
  const { list, failure, isPreparing, add, remove } = images
  const picker = useRef<HTMLInputElement>(null)

  function take({ currentTarget: input }: ChangeEvent<HTMLInputElement>) {
    void add([...(input.files ?? [])])
    // So that the same file can be picked again.
    input.value = ''
  }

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
              <Button variant="ghost" size="icon" onClick={() => remove(index)}>
                <X />
                <span className="sr-only">Görseli kaldır</span>
              </Button>
            </li>
          ))}
        </ul>
      )}
      {list.length < X_MAX_IMAGES && (
        <WorkingButton
          variant="outline"
          size="sm"
          className="justify-self-start"
          working={isPreparing}
          onClick={() => picker.current?.click()}
        >
          <ImagePlus /> Görsel ekle
        </WorkingButton>
      )}
      <input
        ref={picker}
        type="file"
        hidden
        multiple
        accept={IMAGE_ACCEPT_TYPES}
        aria-label="Görsel ekle"
        onChange={take}
      />
      <FieldError>{failure}</FieldError>
    </fieldset>
  )
}
