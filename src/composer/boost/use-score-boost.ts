import { useState } from 'react'
import { useWantedPreview } from '#composer/aside/wanted-preview.ts'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { useVision } from '#composer/draft/use-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { DRAWING_FAILURES } from '#media/failures.ts'
import { boostPhoto, type ScoreBoostPreview } from './boost.ts'

const TEXTS = defineTexts({
  tr: {
    notAnalysed: 'Görsel analiz edilemedi.',
    notProcessed: 'Görsel işlenemedi.',
    failed: 'Görsel iyileştirilemedi.',
  },
  en: {
    notAnalysed: 'The image could not be analysed.',
    notProcessed: 'Image could not be processed.',
    failed: 'The image could not be improved.',
  },
})

/** A run and its result belong to one photo in one frame: once either has changed, they are not shown. */
export function useScoreBoost() {
  const texts = useTexts(TEXTS)
  const vision = useVision()
  const wanted = useWantedPreview()
  const [run, setRun] = useState<{ key: string; preview?: ScoreBoostPreview } | null>(null)
  const current = run?.key === wanted?.key ? run : null

  async function start() {
    if (!wanted) return
    const started = { key: wanted.key }
    const tell = (failure: string) =>
      currentDraft().photo === wanted.request.photoDataUrl && toast.error(failure)
    const end = (preview: ScoreBoostPreview | null) =>
      setRun((now) => (now === started ? preview && { ...started, preview } : now))
    setRun(started)
    try {
      const preview = await boostPhoto(wanted.request, vision)
      if (!preview) tell(texts.notAnalysed)
      end(preview)
    } catch (error) {
      const lacksCanvas = error instanceof Error && error.message === DRAWING_FAILURES.noCanvas
      tell(lacksCanvas ? texts.notProcessed : texts.failed)
      end(null)
    }
  }

  return {
    isRunning: current !== null && !current.preview,
    preview: current?.preview,
    start,
    discard: () => setRun(null),
  }
}
