import type { Locale } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Progress } from '#core/ui/status/Progress.tsx'
import { useBroughtIntoView } from '#guides/tools/use-brought-into-view.ts'
import { adviceForPhotoFailure, isNotLoaded } from '#media/failures.ts'
import { RESIZER_TOOL_TEXTS } from './texts.ts'

interface IntakeStatusProps {
  progress: number | null
  failure: unknown
  lang: Locale
}

/** How far the file has come, or why it could not be opened. */
export function IntakeStatus({ progress, failure, lang }: IntakeStatusProps) {
  const texts = RESIZER_TOOL_TEXTS[lang]
  const status = useBroughtIntoView(failure ?? progress !== null)

  if (failure) {
    return (
      <Notice ref={status} tone="failed" className="scroll-mb-4">
        {/* Where our own code did not come, another file would not help. */}
        {isNotLoaded(failure) ? adviceForPhotoFailure(failure)[lang] : texts.fail}
      </Notice>
    )
  }
  if (progress === null) return null
  return (
    <div ref={status} className="scroll-mb-4">
      <p className="mb-2 text-small font-semibold">{texts.converting}</p>
      <Progress label={texts.converting} value={progress} className="bg-sheet" />
    </div>
  )
}
