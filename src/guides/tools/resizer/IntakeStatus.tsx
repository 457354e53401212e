import { useId } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { useBroughtIntoView } from '#guides/tools/use-brought-into-view.ts'
import { adviceForPhotoFailure, PHOTO_FAILURES } from '#media/failures.ts'
import { RESIZER_TOOL_TEXTS } from './texts.ts'

interface IntakeStatusProps {
  progress: number | null
  failure: unknown
  lang: Locale
}

/** How far the file has come, or why it could not be opened. */
export function IntakeStatus({ progress, failure, lang }: IntakeStatusProps) {
  const texts = RESIZER_TOOL_TEXTS[lang]
  const labelId = useId()
  const status = useBroughtIntoView(failure ?? progress !== null)

  if (failure) {
    // When it is the connection, another file would not help.
    const isOffline = failure instanceof Error && failure.message === PHOTO_FAILURES.notLoaded
    return (
      <div
        ref={status}
        role="alert"
        className="scroll-mb-4 rounded bg-bad-ground px-4 py-3 text-small font-semibold text-bad"
      >
        {isOffline ? adviceForPhotoFailure(failure)[lang] : texts.fail}
      </div>
    )
  }
  if (progress === null) return null
  return (
    <div ref={status} className="scroll-mb-4">
      <p id={labelId} className="mb-2 text-small font-semibold">
        {texts.converting}
      </p>
      <div
        role="progressbar"
        aria-labelledby={labelId}
        aria-valuenow={progress}
        aria-valuemin={0}
        aria-valuemax={100}
        className="h-1.5 overflow-hidden rounded-full bg-sheet"
      >
        <div
          className="h-full bg-ink transition-[width] duration-move ease-move"
          style={{ width: `${progress}%` }}
        />
      </div>
    </div>
  )
}
