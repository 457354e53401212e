import { friendlyConnectError, platformConnectLabel } from '#connections/connect.ts'
import { createPageStore } from '#core/browser/page-store.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { failureText, isUnanswered } from '#core/errors/failure-text.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { translateServerMessage } from '#locale/server-messages.ts'
import { describeError, GENERAL_ERROR } from '#posts/describe-error.ts'
import { isLive, type Post, type PublishResult } from '#posts/post.ts'
import { cameToWait, SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { INSTAGRAM_SUCCESS, instagramSuccessLine } from './instagram-outcome.ts'
import type { PublishPlan } from './publish-plan.ts'
import type { PublishServer } from './publish-server.ts'
import type { TikTokPostOptions } from './tiktok-options.ts'
import { VIDEO_LOST_MESSAGE } from './video-texts.ts'
import { isVideoPlatform, uploadVideoDirect } from './video-upload.ts'

const TEXTS = defineTexts({
  tr: {
    publishingTo: (label: string) => `${label} yayınlanıyor…`,
    storingVideo: (percent: number) => `Video yükleniyor… %${Math.round(percent)}`,
    publishing: 'Yayınlanıyor…',
    published: 'Yayınlandı.',
    unexpected: 'Yayın sırasında beklenmeyen bir hata oldu.',
    unknown: 'Yanıt gelmedi; yayınlanmış olabilir. Yeniden denersen ikinci kez paylaşılmaz.',
  },
  en: {
    publishingTo: (label) => `Publishing to ${label}…`,
    storingVideo: (percent) => `Uploading the video… ${Math.round(percent)}%`,
    publishing: 'Publishing…',
    published: 'Published.',
    unexpected: 'Something unexpected went wrong while publishing.',
    unknown: 'No answer came; it may have been published. Trying again will not share it twice.',
  },
})

/** Everything as it stood when the button was pressed. */
export interface RunOrder extends Pick<Post, 'approval'> {
  postId: string
  plan: Pick<PublishPlan, 'runnable' | 'skipped'>
  caption: string
  hashtags: string
  /** The whole selection, of which a retry's plan holds only a part. */
  targets?: PlatformId[]
  noLocation: boolean
  /** The picked file of a video post. */
  video?: File
  tiktok?: TikTokPostOptions
  locale: Locale
  /** Staff read what went wrong. */
  detailed: boolean
}

/** Its message is ready to be shown. */
export interface RunRow extends PublishResult {
  /** Skipped, because the platform had the post before the run. */
  wasLive?: boolean
  /** The call may have arrived although it failed here. */
  unanswered?: boolean
}

interface RunState {
  rows: RunRow[]
  progress: string
  busy: boolean
}

export const NO_RUN: RunState = { rows: [], progress: '', busy: false }

/** Whatever a row says, a platform that has a copy has the post. */
export function withLiveCopies(rows: RunRow[], post: Pick<Post, 'publishRefs'>, locale: Locale): RunRow[] {
  return rows.map((row) => {
    const { platform } = row
    const copy = post.publishRefs.find((ref) => ref.platform === platform && isLive(ref))
    if (!copy || row.wasLive || row.pending) return row
    if (row.ok) return { ...row, url: row.url || copy.url }
    const message = platform === 'instagram' ? INSTAGRAM_SUCCESS : TEXTS[locale].published
    return { platform, ok: true, message, url: copy.url }
  })
}

function sentRow(platform: PlatformId, locale: Locale): RunRow {
  return { platform, ok: false, awaitsApproval: true, message: SENT_FOR_APPROVAL[locale] }
}

/** An answer is somebody else's word: it may lack anything. */
function rowOfAnswer(
  platform: PlatformId,
  answer: Partial<PublishResult> | undefined,
  order: RunOrder,
): RunRow {
  const { locale, detailed } = order
  if (typeof answer?.ok !== 'boolean') return { platform, ok: false, message: TEXTS[locale].unexpected }
  const said = typeof answer.message === 'string' ? answer.message : ''
  if (answer.awaitsApproval) return sentRow(platform, locale)
  if (!answer.ok) {
    const reason = detailed ? said || GENERAL_ERROR : friendlyConnectError(said, GENERAL_ERROR)
    return { platform, ok: false, message: translateServerMessage(reason, locale === 'en') }
  }
  const url = typeof answer.url === 'string' ? answer.url.trim() : undefined
  const row = {
    platform,
    ok: true,
    message: said || TEXTS[locale].published,
    url,
    commentsClosed: answer.commentsClosed,
  }
  return platform === 'instagram' ? { ...row, message: instagramSuccessLine(row) } : row
}

function rowOfFailure(
  platform: PlatformId,
  error: unknown,
  hasLeft: boolean,
  { locale, detailed }: RunOrder,
): RunRow {
  if (hasLeft && isUnanswered(error))
    return { platform, ok: false, message: TEXTS[locale].unknown, unanswered: true }
  const message =
    isUnauthorized(error) || !hasLeft
      ? failureText(error, { locale })
      : describeError(error, detailed, TEXTS[locale].unexpected)
  return { platform, ok: false, message }
}

/** The publish runs of one page. A run goes on when its screen is left, so they are kept by post. */
export function createPublisher() {
  const runs = createPageStore<Record<string, RunState>>({})
  /** Keys of calls that ended without an answer: by them the server knows the next call for a repetition. */
  const openKeys = new Map<string, string>()

  const stateOf = (postId: string) => runs.get()[postId] ?? NO_RUN
  const show = (postId: string, changes: Partial<RunState>) =>
    runs.set({ ...runs.get(), [postId]: { ...stateOf(postId), ...changes } })

  async function sendThroughServer(
    server: PublishServer,
    order: RunOrder,
    platform: PlatformId,
    runId: string,
  ) {
    const { postId, caption, hashtags, targets, noLocation } = order
    const slot = `${postId}/${platform}`
    const idempotencyKey = openKeys.get(slot) ?? `${runId}:${platform}`
    openKeys.delete(slot)
    try {
      const request = {
        postId,
        platforms: [platform],
        caption,
        hashtags,
        targets,
        noLocation,
        idempotencyKey,
      }
      return (await server.publishPostDirect(request))?.results?.[0]
    } catch (error) {
      if (isUnanswered(error)) openKeys.set(slot, idempotencyKey)
      throw error
    }
  }

  async function send(server: PublishServer, order: RunOrder, platform: PlatformId, runId: string) {
    const { postId, caption, hashtags, targets, video } = order
    const texts = TEXTS[order.locale]
    const onProgress = (progress: string) => show(postId, { progress })
    const store = (file: File) =>
      server.storeVideo(postId, file, (percent) => onProgress(texts.storingVideo(percent)))
    if (isVideoPlatform(platform)) {
      if (!video) return { ok: false, message: VIDEO_LOST_MESSAGE }
      const options = platform === 'tiktok' && { tiktok: order.tiktok }
      const outcome = await uploadVideoDirect(server, {
        postId,
        platform,
        caption,
        hashtags,
        targets,
        file: video,
        onProgress,
        ...options,
      })
      // The owner approves the video too, so the server must have it.
      if (outcome.awaitsApproval) await store(video)
      return outcome
    }
    if (video) await store(video)
    onProgress(texts.publishingTo(platformConnectLabel(platform) ?? platform))
    return sendThroughServer(server, order, platform, runId)
  }

  async function publishToPlatforms(server: PublishServer, order: RunOrder): Promise<RunRow[]> {
    const { postId, plan, locale } = order
    const runId = crypto.randomUUID()
    const waiting = (platform: PlatformId) => ({
      platform,
      ok: false,
      pending: true,
      message: TEXTS[locale].publishing,
    })
    const rows: RunRow[] = plan.skipped.map(({ platform, kind, message }) => ({
      platform,
      ok: false,
      message,
      wasLive: kind === 'live',
    }))
    for (const platform of plan.runnable) {
      // What got no answer is not called failed before the post has been read again.
      const shown = rows.map((row) => (row.unanswered ? waiting(row.platform) : row))
      show(postId, { rows: [...shown, waiting(platform)] })
      // A call that begins offline does not leave the device.
      const hasLeft = navigator.onLine !== false
      rows.push(
        await send(server, order, platform, runId).then(
          (answer) => rowOfAnswer(platform, answer, order),
          (error: unknown) => rowOfFailure(platform, error, hasLeft, order),
        ),
      )
    }
    return rows
  }

  async function checkAgainstPost(server: PublishServer, order: RunOrder, rows: RunRow[]) {
    const { postId, locale } = order
    try {
      const post = await server.readPost(postId)
      const known = withLiveCopies(rows, post, locale)
      return cameToWait(post, order)
        ? known.map((row) => (row.unanswered ? sentRow(row.platform, locale) : row))
        : known
    } catch {
      return rows
    }
  }

  return {
    runs,
    /** Answers the rows; nothing when a run of this post is under way. */
    async run(server: PublishServer, order: RunOrder): Promise<RunRow[] | undefined> {
      const { postId } = order
      if (stateOf(postId).busy) return undefined
      show(postId, { ...NO_RUN, busy: true })
      let rows: RunRow[] | undefined
      try {
        rows = await checkAgainstPost(server, order, await publishToPlatforms(server, order))
        return rows
      } finally {
        show(postId, { ...NO_RUN, rows: rows ?? stateOf(postId).rows.filter((row) => !row.pending) })
      }
    },
    /** Rows go with their screen; a run that is under way keeps them. */
    forget(postId: string): void {
      const { [postId]: state, ...others } = runs.get()
      if (state && !state.busy) runs.set(others)
    },
  }
}
