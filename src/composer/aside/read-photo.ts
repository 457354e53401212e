import type { QueryClient } from '@tanstack/react-query'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import type { ProcessedPostImage } from '#media/process.ts'
import type { ImageScore } from '#media/score/image-score.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import { analyzePostImage, suggestTitleFromThumbnail } from '#posts/operations.ts'

const THUMBNAIL_EDGE = 400

async function downscale(picture: string, longEdge?: number): Promise<string | null> {
  return (await import('#media/compress.ts')).downscaleForAnalysis(picture, longEdge)
}

async function askForScore(picture: string): Promise<ImageScore | null> {
  const data = await downscale(picture)
  const analysis = data && (await analyzePostImage({ data })).analysis
  return analysis ? (await import('#media/score/image-score.ts')).scoreFromAiAnalysis(analysis) : null
}

/** Shows the photo without its layout, where the shop's name would be taken for the product's. */
async function askForTitle(plainPhoto: string): Promise<string | null> {
  const data = await downscale(plainPhoto, THUMBNAIL_EDGE)
  return data && (await suggestTitleFromThumbnail({ data })).title
}

/** Asked once for each photo and format: moving the crop costs no analysis. */
async function readScore({ processed, score }: ProcessedPostImage): Promise<void> {
  const draft = currentDraft()
  const key = `${draft.photo?.length}:${draft.photo?.slice(-48)}:${frameOf(draft).igFormat}`
  if (key === draft.analysedImageKey) return
  changeDraft({ analysedImageKey: key, visualScore: null, scoreBusy: true })
  const answer = await askForScore(processed).catch(() => null)
  if (currentDraft().analysedImageKey === key) changeDraft({ visualScore: answer ?? score, scoreBusy: false })
}

/** Asked until the photo has a title. A name that the person gives meanwhile goes first. */
async function readTitle({ original }: ProcessedPostImage): Promise<void> {
  const { photo, productNameTouched, titleState } = currentDraft()
  if (productNameTouched || titleState === 'reading' || titleState === 'done') return
  changeDraft({ titleState: 'reading' })
  const title = await askForTitle(original).catch(() => null)
  const now = currentDraft()
  if (now.photo !== photo || now.productNameTouched) return
  changeDraft(title ? { productName: title, titleState: 'done' } : { titleState: 'empty' })
}

/** Score and title for a new preview. Where the server cannot look at photos, the page's own score stands alone. */
export async function readPhoto(client: QueryClient, frame: ProcessedPostImage): Promise<void> {
  const config = await client.ensureQueryData(uploadConfigQuery()).catch(() => null)
  if (currentDraft().previewImage !== frame.processed) return
  if (config && config.vision !== false) await Promise.all([readScore(frame), readTitle(frame)])
  else changeDraft({ visualScore: frame.score })
}
