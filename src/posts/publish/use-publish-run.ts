import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { shouldShowAds } from '#ads/ad-rule.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { useAdGraceMs } from '#core/settings/app-settings-store.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useLocale } from '#locale/use-locale.ts'
import type { Shown } from '#posts/goes-out.ts'
import { initialTargets, isApproved, isFailedResult, livePlatforms, type Post } from '#posts/post.ts'
import { buildPublishPlan, canRun, type PublishPlan, type PublishPlanInput } from './publish-plan.ts'
import { correctRows } from './run-rows.ts'
import { forgetRun, NO_RUN, runs } from './run-state.ts'
import type { TikTokPostOptions } from './tiktok-options.ts'

/** Asked for with the page, and there when the button is pressed. */
const loadRun = () => import('./run-and-tell.ts')

/** A post that is ready to be sent. */
interface Share {
  post: Post
  shown: Shown
  /** The chosen accounts, where they are not those that the post has stored. */
  targets?: PlatformId[]
}

/** What the post's screen holds at the moment. */
interface PublishRunInput {
  post: Post
  platforms: PlatformId[]
  noLocation?: boolean
  video?: File
  videoDurationSec?: number | null
  /** A post action or a rewrite is in flight. */
  busy: boolean
  /** Stores what was changed on the screen, and reads the post anew. Without an answer, the run must not start. */
  prepare: () => Promise<Share | undefined>
}

/** The file that this device brings to YouTube and TikTok itself. What was approved is the one that the server has. */
const ownVideoFor = ({ mediaKind, videoUrl, ...post }: Post, video?: File) =>
  mediaKind === 'video' && !(videoUrl && isApproved(post)) ? video : undefined

const planInputOf = ({ post, targets = initialTargets(post) }: Omit<Share, 'shown'>) => ({
  alreadyLive: livePlatforms(post),
  platforms: targets,
  fallbackPlatform: post.platform,
  imageDataUrl: post.processedImage,
  mediaKind: post.mediaKind,
})

function usePlanInput({ post, platforms, video }: PublishRunInput, busy: boolean): PublishPlanInput {
  const { locale } = useLocale()
  const connections = useQuery(connectionsQuery())
  const linked = connections.data?.filter((connection) => connection.oauth) ?? []
  return {
    ...planInputOf({ post, targets: platforms }),
    locale,
    connectionsReady: !connections.isPending,
    connected: linked.map((connection) => connection.platform),
    videoReady: video !== undefined || post.videoUrl !== undefined,
    professionalId: linked.some(({ platform, professional }) => platform === 'instagram' && professional),
    busy,
  }
}

/** The plans, the run and its rows for the screen of one post. */
export function usePublishRun(input: PublishRunInput) {
  const { post, noLocation } = input
  const client = useQueryClient()
  const { locale } = useLocale()
  const roles = useQuery(entitlementQuery()).data
  const adGraceMs = useAdGraceMs()
  const state = usePageStore(runs)[post.id] ?? NO_RUN
  const [shareAwaitingOptions, awaitOptions] = useState<Share & { plan: PublishPlan }>()
  const [isPreparing, setPreparing] = useState(false)
  useEffect(() => {
    loadRun().catch(() => undefined)
    return () => forgetRun(post.id)
  }, [post.id])

  const rows = correctRows(state.rows, post, locale)
  const retryOnly = rows.filter(isFailedResult).map((row) => row.platform)
  const planInput = usePlanInput(input, input.busy || state.busy)
  const plan = buildPublishPlan(planInput)
  const retryPlan = retryOnly.length > 0 ? buildPublishPlan({ ...planInput, retryOnly }) : undefined

  function startPublishRun(share: Share & { plan: PublishPlan }, tiktok?: TikTokPostOptions): void {
    const { plan: chosen, targets, shown } = share
    // Another device may have shared it meanwhile.
    if (!canRun(chosen)) return void toast(chosen.reason)
    // Whoever asks the owner is asked once the post may go.
    if (chosen.runnable.includes('tiktok') && !tiktok && !shown.toOwner) return awaitOptions(share)
    awaitOptions(undefined)
    const { id, approval, refusals, caption, hashtags } = share.post
    const order = {
      postId: id,
      approval,
      refusals,
      plan: chosen,
      caption,
      hashtags,
      shown,
      targets,
      noLocation,
      video: ownVideoFor(share.post, input.video),
      tiktok,
      locale,
      detailed: hasStaffRole(roles),
    }
    const seesAds = () => shouldShowAds(roles, Date.now(), adGraceMs)
    loadRun().then(({ runAndTell }) => runAndTell(client, order, seesAds), tellFailure)
  }

  /** The post may have changed since the button was drawn, so the plan is made anew. */
  async function prepareAndStart(retried: PlatformId[] = []): Promise<void> {
    setPreparing(true)
    const share = await input.prepare()
    setPreparing(false)
    if (!share) return
    const newest = { ...planInput, ...planInputOf(share), busy: false, retryOnly: retried }
    startPublishRun({ ...share, plan: buildPublishPlan(newest) })
  }

  return {
    plan,
    retryPlan,
    rows,
    progress: state.progress,
    busy: state.busy || isPreparing,
    bringsVideo: ownVideoFor(post, input.video) !== undefined,
    start: () => prepareAndStart(),
    retry: () => prepareAndStart(retryOnly),
    tiktokDialog: {
      open: shareAwaitingOptions !== undefined,
      busy: state.busy,
      videoDurationSec: input.videoDurationSec,
      onClose: () => awaitOptions(undefined),
      onPost: (options: TikTokPostOptions) =>
        shareAwaitingOptions && startPublishRun(shareAwaitingOptions, options),
    },
  }
}
