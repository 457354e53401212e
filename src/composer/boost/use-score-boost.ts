/*
 * Runs a photo boost for the photo and frame that the composer now wants, and hands its progress
 * and result to the caller. The run sits in one state value stamped with the key it was begun for,
 * so a change of key hides it without any clean-up. A result is stored only while its own run is
 * still the one in state.
 */
import { useState } from 'react'
import { useWantedPreview } from '#composer/aside/wanted-preview.ts'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { useVision } from '#composer/draft/use-vision.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { DRAWING_FAILURES } from '#media/failures.ts'
import { boostPhoto, type ScoreBoostPreview } from './score-boost.ts'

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
  // With no run and nothing wanted both keys are undefined, and the answer is still null.
  const current = run?.key === wanted?.key ? run : null

  async function start() {
    if (!wanted) return
    // This object is also the token of the run: it is compared by identity below, so two runs for
    // the same key are told apart.
    const started = { key: wanted.key }
    setRun(started)
    let preview: ScoreBoostPreview | null = null
    // This wording stays only when boostPhoto ends without throwing and without a preview; the
    // catch below replaces it.
    let failure = texts.notAnalysed
    try {
      preview = await boostPhoto(wanted.request, vision)
    } catch (error) {
      const lacksCanvas = error instanceof Error && error.message === DRAWING_FAILURES.noCanvas
      failure = lacksCanvas ? texts.notProcessed : texts.failed
    }

    const ended = preview && { ...started, preview }
    // Meanwhile the run may have been discarded, or another one begun.
    setRun((now) => (now === started ? ended : now))
    // The draft is read anew after the wait, as what the hook returned at the start may be
    // outdated. A failure for a photo that has since been replaced is not told.
    const isSamePhoto = currentDraft().photo === wanted.request.photoDataUrl
    if (!preview && isSamePhoto) toast.error(failure)
  }

  return {
    isRunning: current !== null && !current.preview,
    preview: current?.preview,
    start,
    discard: () => setRun(null),
  }
}
