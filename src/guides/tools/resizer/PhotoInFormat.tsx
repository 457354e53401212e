import { useState } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { type FormatChoice, InstagramFormatPicker } from '#media/InstagramFormatPicker.tsx'
import { ResizedPicture } from './ResizedPicture.tsx'
import type { ResizerPhoto } from './resizer.ts'
import { TakeAway } from './TakeAway.tsx'
import { usePreview } from './use-preview.ts'

interface PhotoInFormatProps {
  photo: ResizerPhoto
  lang: Locale
  onDone?: () => void
}

/** The formats, the picture on the counter, and under it the ways to take it along. */
export function PhotoInFormat({ photo, lang, onDone }: PhotoInFormatProps) {
  // A choice holds for the photo that it was made for: the next one starts from its own suggestion.
  const [chosen, setChosen] = useState<{ photo: ResizerPhoto; choice: FormatChoice } | null>(null)
  const choice = chosen?.photo === photo ? chosen.choice : 'auto'
  const format = choice === 'auto' ? photo.pick : choice
  const { preview, drawing } = usePreview(photo, format, onDone)

  return (
    <>
      <div className="pb-4 @3xl:row-start-3 @3xl:pb-6">
        <InstagramFormatPicker
          value={choice}
          autoPick={photo.pick}
          photo={photo.stamp}
          focus={photo.focus}
          lang={lang}
          onChange={(next) => setChosen({ photo, choice: next })}
        />
      </div>
      <ResizedPicture preview={preview} frame={INSTAGRAM_FORMATS[format]} drawing={drawing} lang={lang} />
      <div className="col-span-full counter-wide" />
      {preview && <TakeAway preview={preview} lang={lang} />}
    </>
  )
}
