import { analysePicture, scoreKeyOf } from '#composer/aside/score-and-title.ts'
import { changeCrop, handCropOf } from '#composer/draft/crop-store.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { historyAfterTool } from '#composer/intake/take-photo.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import { correctionsFor, correctionsOnDevice } from '#media/enhance/enhance-params.ts'
import { processPostImage } from '#media/process.ts'
import {
  bandValue,
  scoreFromAiAnalysis,
  type AiImageAnalysis,
  type EnhanceParams,
  type ImageScore,
} from '#media/score/image-score.ts'
import { runMediaJob } from '#media/worker/client.ts'

interface Judgement {
  score: ImageScore
  /** Null where the device has judged. */
  analysis: AiImageAnalysis | null
  corrections: EnhanceParams
}

export interface ScoreBoostPreview {
  /** The photo that it was made from. */
  photo: string
  boosted: Blob
  screenCopy?: Blob
  beforeOverall: number
  /** Null when the second look failed. No score is ever guessed. */
  after: Judgement | null
}

function judgementOf(analysis: AiImageAnalysis): Judgement {
  return { score: scoreFromAiAnalysis(analysis), analysis, corrections: correctionsFor(analysis) }
}

/** The photo is judged as it will be framed, without what is laid over it. */
async function judge(request: PostImageRequest, vision: boolean): Promise<Judgement | null> {
  const bare = { templateLayoutId: null, templateDataUrl: null, marks: null }
  const frame = await processPostImage({ ...request, ...bare })
  if (vision) {
    const analysis = await analysePicture(frame.processed)
    return analysis && judgementOf(analysis)
  }
  const { score } = frame
  // On the finished picture, a cut-out would be as bright as the white behind it.
  const facts = await runMediaJob('measurePicture', request.hasAlpha ? request.photoDataUrl : frame.processed)
  if (!score?.bands.length || !facts) return null
  const rating = {
    overall: score.overall,
    light: bandValue(score, 'light'),
    contrast: bandValue(score, 'contrast'),
    color: bandValue(score, 'color'),
    sharpness: bandValue(score, 'sharp'),
  }
  return { score, analysis: null, corrections: correctionsOnDevice(rating, facts) }
}

/** Corrects the photo of the preview's request and judges it again. Null when it cannot be judged at all. */
export async function boostPhoto(
  request: PostImageRequest,
  vision: boolean,
): Promise<ScoreBoostPreview | null> {
  const { analysis, photoMeta } = currentDraft()
  const before = analysis ? judgementOf(analysis) : await judge(request, vision)
  if (!before) return null
  const photo = request.photoDataUrl
  const { master: boosted, screenCopy } = await runMediaJob('enhanceImage', {
    address: photo,
    params: before.corrections,
    keepAlpha: photoMeta?.hasAlpha ?? false,
  })
  const address = URL.createObjectURL(boosted)
  const after = await judge({ ...request, photoDataUrl: address }, vision).catch(() => null)
  URL.revokeObjectURL(address)
  return { photo, boosted, screenCopy, beforeOverall: before.score.overall, after }
}

/** The same photo in better colours: its crop, format and name stay. Without a second score, one is asked for. */
export function applyBoost({ photo, boosted, screenCopy, after }: ScoreBoostPreview): void {
  const draft = currentDraft()
  if (draft.photo !== photo || !draft.photoMeta) return
  const format = draft.photoMeta.hasAlpha ? 'png' : 'jpeg'
  const source = new File([boosted], `iyilestirilmis.${format}`, { type: boosted.type })
  const crop = handCropOf(draft)
  const address = URL.createObjectURL(boosted)
  changeDraft({
    picked: { ...historyAfterTool(), name: source.name, file: source },
    photo: address,
    uneditedPhoto: null,
    screenPhoto: screenCopy ? URL.createObjectURL(screenCopy) : null,
    photoMeta: { ...draft.photoMeta, source, format },
    visualScore: after?.score ?? null,
    analysis: after?.analysis ?? null,
    analysedImageKey: after ? scoreKeyOf({ ...draft, photo: address }) : '',
    scoreBusy: false,
    // A title that was being read belongs to the last address, and is asked for again.
    titleState: draft.titleState === 'reading' ? 'idle' : draft.titleState,
  })
  if (crop) changeCrop(crop)
}
