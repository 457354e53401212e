import { ImageUp } from 'lucide-react'
import { type ChangeEvent, useRef } from 'react'
import { handlePickedFile } from '#composer/intake/take-picked.ts'
import { useLowScreen } from '#composer/screen/use-low-screen.ts'
import { ToolsBeside } from '#composer/tools/ToolsBeside.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { ConvertProgress } from './ConvertProgress.tsx'
import { PhotoFormats } from './PhotoFormats.tsx'
import { PhotoStamp } from './PhotoStamp.tsx'

const CHANGE = defineTexts({ tr: 'Fotoğrafı değiştir', en: 'Change photo' })

/** The photo on the counter, its tools beside it and its formats under it. */
export function PickedPhoto({ photo }: { photo: string }) {
  const change = useTexts(CHANGE)
  const field = useRef<HTMLInputElement>(null)
  const isLow = useLowScreen()

  function takePicked({ currentTarget: input }: ChangeEvent<HTMLInputElement>) {
    const file = input.files?.[0]
    // Or picking the same file again would be no change.
    input.value = ''
    if (file) void handlePickedFile(file)
  }

  return (
    <div className="photo-counter">
      <div className="photo-counter-place">
        <PhotoStamp photo={photo} />
        <ConvertProgress />
        {/*
         * The field lies over the photo: a press picks another, and a file can be dropped on it. A screen reader
         * would say that no file is chosen, so it has the button.
         */}
        <input
          ref={field}
          aria-hidden
          tabIndex={-1}
          type="file"
          accept={IMAGE_ACCEPT}
          className="absolute inset-0 size-full cursor-pointer opacity-0 file:cursor-pointer"
          onChange={takePicked}
        />
      </div>
      <ToolsBeside>
        <button type="button" className="ui-tool" onClick={() => field.current?.click()}>
          <ImageUp />
          {change}
        </button>
      </ToolsBeside>
      <div className="photo-counter-under">{!isLow && <PhotoFormats />}</div>
    </div>
  )
}
