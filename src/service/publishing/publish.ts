/*
 * Publishes a post to platforms at once and answers with one row for each, in the actor's
 * language. The three exported functions differ in where the platforms and the key come from, and
 * all end in `publishTo`, which hands each platform to `deliver` in turn. A refusal by one
 * platform becomes a row and the rest go on, while an unexpected error fails the whole call.
 */
import { randomUUID } from 'node:crypto'
import type { Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Shown } from '#posts/goes-out.ts'
import { targetsOf, type PublishResult } from '#posts/post.ts'
import type { DirectPublishRequest } from '#posts/publish/requests.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { NotTried, requireAsShown } from '#service/posts/change-as-seen.ts'
import { requirePhoto } from '#service/posts/drafts.ts'
import { findPost, requirePost } from '#service/posts/posts.ts'
import { copyUrl } from '#service/sandbox/copies.ts'
import { needsApproval } from '#service/team/rights.ts'
import { deliver } from './deliver.ts'
import type { DeliveryOutcome } from './delivery.ts'
import type { ShareRequest } from './submission.ts'
import { AwaitsApproval, prepareShare } from './submit-share.ts'

interface Results {
  results: PublishResult[]
}

function resultOf(platform: PlatformId, outcome: DeliveryOutcome, locale: Locale): PublishResult {
  const row = { platform, ok: outcome.ok, message: outcome.message[locale] }
  return outcome.ok ? { ...row, url: copyUrl(outcome.copyId), commentsClosed: outcome.commentsClosed } : row
}

async function publishTo(
  actor: Actor,
  postId: string,
  platforms: PlatformId[],
  { key = randomUUID(), ...share }: ShareRequest & { key?: string } = {},
): Promise<Results> {
  const { workspaceId, locale } = actor
  // Uses `findPost`, as an unknown post is not refused here: it comes back as a failed row for
  // each platform.
  requirePhoto(findPost(workspaceId, postId))
  // Whoever has left the team is refused here, and not by a platform.
  needsApproval(actor)
  async function shareOn(platform: PlatformId): Promise<PublishResult> {
    const slot = { workspaceId, postId, platform }
    const outcome = await deliver(slot, key, () => prepareShare(actor, slot, share), actor.userId)
    return resultOf(platform, outcome, locale)
  }

  const results: PublishResult[] = []
  // The set drops repeated platforms and keeps their order. Each one is awaited before the next
  // begins.
  for (const platform of new Set(platforms)) {
    const result = shareOn(platform).catch((error: unknown) => {
      // Of a call that fails, the page tells nobody why.
      if (!(error instanceof NotTried)) throw error
      // A share that was never tried still gets its row, marked where it waits for approval.
      const submitted: Submitted = error instanceof AwaitsApproval ? { awaitsApproval: true } : {}
      return { platform, ok: false, message: error.sentence[locale], ...submitted }
    })
    results.push(await result)
  }
  return { results }
}

/**
 * The caller's key goes along, so a request sent twice carries the same one. The other functions
 * get a random key for each call.
 */
export function publishPostDirect(actor: Actor, request: DirectPublishRequest): Promise<Results> {
  const { postId, platforms, idempotencyKey, ...share } = request
  return publishTo(actor, postId, platforms, { ...share, key: idempotencyKey })
}

/** `ok` only when every platform has the post. What was refused of a planned post stays with its plan. */
export async function publishPostNow(
  actor: Actor,
  { id, platforms, shown }: { id: string; platforms?: PlatformId[]; shown?: Shown },
): Promise<Results & Submitted & { ok: boolean }> {
  const post = requirePost(actor.workspaceId, id)
  const wanted = platforms?.length ? platforms : targetsOf(post)
  // Without chosen platforms the whole post is compared with what the actor saw, and a difference
  // stops the call before anything is sent. In both cases `shown` also goes along with each share.
  if (!platforms?.length) requireAsShown(actor.workspaceId, id, shown)
  const { results } = await publishTo(actor, id, wanted, { shown, ticked: wanted })
  const awaitsApproval = results.some((result) => result.awaitsApproval)
  return { ok: results.every((result) => result.ok), results, ...(awaitsApproval && { awaitsApproval }) }
}

/**
 * Has no fallback to the post's targets: an empty list publishes nothing.
 */
export async function repostToPlatforms(
  actor: Actor,
  { postId, platforms, shown }: { postId: string; platforms: PlatformId[]; shown?: Shown },
): Promise<Results> {
  return publishTo(actor, postId, platforms, { shown, ticked: platforms })
}
