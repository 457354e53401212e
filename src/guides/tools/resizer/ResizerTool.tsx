import type { Locale } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { FileDropZone } from '#core/ui/form/FileDropZone.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { IntakeStatus } from './IntakeStatus.tsx'
import { RESIZER_TOOL_TEXTS } from './texts.ts'
import { usePhoto } from './use-photo.ts'

const PhotoInFormat = lazyPart(async () => (await import('./PhotoInFormat.tsx')).PhotoInFormat)

/**
 * At first the place to drop stands on the counter. Then the picture takes its spot and it steps aside, as the
 * same element, so that the keyboard keeps its focus. All that works on a photo loads with the first file.
 */
export function ResizerTool({ lang, onDone }: { lang: Locale; onDone?: () => void }) {
  const texts = RESIZER_TOOL_TEXTS[lang]
  const { photo, progress, failure, takeFile } = usePhoto()
  const status = <IntakeStatus progress={progress} failure={failure} lang={lang} />

  function take(file: File) {
    PhotoInFormat.preload()
    return takeFile(file)
  }

  return (
    <div data-testid="resizer-tool" className="contents">
      <div className={cx('grid grid-cols-1 gap-3', photo && 'pb-3 @3xl:row-start-2')}>
        <FileDropZone
          label={texts.pick}
          hint={texts.hint}
          accept={IMAGE_ACCEPT}
          compact={photo !== null}
          className={cx(!photo && 'min-h-65 border-b-0 @3xl:min-h-80')}
          onFile={take}
        />
        {photo && status}
      </div>
      {photo ? (
        <PhotoInFormat photo={photo} lang={lang} onDone={onDone} fallback={null} />
      ) : (
        <>
          <div className="col-span-full counter-wide" />
          <div className="py-4 empty:hidden @3xl:col-start-2">{status}</div>
        </>
      )}
    </div>
  )
}
