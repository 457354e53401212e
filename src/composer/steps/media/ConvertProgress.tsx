import { useIntake } from '#composer/intake/intake.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Progress } from '#core/ui/status/Progress.tsx'
import { useTexts } from '#locale/use-locale.ts'

const PREPARING = defineTexts({
  tr: (percentage: number) => `Fotoğraf hazırlanıyor… %${percentage}`,
  en: (percentage) => `Preparing photo… ${percentage}%`,
})

/** Lies at the foot of the photo's place, so that nothing moves when it comes and goes. */
export function ConvertProgress() {
  const preparing = useTexts(PREPARING)
  const { convertProgress, wordsFor = preparing } = useIntake()
  const words = convertProgress !== null && wordsFor(Math.round(convertProgress))
  return (
    <div role="status" className="pointer-events-none absolute inset-x-0 bottom-0 px-[inherit]">
      {words && (
        <div className="bg-tint">
          <p className="p-1.5 text-center text-smallest font-semibold tabular-nums">{words}</p>
          <Progress label={words} value={convertProgress} className="h-1 rounded-none" />
        </div>
      )}
    </div>
  )
}
