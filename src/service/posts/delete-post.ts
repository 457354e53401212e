/*
 * Deletes a post, the copies of it that can be taken down and the files that no other post uses.
 * `removeRecords` drops the records and starts `deletionJob` in one transaction; `removeRemains`
 * then clears platforms and files outside it. If that succeeds, the job is cancelled and the
 * caller hears which copies stay. If the process stops before, the job does the work again and
 * notifies the owner instead. `underWay` links the two ways: while a caller is waiting, the job
 * waits too, and it does nothing once the caller's deletion has succeeded.
 */
import { type Bilingual, defineTexts, type Locale } from '#core/config/locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import {
  canDeleteCopy,
  copiesInDoubt,
  copiesThatStay,
  type DeletePostResult,
  type LeftCopy,
} from '#posts/list/delete/deletion.ts'
import { hasGoneOut, isLive, isShared, type Post, type PublishRef } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { removeItems } from '#service/collections/items.ts'
import { removeFromDiscover } from '#service/discover/discover.ts'
import { asRefusal } from '#service/failure.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { removeAsset } from '#service/media/assets.ts'
import { notify } from '#service/notifications/notify.ts'
import { othersWaitingFor } from '#service/publishing/planned.ts'
import { releasePost } from '#service/publishing/release-post.ts'
import { removeCopy } from '#service/sandbox/copies.ts'
import { requireAccess } from '#service/sandbox/platform.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { tellOfApproval } from '#service/team/approval-notices.ts'
import { removeNotes } from '#service/team/notes.ts'
import { requireRight } from '#service/team/rights.ts'
import { filesOf, unusedOf } from './post-files.ts'
import { removePost, requireDetails, requirePost, type PostDetails } from './posts.ts'
import { withLinks } from './read-post.ts'

/** What is left of a post once its records are gone. */
interface Remains {
  /**
   * As it stood after `releasePost`, so it includes a copy that was added at the last moment.
   */
  post: Post
  /**
   * Kept for the notice to the owner, since the details are gone by then.
   */
  product: PostDetails['shareDesk']
  /** Those that no other post uses. */
  files: string[]
}

/**
 * The reason is held in both languages, because the owner's notice is written in both.
 */
interface Refused {
  ref: PublishRef
  reason: Bilingual
}

const NOT_DELETED = defineTexts({
  tr: (name: string) => `${name} gönderisi silinemedi; yayında kalıyor.`,
  en: (name) => `The ${name} post could not be deleted; it stays up.`,
})
const LOOK_AT_COPIES = {
  tr: 'Silinen bir gönderinin kopyalarına bak',
  en: 'Check the copies of a deleted post',
}

/** The deletions whose outcome somebody is waiting for. */
const underWay = new Map<string, Promise<unknown>>()

/**
 * One id serves the job, the entry in `underWay` and the key of the notice, so all three mean the
 * same deletion.
 */
const deletionId = ({ id }: Post) => `deletion/${id}`

/** In one step with the job that sees to the rest, or a stop in between would leave copies of which nobody knows. */
function removeRecords(actor: Actor, id: string): Remains {
  const { workspaceId } = actor
  return transaction(() => {
    // Read ahead of `releasePost`, which may change the post; those who wait for an approval are
    // looked up from this state.
    const before = requirePost(workspaceId, id)
    const waiting = othersWaitingFor(actor, before)
    // This may still add a copy to the post: that of an upload which has just arrived.
    releasePost(workspaceId, id)
    const post = requirePost(workspaceId, id)
    // Either state is enough to require the right. A draft whose upload has just arrived is not
    // shared in `before`, but is in `post`.
    if (isShared(before) || isShared(post)) requireRight(actor, 'deleteShared')
    const details = requireDetails(workspaceId, id)
    if (!hasGoneOut(post)) tellOfApproval('dropped', workspaceId, post, waiting)
    removeFromDiscover(workspaceId, id)
    removeNotes(workspaceId, id)
    removeItems(workspaceId, { kind: 'post', ref: id })
    // The list has to be read while the post exists, and `unusedOf` has to run after `removePost`,
    // or the post itself would still count as a user of its files.
    const files = filesOf(workspaceId, id)
    removePost(workspaceId, id, actor.userId)
    const remains = { post, product: details.shareDesk, files: unusedOf(workspaceId, files) }
    deletionJob.start(workspaceId, remains, { id: deletionId(post) })
    return remains
  })
}

const liveCopies = (post: Post) => withLinks(post).publishRefs.filter(isLive)

/** Answers why the copy stays up, when it does. */
async function deleteCopy(workspaceId: WorkspaceId, ref: PublishRef): Promise<Refused | undefined> {
  // A failure becomes a result, so one copy that cannot be removed neither holds up the others nor
  // hides what happened to them.
  try {
    requireAccess(workspaceId, ref.platform)
    await removeCopy(workspaceId, ref.remoteId)
    return undefined
  } catch (error) {
    return { ref, reason: asRefusal(error).sentence }
  }
}

/** Safe to repeat: what is gone already counts as deleted. */
async function removeRemains(workspaceId: WorkspaceId, { post, files }: Remains): Promise<Refused[]> {
  // Copies that cannot be deleted from here are not tried. Errors of `removeAsset` are not caught:
  // they reject the whole, `deletePost` throws before it cancels the job, and the job is left to
  // try again.
  const [refused] = await Promise.all([
    Promise.all(
      liveCopies(post)
        .filter(canDeleteCopy)
        .map((ref) => deleteCopy(workspaceId, ref)),
    ),
    ...files.map((assetId) => removeAsset(workspaceId, assetId)),
  ])
  return refused.filter((copy) => copy !== undefined)
}

const asLeft =
  (locale: Locale) =>
  ({ ref: { platform, url }, reason }: Refused): LeftCopy => ({
    platform,
    url,
    detail: `${NOT_DELETED[locale](platformDisplayName(platform))} ${reason[locale]}`,
  })

/** For a deletion whose answer a stop has cut off. */
function tellOfCopies(
  workspaceId: WorkspaceId,
  { post, product }: Remains,
  others: (locale: Locale) => LeftCopy[],
): void {
  // Copies that can never be deleted from here come first, then those that the caller passes in.
  const left = (locale: Locale) => [...copiesThatStay(post.publishRefs, locale), ...others(locale)]
  if (left('tr').length === 0) return
  // A post without a name gets just the sentences, with no empty quotes in front.
  const body = (locale: Locale) =>
    [post.productName && `“${post.productName}”`, ...left(locale).map(({ detail }) => detail)]
      .filter(Boolean)
      .join(' ')
  notify(ownerOf(workspaceId), {
    product,
    title: LOOK_AT_COPIES,
    body: { tr: body('tr'), en: body('en') },
    path: '/posts',
    isOpen: false,
    key: deletionId(post),
  })
}

/** Finishes after a restart what `deletePost` has begun. */
export const deletionJob = defineJob<Remains>(
  'finish-deletion',
  async ({ owner, id, input }) => {
    // After a restart there is no entry, and undefined lets the job go on. True means that the
    // caller's deletion succeeded, false that it failed and has to be done again.
    const isAnswered = await underWay.get(id)?.then(
      () => true,
      () => false,
    )
    if (isAnswered) return
    const refused = await removeRemains(owner, input)
    tellOfCopies(owner, input, (locale) => refused.map(asLeft(locale)))
  },
  {
    // No list of refusals exists at this point, so the copies in doubt are worked out from the
    // post's refs.
    onGivenUp: ({ owner, input }) =>
      tellOfCopies(owner, input, (locale) => copiesInDoubt(input.post.publishRefs, locale)),
  },
)

export async function deletePost(actor: Actor, postId: string): Promise<DeletePostResult> {
  const { workspaceId, locale } = actor
  const remains = removeRecords(actor, postId)
  const { post } = remains
  const id = deletionId(post)
  // Nothing awaits between `removeRecords` and the entry below. The callback of `finally` runs
  // later even if the work is already done, so the entry is set before it is deleted.
  const removing = removeRemains(workspaceId, remains).finally(() => underWay.delete(id))
  underWay.set(id, removing)
  const refused = await removing
  // Reached only when the removal succeeded, refused copies included, as the caller is told of
  // those in the answer.
  deletionJob.cancel(workspaceId, id)
  return {
    published: hasGoneOut(post),
    manual: copiesThatStay(liveCopies(post), locale),
    failed: refused.map(asLeft(locale)),
  }
}
