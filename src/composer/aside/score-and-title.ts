import type { QueryClient } from '@tanstack/react-query'
import { isComposerOpen } from '#composer/draft/address.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { frameOf } from '#composer/draft/frame.ts'
import type { ProcessedPostImage } from '#media/process.ts'
import type { AiImageAnalysis } from '#media/score/image-score.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import { analyzePostImage, suggestTitleFromThumbnail } from '#posts/operations.ts'

const THUMBNAIL_EDGE = 400
/** The service's limit is one of calls in a minute. */
const BUSY_MS = 60_000

async function downscale(picture: string, longEdge?: number): Promise<string | null> {
  return (await import('#media/compress.ts')).downscaleForAnalysis(picture, longEdge)
}

export async function analysePicture(picture: string): Promise<AiImageAnalysis | null> {
  const data = await downscale(picture)
  return data ? (await analyzePostImage({ data })).analysis : null
}

async function askForScore(picture: string) {
  const analysis = await analysePicture(picture)
  if (!analysis) return null
  return {
    analysis,
    visualScore: (await import('#media/score/image-score.ts')).scoreFromAiAnalysis(analysis),
  }
}

/** Shows the photo without its layout, where the shop's name would be taken for the product's. */
async function askForTitle(plainPhoto: string) {
  const data = await downscale(plainPhoto, THUMBNAIL_EDGE)
  return data ? suggestTitleFromThumbnail({ data }) : { title: '', isBusy: false }
}

/** A score is asked for once for each photo and format: moving the crop costs no analysis. */
export function scoreKeyOf(draft: Draft): string {
  return `${draft.photo?.length}:${draft.photo?.slice(-48)}:${frameOf(draft).igFormat}`
}

async function readScore({ processed, score }: ProcessedPostImage): Promise<void> {
  const draft = currentDraft()
  const key = scoreKeyOf(draft)
  if (key === draft.analysedImageKey) return
  changeDraft({ analysedImageKey: key, visualScore: null, analysis: null, scoreBusy: true })
  const answer = await askForScore(processed).catch(() => null)
  if (currentDraft().analysedImageKey === key)
    changeDraft({ visualScore: score, ...answer, scoreBusy: false })
}

/** Asked until the photo has a title. A name that the person gives meanwhile goes first. */
async function readTitle(frame: ProcessedPostImage): Promise<void> {
  const { photo, productNameTouched, titleState } = currentDraft()
  if (productNameTouched || titleState === 'reading' || titleState === 'done') return
  changeDraft({ titleState: 'reading' })
  const answer = await askForTitle(frame.original).catch(() => undefined)
  const now = currentDraft()
  if (now.photo !== photo || now.productNameTouched) return
  if (answer?.title) changeDraft({ productName: answer.title, titleState: 'done' })
  // A call that brought no answer says nothing of the photo.
  else changeDraft({ titleState: answer ? (answer.isBusy ? 'busy' : 'empty') : 'idle' })
  if (answer?.isBusy) {
    setTimeout(() => {
      if (isComposerOpen() && currentDraft().photo === photo) void readTitle(frame)
    }, BUSY_MS)
  }
}

/** Score and title for a new preview. Where the server cannot look at photos, the page's own score stands alone. */
export async function readScoreAndTitle(client: QueryClient, frame: ProcessedPostImage): Promise<void> {
  const config = await client.ensureQueryData(uploadConfigQuery()).catch(() => null)
  if (currentDraft().previewImage !== frame.processed) return
  if (config && config.vision !== false) await Promise.all([readScore(frame), readTitle(frame)])
  else changeDraft({ visualScore: frame.score })
}
