import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { shouldShowAds } from '#ads/ad-rule.ts'
import { offerShareInterstitial } from '#ads/interstitial.ts'
import { trackEvent } from '#analytics/track-event.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { useAdGraceMs } from '#core/settings/app-settings-store.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useLocale } from '#locale/use-locale.ts'
import { describeError } from '#posts/describe-error.ts'
import { isFailedResult, isLiveOn, livePlatforms, type Post } from '#posts/post.ts'
import { postQuery, readPostAnew, saysGone } from '#posts/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { MAYBE_PUBLISHED, stopWatching, watchPost } from '#posts/watch-post.ts'
import { INSTAGRAM_SUCCESS } from './instagram-outcome.ts'
import { publishPostDirect, reportVideoUpload, startVideoUpload } from './operations.ts'
import { buildPublishPlan, canRun, type PublishPlan, type PublishPlanInput } from './publish-plan.ts'
import { createPublisher, NO_RUN, type RunOrder } from './publish-run.ts'
import { PUBLISHING_CHANGES, storeVideoIfPossible } from './queries.ts'
import type { PublishServer } from './requests.ts'
import { type RunRow, withLiveCopies } from './run-rows.ts'
import type { TikTokPostOptions } from './tiktok-options.ts'
import { canUploadNatively, transferVideo } from './video-transfer.ts'

const TEXTS = defineTexts({
  tr: {
    someFailed: 'Bazı hesaplar yayınlanamadı. Başarısızlar yeniden denenebilir.',
    done: 'Yayın tamamlandı',
    brokenOff: 'Yayınlanamadı. Yeniden dene.',
  },
  en: {
    someFailed: 'Some accounts failed. You can retry them.',
    done: 'Publishing done',
    brokenOff: 'Could not publish. Try again.',
  },
})

/** What the post's screen holds at the moment. */
interface PublishRunInput {
  post: Post
  platforms: PlatformId[]
  caption: string
  hashtags: string
  noLocation: boolean
  video?: File
  videoDurationSec?: number | null
  /** A post action or a rewrite is in flight. */
  busy: boolean
  /** The server reads the title from the stored post. Answers whether the run may start. */
  saveTitle: () => Promise<boolean>
}

const publisher = createPublisher()

function serverOf(client: QueryClient): PublishServer {
  return {
    publishPostDirect: (data) => publishPostDirect({ data }),
    startVideoUpload: (data) => startVideoUpload({ data }),
    reportVideoUpload: (data) => reportVideoUpload({ data }),
    videoTransport: () => (canUploadNatively() ? 'native' : 'browser'),
    transferVideo,
    storeVideo: (...video) => storeVideoIfPossible(client, ...video),
    readPost: (id) => readPostAnew(client, id),
  }
}

function countShare(platforms: number): void {
  if (platforms > 0) trackEvent('share_success', { source: 'direct', platforms })
}

async function runAndTell(client: QueryClient, order: RunOrder, onSuccess: () => void): Promise<void> {
  const { postId, locale } = order
  const texts = TEXTS[locale]

  function tell(rows: RunRow[]) {
    if (rows.some(isFailedResult)) return void toast(texts.someFailed)
    if (rows.some((row) => row.awaitsApproval)) return void toast.success(SENT_FOR_APPROVAL[order.locale])
    toast.success(rows.some((row) => row.platform === 'instagram') ? INSTAGRAM_SUCCESS : texts.done)
    onSuccess()
  }

  try {
    stopWatching(postId)
    const rows = await publisher.run(serverOf(client), order)
    if (!rows) return
    countShare(rows.filter((row) => row.ok).length)
    await refreshTopics(client, PUBLISHING_CHANGES)
    // The page says that the post is gone, and there is nothing to try again.
    if (saysGone(client.getQueryState(postQuery(postId).queryKey)?.error)) return

    const open = rows.filter((row) => row.unanswered).map((row) => row.platform)
    if (open.length === 0) return tell(rows)
    toast(MAYBE_PUBLISHED[locale])
    const late = await watchPost(client, postId, (post) => post && isLiveOn(post, open) && post)
    if (!late) return
    countShare(open.length)
    tell(withLiveCopies(rows, late, locale))
  } catch (error) {
    toast.error(describeError(error, order.detailed, texts.brokenOff))
  }
}

function usePlanInput({ post, platforms, video }: PublishRunInput, busy: boolean): PublishPlanInput {
  const connections = useQuery(connectionsQuery())
  const linked = connections.data?.filter((connection) => connection.oauth) ?? []
  return {
    connectionsReady: !connections.isPending,
    connected: linked.map((connection) => connection.platform),
    alreadyLive: livePlatforms(post),
    platforms,
    fallbackPlatform: post.platform,
    imageDataUrl: post.processedImage,
    mediaKind: post.mediaKind,
    videoReady: video !== undefined,
    professionalId: linked.some(({ platform, professional }) => platform === 'instagram' && professional),
    busy,
  }
}

/** The plans, the run and its rows for the screen of one post. */
export function usePublishRun(input: PublishRunInput) {
  const { post, caption, hashtags, noLocation } = input
  const client = useQueryClient()
  const { locale } = useLocale()
  const roles = useQuery(entitlementQuery()).data
  const adGraceMs = useAdGraceMs()
  const state = usePageStore(publisher.runs)[post.id] ?? NO_RUN
  const [planAwaitingOptions, awaitOptions] = useState<PublishPlan>()
  useEffect(() => () => publisher.forget(post.id), [post.id])

  const rows = withLiveCopies(state.rows, post, locale)
  const retryOnly = rows.filter(isFailedResult).map((row) => row.platform)
  const planInput = usePlanInput(input, input.busy || state.busy)
  const plan = buildPublishPlan(planInput)
  const retryPlan = retryOnly.length > 0 ? buildPublishPlan({ ...planInput, retryOnly }) : undefined

  function startPublishRun(chosen: PublishPlan | undefined, tiktok?: TikTokPostOptions): void {
    if (!chosen || !canRun(chosen)) return
    if (chosen.runnable.includes('tiktok') && !tiktok) return awaitOptions(chosen)
    awaitOptions(undefined)
    const video = post.mediaKind === 'video' ? input.video : undefined
    const detailed = hasStaffRole(roles)
    const wishes = { caption, hashtags, noLocation, targets: input.platforms }
    const order = {
      postId: post.id,
      approval: post.approval,
      plan: chosen,
      ...wishes,
      video,
      tiktok,
      locale,
      detailed,
    }
    void runAndTell(client, order, () => offerShareInterstitial(shouldShowAds(roles, Date.now(), adGraceMs)))
  }

  async function saveAndStart(chosen: PublishPlan | undefined): Promise<void> {
    if (await input.saveTitle()) startPublishRun(chosen)
  }

  return {
    plan,
    retryPlan,
    rows,
    progress: state.progress,
    busy: state.busy,
    start: () => saveAndStart(plan),
    retry: () => saveAndStart(retryPlan),
    tiktokDialog: {
      open: planAwaitingOptions !== undefined,
      busy: state.busy,
      videoDurationSec: input.videoDurationSec,
      onClose: () => awaitOptions(undefined),
      onPost: (options: TikTokPostOptions) => startPublishRun(planAwaitingOptions, options),
    },
  }
}
