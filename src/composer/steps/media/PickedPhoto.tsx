import { Crop, ImageUp } from 'lucide-react'
import { useId, type ReactNode } from 'react'
import { PREVIEW_ID } from '#composer/aside/PreviewAside.tsx'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { InstagramFormatPicker } from '#media/InstagramFormatPicker.tsx'
import { ConvertProgress } from './ConvertProgress.tsx'
import { MoreTools } from './MoreTools.tsx'
import { PhotoStamp } from './PhotoStamp.tsx'

const TEXTS = defineTexts({
  tr: { change: 'Fotoğrafı değiştir', toPreview: 'Kadrajı ayarla' },
  en: { change: 'Change photo', toPreview: 'Adjust the crop' },
})

interface PickedPhotoProps {
  photo: string
  layoutTool: ReactNode
  onGenerate: () => void
}

/** The photo on the counter, its tools beside it and its formats under it. */
export function PickedPhoto({ photo, layoutTool, onGenerate }: PickedPhotoProps) {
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
        {layoutTool}
        <MoreTools onGenerate={onGenerate} />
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
