import { useId } from 'react'
import type { Locale } from '#core/config/locale.ts'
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

  if (failure) {
    // When it is the connection, another file would not help.
    const isOffline = failure instanceof Error && failure.message === PHOTO_FAILURES.notLoaded
    return (
      <p role="alert" className="rounded bg-bad-ground px-4 py-3 text-small font-semibold text-bad">
        {isOffline ? adviceForPhotoFailure(failure)[lang] : texts.fail}
      </p>
    )
  }
  if (progress === null) return null
  return (
    <div>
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
