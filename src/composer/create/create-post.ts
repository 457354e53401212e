/*
 * Turns a checked draft into a post on the server and then deals with what belongs to it, the
 * video file or the product card. `createPost` gathers shop, layout and pictures into one input,
 * while `resumePost` starts from an input that was already sent; both go through
 * `runPostGenerationJob` and `finish`. Errors before the post exists are thrown to the caller.
 * Once it exists, a failed video upload comes back as `videoFailure` beside the post.
 */
import type { QueryClient } from '@tanstack/react-query'
import { normalizePlace } from '#business/place/place-choice.ts'
import { businessPlaceQuery } from '#business/place/queries.ts'
import { postingShopOf } from '#business/posting-shop.ts'
import { brandsQuery, profileQuery } from '#business/queries.ts'
import { templateChoices } from '#business/templates/template-customization.ts'
import { keepCard } from '#composer/card/keep-card.ts'
import { changeDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { automaticCropOf } from '#composer/layout/automatic-crop.ts'
import { brandLayoutOf } from '#composer/layout/brand-layout.ts'
import { templateShapesQuery } from '#composer/layout/template-shapes.ts'
import { defineTexts } from '#core/config/locale.ts'
import { runJob } from '#core/data/run-job.ts'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { serverAnswers, untilServerAnswers } from '#core/errors/connection.ts'
import { isNetworkError } from '#core/errors/error-kinds.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import type { Crop, Size } from '#media/formats.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import { isCardSaved } from '#posts/card-saved.ts'
import { startPostGenerationJob } from '#posts/operations.ts'
import { setPickedVideo } from '#posts/picked-video.ts'
import type { Post } from '#posts/post.ts'
import { storePostVideo } from '#posts/store-video.ts'
import { FormFault, MISSING } from './creation-failure.ts'
import type { PostGenerationInput } from './generation-input.ts'
import { dropDrawn, FEED_SIZE, inlinePictures, uploadPictures, type ReportProgress } from './make-pictures.ts'
import { photoInput, videoInput, type Wish } from './wish.ts'

const VIDEO_FAILED = defineTexts({ tr: 'Video yüklenemedi', en: 'Video upload failed' })
const NO_LINE = defineTexts({
  tr: 'İnternet bağlantısı yok. Bağlantı gelince video yüklenmeye devam eder.',
  en: "You're offline. The video goes on uploading once you're back online.",
})

export interface CreatedPost {
  post: Post
  /** Why its video could not be stored. */
  videoFailure?: string
}

async function runPostGenerationJob(data: PostGenerationInput): Promise<Post> {
  // A page that is loaded anew goes on from here.
  changeDraft({ asked: data })
  // One wish is one post, however often it is sent.
  const polling = { intervalMs: 1500, maxAttempts: 80, firstWaitMs: 300 }
  // 80 attempts at 1500 ms apart come to about two minutes.
  return runJob<Post>(() => startPostGenerationJob({ data }), polling)
}

/** Without a line the post's page would not open, and would come anew without the file once it is back. */
async function sendVideo(post: Post, file: File, report: ReportProgress): Promise<void> {
  try {
    await storePostVideo(post.id, file, { onProgress: (done) => report(Math.round(done)) })
  } catch (error) {
    // Only a lost line is waited out. If the server still answers, the fault lies elsewhere and
    // trying again by itself would not help.
    if (!isNetworkError(error) || (await serverAnswers())) throw error
    const told = toast.loading(NO_LINE[pageLocale()])
    // Nothing aborts this signal, so the wait has no limit set here.
    await untilServerAnswers(new AbortController().signal, () => {})
    toast.dismiss(told)
    // Calls itself, so a line that drops again is waited for again. The promise settles only when
    // the video is stored or fails for another reason.
    await sendVideo(post, file, report)
  }
}

/** The post is there whatever happens here, and its page can send the file again. */
async function uploadVideo(post: Post, file: File, report: ReportProgress): Promise<CreatedPost> {
  try {
    report(0)
    await sendVideo(post, file, report)
    return { post }
  } catch (error) {
    // Returned, not thrown: the caller must still get the post's id, and a throw would pass for a
    // failed creation.
    return { post, videoFailure: `${VIDEO_FAILED[pageLocale()]}: ${failureText(error)}` }
  } finally {
    // Null takes the progress off the bar after success and failure alike.
    report(null)
  }
}

/**
 * A config that cannot be read gives null, which the callers treat like a server without uploads.
 */
const readUploads = (client: QueryClient) => client.ensureQueryData(uploadConfigQuery()).catch(() => null)

/** What is done with the draft once its post is there. */
async function finish(client: QueryClient, draft: Draft, post: Post, report: ReportProgress) {
  const video = draft.mediaKind === 'video' && (draft.picked ?? draft.waiting)?.file
  if (video) {
    // Set before the upload starts, so the file is at hand for the post's page even if sending it
    // fails.
    setPickedVideo(post.id, video)
    return (await readUploads(client))?.blob ? uploadVideo(post, video, report) : { post }
  }
  // Runs beside the rest, so saving the card does not delay the opening of the post.
  if (draft.saveCard && !isCardSaved(post.id)) void keepCard(client, draft, post)
  return { post }
}

/** For a draft whose post an earlier page has asked for. */
export async function resumePost(
  client: QueryClient,
  draft: Draft,
  asked: PostGenerationInput,
  report: ReportProgress,
): Promise<CreatedPost> {
  // Sends the stored input as it was, with the same `wishId`. Nothing is checked or drawn again.
  return finish(client, draft, await runPostGenerationJob(asked), report)
}

/** From a checked form to the post. The post is a draft; nothing is published. */
export async function createPost(
  client: QueryClient,
  { handCrop, ...form }: Pick<Wish, 'draft' | 'noText'> & { handCrop?: Crop },
  report: ReportProgress,
): Promise<CreatedPost> {
  const { draft } = form
  // Only the profile is indispensable; the other three fall back if they fail. The place goes
  // through `fetchQuery`, which asks again when the cached answer is stale, while
  // `ensureQueryData` takes a cached answer of any age.
  const [read, brands, uploads, place] = await Promise.all([
    client.ensureQueryData(profileQuery()),
    client.ensureQueryData(brandsQuery()).catch(() => undefined),
    readUploads(client),
    client.fetchQuery(businessPlaceQuery()).catch(() => null),
  ])
  const shop = postingShopOf(read, brands)
  // Has to wait for the shop, whose templates decide which shapes are needed.
  const shapes = await client.ensureQueryData(templateShapesQuery(shop.templates))
  const choices = templateChoices(shop.entitlement).get()
  const layoutIn = (size?: Size) => brandLayoutOf(draft, shop, choices, shapes, size)
  const layout = layoutIn()
  // A crop made by hand wins over the automatic one. `feedLayout` is the same layout worked out
  // for the feed's frame, for the variants a Story needs elsewhere.
  const wish: Wish = {
    ...form,
    crop: handCrop ?? automaticCropOf(draft, layout),
    profile: shop.profile,
    brandId: shop.brandId,
    businessPlace: normalizePlace(place),
    layout,
    feedLayout: layoutIn(FEED_SIZE),
    shareDesk: getDeskFromHost(),
  }

  const { photo, videoFile, videoCover } = draft
  // A video is sent off with its cover and skips the drawing of pictures below.
  if (videoFile && videoCover)
    return finish(client, draft, await runPostGenerationJob(videoInput(wish, videoCover)), report)
  if (!photo) throw new FormFault(MISSING[pageLocale()].photo)
  const pictures = uploads?.blob
    ? await uploadPictures(wish, photo, report)
    : await inlinePictures(wish, photo)
  const post = await runPostGenerationJob(photoInput(wish, pictures))
  // Only now, after the job has succeeded: if it fails, the drawn picture is kept and an unchanged
  // second attempt need not draw it again.
  dropDrawn()
  return finish(client, draft, post, report)
}
