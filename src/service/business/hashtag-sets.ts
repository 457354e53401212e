/*
 * Keeps a shop's named hashtag sets and works out how the posts that used them did. A set stores
 * the ids of its posts and no figures, so the statistics look up posts and their copies afresh on
 * each call. A post deleted since then drops out by itself.
 */
import { randomUUID } from 'node:crypto'
import type { HashtagSet, HashtagSetStat } from '#business/hashtag-sets/hashtag-set.ts'
import { defineTexts } from '#core/config/locale.ts'
import { listHashtags } from '#platforms/caption/hashtags.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findPost, requirePost } from '#service/posts/posts.ts'
import { copies } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const MOST_SETS = 20

const TEXTS = defineTexts({
  tr: {
    noTag: 'Etiketleri # ile başlatarak yaz, örn. #kahve #sabah.',
    taken: 'Bu adla bir set zaten var.',
    full: `En fazla ${MOST_SETS} set kaydedebilirsin. Önce birini sil.`,
  },
  en: {
    noTag: 'Begin each hashtag with #, e.g. #coffee #morning.',
    taken: 'A set of that name exists already.',
    full: `You can keep up to ${MOST_SETS} sets. Delete one first.`,
  },
})

/**
 * What is stored beyond the public set. listHashtagSets picks its fields by name, so these two do
 * not leave with it.
 */
interface StoredSet extends HashtagSet {
  createdAt: string
  postIds: string[]
}

const sets = collection<StoredSet>('hashtag-set', { sortBy: (set) => set.createdAt })

export function listHashtagSets(workspaceId: WorkspaceId): { sets: HashtagSet[] } {
  return { sets: sets.list(workspaceId, { order: 'asc' }).map(({ id, name, tags }) => ({ id, name, tags })) }
}

export function saveHashtagSet(
  { workspaceId, locale }: Actor,
  { name, tags }: Omit<HashtagSet, 'id'>,
): { ok: boolean; message?: string } {
  const texts = TEXTS[locale]
  const stored = sets.list(workspaceId)
  if (listHashtags(tags).length === 0) return { ok: false, message: texts.noTag }
  const known = stored.find((set) => set.name === name)
  // Saving the same set twice succeeds without a second entry. This stands before the limit check,
  // so it also works when the shop is full.
  if (known) return known.tags === tags ? { ok: true } : { ok: false, message: texts.taken }
  if (stored.length >= MOST_SETS) return { ok: false, message: texts.full }

  const id = randomUUID()
  sets.put(workspaceId, id, { id, name, tags, createdAt: new Date().toISOString(), postIds: [] })
  return { ok: true }
}

export function deleteHashtagSet(workspaceId: WorkspaceId, id: string): { ok: true } {
  sets.remove(workspaceId, id)
  return { ok: true }
}

export function recordHashtagSetUse(
  workspaceId: WorkspaceId,
  { postId, setId }: { postId: string; setId: string },
): { ok: true } {
  requirePost(workspaceId, postId)
  // The Set drops a repeated id, so a post counts once however often its use is recorded.
  sets.update(workspaceId, setId, (set) => ({ ...set, postIds: [...new Set([...set.postIds, postId])] }))
  return { ok: true }
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/** Of all its copies together; nothing while none of them has figures. */
function reachOf(workspaceId: WorkspaceId, { publishRefs }: Post): number | undefined {
  // A missing copy or missing figures add nothing, while a measured reach of 0 is kept.
  const reaches = publishRefs.flatMap(
    ({ remoteId }) => copies.get(workspaceId, remoteId)?.figures?.reach ?? [],
  )
  return reaches.length > 0 ? sum(reaches) : undefined
}

export function hashtagSetStats(workspaceId: WorkspaceId): { rows: HashtagSetStat[] } {
  const rows = sets.list(workspaceId).map(({ id, postIds }) => {
    const posts = postIds.flatMap((postId) => findPost(workspaceId, postId) ?? [])
    const reaches = posts.flatMap((post) => reachOf(workspaceId, post) ?? [])
    // Divides by the measured posts, not by all of them: three posts, two with reaches of 420 and
    // 211, give 631 / 2 = 315.5, rounded to 316.
    const avgReach = reaches.length > 0 ? Math.round(sum(reaches) / reaches.length) : null
    return { setId: id, posts: posts.length, avgReach }
  })
  return { rows: rows.filter(({ posts }) => posts > 0) }
}
