import type { Locale } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { FileDropZone } from '#core/ui/FileDropZone.tsx'
import { IMAGE_ACCEPT, INSTAGRAM_FORMATS } from '#media/formats.ts'
import { InstagramFormatPicker } from '#media/InstagramFormatPicker.tsx'
import { IntakeStatus } from './IntakeStatus.tsx'
import { ResizedPicture } from './ResizedPicture.tsx'
import { TakeAway } from './TakeAway.tsx'
import { RESIZER_TOOL_TEXTS } from './texts.ts'
import { usePhoto } from './use-photo.ts'
import { usePreview } from './use-preview.ts'

/**
 * At first the place to drop stands on the counter. Then the picture takes its spot and it steps aside, as the
 * same element, so that the keyboard keeps its focus.
 */
export function ResizerTool({ lang, onDone }: { lang: Locale; onDone?: () => void }) {
  const texts = RESIZER_TOOL_TEXTS[lang]
  const { photo, choice, setChoice, progress, failure, takeFile } = usePhoto()
  const format = choice === 'auto' ? (photo?.pick ?? 'portrait') : choice
  const { preview, drawing } = usePreview(photo, format, onDone)
  const status = <IntakeStatus progress={progress} failure={failure} lang={lang} />

  return (
    <div data-testid="resizer-tool" className="contents">
      <div className={cx('grid grid-cols-1 gap-3', photo && 'pb-4 @3xl:row-start-2 @3xl:pb-6')}>
        <FileDropZone
          label={texts.pick}
          hint={texts.hint}
          accept={IMAGE_ACCEPT}
          compact={photo !== null}
          className={cx(!photo && 'min-h-65 border-b-0 @3xl:min-h-80')}
          onFile={takeFile}
        />
        {photo && status}
        {photo && (
          <InstagramFormatPicker
            value={choice}
            autoPick={photo.pick}
            photo={photo.url}
            focus={photo.focus}
            lang={lang}
            onChange={setChoice}
          />
        )}
      </div>
      {photo && (
        <ResizedPicture preview={preview} frame={INSTAGRAM_FORMATS[format]} drawing={drawing} lang={lang} />
      )}
      <div className="col-span-full counter-wide" />
      {!photo && <div className="py-4 empty:hidden @3xl:col-start-2">{status}</div>}
      {preview && <TakeAway preview={preview} lang={lang} />}
    </div>
  )
}
