/*
 * Draws the intake's conversion progress as a line of words with a percentage and a bar under it.
 * The status region stays mounted while idle, so that screen readers notice when words appear in
 * it.
 */
import { useIntake } from '#composer/intake/intake.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Progress } from '#core/ui/status/Progress.tsx'
import { SilentPercent } from '#core/ui/status/SilentPercent.tsx'
import { useTexts } from '#locale/use-locale.ts'

const PREPARING = defineTexts({ tr: 'Fotoğraf hazırlanıyor…', en: 'Preparing photo…' })

/** Lies at the foot of the photo's place, so that nothing moves when it comes and goes. */
export function ConvertProgress() {
  const preparing = useTexts(PREPARING)
  // The general words stand in only when the intake gives none of its own.
  const { convertProgress, words = preparing } = useIntake()
  // Compared with null because 0 is a real progress value and must show the bar.
  const isUnderWay = convertProgress !== null
  return (
    <div className="pointer-events-none absolute inset-x-0 bottom-0 px-[inherit]">
      <div role="status" className="bg-tint">
        {isUnderWay && (
          <p className="p-1.5 text-center text-smallest font-semibold tabular-nums">
            {words} <SilentPercent value={convertProgress} />
          </p>
        )}
      </div>
      {isUnderWay && <Progress label={words} value={convertProgress} className="h-1 rounded-none bg-tint" />}
    </div>
  )
}
