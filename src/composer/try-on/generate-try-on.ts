/*
 * Takes one try-on request from its start to a usable url. A photo must come with the start
 * answer; a video that isn't ready by then is polled until it has a url, fails or uses up its
 * attempts. Failures are thrown to the caller, while waiting, success and giving up are told by
 * toast. The language is read anew for each text, so a change during the wait is followed.
 */
import { defineTexts } from '#core/config/locale.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { getTryOnVideoStatus, startTryOn } from './operations.ts'
import type { TryOnRequest, TryOnResult } from './try-on.ts'

const POLL_INTERVAL_MS = 4000
/**
 * With 4 seconds before each attempt, 75 attempts make 300 seconds, plus the time that the
 * requests take.
 */
const POLL_ATTEMPTS = 75

const TEXTS = defineTexts({
  tr: {
    photo: 'Giydirme hazır.',
    video: 'Video hazır.',
    generating: 'Video üretiliyor…',
    failed: (reason: string) => `Üretim başarısız: ${reason}.`,
    noVideo: 'Video üretilemedi.',
    slow: 'Video hâlâ işleniyor. Biraz sonra yenile.',
  },
  en: {
    photo: 'Try-on is ready.',
    video: 'Video is ready.',
    generating: 'Generating the video…',
    failed: (reason) => `Generation failed: ${reason}.`,
    noVideo: "Couldn't generate the video.",
    slow: 'The video is still processing. Refresh in a moment.',
  },
})

/** The finished video's address, or nothing when the attempts run out. A failed request only spends its attempt. */
async function pollTryOnVideo(jobId: string): Promise<string | undefined> {
  for (let attempt = 0; attempt < POLL_ATTEMPTS; attempt++) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS))
    const job = await getTryOnVideoStatus({ data: { jobId } }).catch(() => undefined)
    if (job?.status === 'ok' && job.resultUrl) return job.resultUrl
    // A lost request, a running job and an `ok` without a url all go round again; only `error`
    // throws.
    if (job?.status !== 'error') continue
    const texts = TEXTS[pageLocale()]
    // The sentence brings its own full stop, so one at the end of the reason is cut: "Kota doldu."
    // would otherwise end in two.
    throw new Error(job.error ? texts.failed(failureText(job.error).replace(/\.$/, '')) : texts.noVideo)
  }
  return undefined
}

/** It goes on, and tells its end, also when the screen has been left. */
export async function generateTryOn(request: TryOnRequest): Promise<TryOnResult | undefined> {
  const answer = await startTryOn({ data: request })
  if (!answer.ok) throw new Error(answer.message)
  const { jobId, kind, status, resultUrl } = answer
  if (kind === 'photo' && !resultUrl) throw new Error()

  // A video's url counts only with status `ok`. A missing one leads to polling, even when the
  // status was `ok`.
  let url = kind === 'photo' || status === 'ok' ? resultUrl : undefined
  if (!url) {
    toast(TEXTS[pageLocale()].generating)
    url = await pollTryOnVideo(jobId)
  }
  if (url) toast.success(TEXTS[pageLocale()][kind])
  else toast(TEXTS[pageLocale()].slow)
  // Nothing returned means that the waiting was given up, not that the job failed.
  return url ? { jobId, kind, url } : undefined
}
