import { Crop, ImageUp } from 'lucide-react'
import { useId } from 'react'
import { PREVIEW_ID } from '#composer/aside/PreviewAside.tsx'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { InstagramFormatPicker } from '#media/InstagramFormatPicker.tsx'
import { ConvertProgress } from './ConvertProgress.tsx'
import { PhotoStamp } from './PhotoStamp.tsx'
import { PhotoTools } from './PhotoTools.tsx'

const TEXTS = defineTexts({
  tr: { change: 'Fotoğrafı değiştir', toPreview: 'Kadraj ve önizleme' },
  en: { change: 'Change photo', toPreview: 'Crop and preview' },
})

/** The photo on the counter, its tools beside it and its formats under it. */
export function PickedPhoto({ photo }: { photo: string }) {
  const texts = useTexts(TEXTS)
  const fieldId = useId()
  const draft = useDraft()

  function takePicked(field: HTMLInputElement) {
    const file = field.files?.[0]
    // Or picking the same file again would be no change.
    field.value = ''
    if (file) void handlePhotoFile(file)
  }

  return (
    <div className="picked-photo">
      <div className="picked-photo-place">
        <PhotoStamp photo={photo} />
        <ConvertProgress />
        {/* The field lies over the photo: a press picks another, and a file can be dropped on it. */}
        <input
          id={fieldId}
          type="file"
          accept={IMAGE_ACCEPT}
          className="absolute inset-0 size-full cursor-pointer opacity-0 file:cursor-pointer"
          onChange={(event) => takePicked(event.currentTarget)}
        />
      </div>
      <div className="picked-photo-tools">
        <label htmlFor={fieldId} className="ui-tool cursor-pointer">
          <ImageUp />
          {texts.change}
        </label>
        <button type="button" className="ui-tool min-[1181px]:hidden" onClick={showPreview}>
          <Crop />
          {texts.toPreview}
        </button>
        <PhotoTools />
      </div>
      {frameOf(draft).instagramPhoto && (
        <div className="picked-photo-formats">
          <InstagramFormatPicker
            value={draft.formatChoice}
            autoPick={draft.photoMeta?.pick ?? 'portrait'}
            photo={photo}
            focus={draft.photoMeta?.focus}
            onChange={(formatChoice) => changeDraft({ formatChoice })}
          />
        </div>
      )}
    </div>
  )
}

function showPreview() {
  const preview = document.getElementById(PREVIEW_ID)
  preview?.focus({ preventScroll: true })
  preview?.scrollIntoView()
}
