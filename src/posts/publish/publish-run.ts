import { platformConnectLabel } from '#connections/connect.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import type { Shown } from '#posts/goes-out.ts'
import { isFailedResult, type Post } from '#posts/post.ts'
import { isHidden, UPLOADED_HIDDEN } from './hidden-video.ts'
import { withRefusals } from './lost-results.ts'
import type { PublishPlan } from './publish-plan.ts'
import type { PublishServer } from './requests.ts'
import {
  correctRows,
  publishingRow,
  type Reader,
  rowOfAnswer,
  rowOfFailure,
  type RunRow,
} from './run-rows.ts'
import { createRuns, NO_RUN, type RunState } from './run-state.ts'
import type { TikTokPostOptions } from './tiktok-options.ts'
import { isVideoPlatform, type VideoPlatform } from './video-platform.ts'
import { LostReport, uploadVideoDirect } from './video-upload.ts'

const TEXTS = defineTexts({
  tr: {
    publishingTo: (label: string) => `${label} yayınlanıyor…`,
    storingVideo: (percent: number) => `Video yükleniyor… %${Math.round(percent)}`,
  },
  en: {
    publishingTo: (label) => `Publishing to ${label}…`,
    storingVideo: (percent) => `Uploading the video… ${Math.round(percent)}%`,
  },
})

/** Everything as it stood when the button was pressed. */
export interface RunOrder extends Pick<Post, 'approval' | 'refusals'>, Reader {
  postId: string
  plan: Pick<PublishPlan, 'runnable' | 'skipped'>
  caption: string
  hashtags: string
  shown?: Shown
  /** The whole selection, where it is not what the post has stored. */
  targets?: PlatformId[]
  noLocation?: boolean
  /** The video that this device holds. Without it, the server sends its own. */
  video?: File
  tiktok?: TikTokPostOptions
}

/** What to say of a video that the server has sent, although its answer was lost. */
function toldIfLive(platform: PlatformId, { tiktok, locale }: RunOrder): string | undefined {
  if (!isVideoPlatform(platform)) return undefined
  const privacy = platform === 'tiktok' ? tiktok?.privacy : 'private'
  return isHidden(privacy) ? UPLOADED_HIDDEN[platform][locale] : undefined
}

/** Carries out the publish runs of one page, and shows in `runs` how they go. */
export function createPublisher(runs = createRuns()) {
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
    const { postId, caption, hashtags, targets, shown, noLocation } = order
    const slot = `${postId}/${platform}`
    const request = {
      postId,
      platforms: [platform],
      caption,
      hashtags,
      targets,
      shown,
      noLocation,
      ...(platform === 'tiktok' && { tiktok: order.tiktok }),
    }

    async function sendAs(idempotencyKey: string) {
      openKeys.delete(slot)
      try {
        return (await server.publishPostDirect({ ...request, idempotencyKey }))?.results?.[0]
      } catch (error) {
        if (isUnanswered(error)) openKeys.set(slot, idempotencyKey)
        throw error
      }
    }

    const openKey = openKeys.get(slot)
    if (openKey) {
      const outcome = await sendAs(openKey)
      // A refusal is that of the lost call. What was refused may have been mended since.
      if (!outcome || !isFailedResult(outcome)) return outcome
    }
    return sendAs(`${runId}:${platform}`)
  }

  async function storeVideo(server: PublishServer, order: RunOrder, video: File) {
    const { postId, locale } = order
    const stored = await server.storeVideo(postId, video, (percent) =>
      show(postId, { progress: TEXTS[locale].storingVideo(percent) }),
    )
    order.shown = { ...order.shown, ...stored }
  }

  async function sendVideo(server: PublishServer, order: RunOrder, video: File, platform: VideoPlatform) {
    const { postId, caption, hashtags, targets, shown, tiktok } = order
    const outcome = await uploadVideoDirect(server, {
      postId,
      platform,
      caption,
      hashtags,
      targets,
      shown,
      file: video,
      onProgress: (progress) => show(postId, { progress }),
      ...(platform === 'tiktok' && { tiktok }),
    })
    // The rule has come into force since the page was read.
    if (outcome.awaitsApproval) await storeVideo(server, order, video)
    return outcome
  }

  async function send(server: PublishServer, order: RunOrder, platform: PlatformId, runId: string) {
    const { postId, locale, video, shown } = order
    // What the owner is to approve, the server must have before they are asked.
    if (video && isVideoPlatform(platform) && !shown?.toOwner)
      return sendVideo(server, order, video, platform)
    if (video) await storeVideo(server, order, video)
    const label = platformConnectLabel(platform) ?? platform
    show(postId, { progress: TEXTS[locale].publishingTo(label) })
    return sendThroughServer(server, order, platform, runId)
  }

  /** One platform after the other. A failure stops none of those that follow. */
  async function publishToPlatforms(server: PublishServer, order: RunOrder): Promise<RunRow[]> {
    const { postId, plan, locale } = order
    const runId = crypto.randomUUID()
    const rows: RunRow[] = plan.skipped.map(({ platform, kind, message }) => ({
      platform,
      ok: kind === 'live',
      message,
      wasLive: kind === 'live',
    }))
    for (const platform of plan.runnable) {
      // What got no answer is not called failed before the post has been read again.
      const shown = rows.map((row) => (row.unanswered ? publishingRow(row.platform, locale) : row))
      show(postId, { rows: [...shown, publishingRow(platform, locale)] })
      rows.push(
        await send(server, order, platform, runId).then(
          (answer) => rowOfAnswer(platform, answer, order),
          (error: unknown) => {
            const row = rowOfFailure(platform, error, order)
            const ifLive = error instanceof LostReport ? error.ifLive : toldIfLive(platform, order)
            return { ...row, ifLive, mayHaveAsked: row.unanswered && order.approval !== 'pending' }
          },
        ),
      )
    }
    return rows
  }

  /** Corrects the rows by what the post itself says now. */
  async function checkAgainstPost(server: PublishServer, order: RunOrder, rows: RunRow[]) {
    const { postId, locale } = order
    try {
      const post = await server.readPost(postId)
      return withRefusals(correctRows(rows, post, locale), post, order, order)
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
        rows = await checkAgainstPost(server, order, await publishToPlatforms(server, { ...order }))
        return rows
      } finally {
        show(postId, { ...NO_RUN, rows: rows ?? stateOf(postId).rows.filter((row) => !row.pending) })
      }
    },
  }
}
