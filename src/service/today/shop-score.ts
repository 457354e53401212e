/*
 * Scores a shop from 0 to 100 and names what would raise the score. `partsOf` weighs five parts
 * from the posts, the plan, the inbox, the connections and the bio page; `shopScoreOf` adds them
 * up and turns each part that is not full into a task. Reading the score also stores it under the
 * current week, which is how next week's read can show the last one.
 */
import { isUsable } from '#connections/expiry.ts'
import { addDays, DAY_MS, mondayOf, turkeyDay } from '#locale/dates.ts'
import { readBioSettings } from '#service/bio/bio-settings.ts'
import { findConnection } from '#service/connections/connections.ts'
import { countUnanswered } from '#service/inbox/inbox.ts'
import { listPosts } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { may, type Person } from '#service/team/rights.ts'
import type { ScorePart, ShopScore } from '#shopdesk/score/shop-score.ts'
import { countConnections } from './progress.ts'

/** Each week's score as it was last read, under the week's Monday. */
const weeks = collection<{ score: number }>('shop-score')

/** Only the owner can earn what these lack. Somebody else is told so once, in place of the tasks. */
const OWNERS_PARTS = ['connections', 'bio']
/**
 * Both parts of the owner give this very sentence, so the set in `shopScoreOf` reduces them to
 * one.
 */
const OWNERS_TASK = 'Kalanı işletme sahibinin işi.'

/** A task is a sentence of `locale/server-messages-en.ts`, which holds its English. */
function partsOf(workspaceId: WorkspaceId, now: number): (ScorePart & { task: string })[] {
  // The seven days are counted back from `now`, not from Monday. A post without a date parses to
  // NaN, and no comparison with NaN is true, so it counts neither as shared nor as planned.
  const weekAgo = now - 7 * DAY_MS
  const shared = listPosts(workspaceId, { status: ['published', 'published_without_location'] }).filter(
    ({ publishedAt }) => Date.parse(publishedAt ?? '') > weekAgo,
  )
  const hasPlan = listPosts(workspaceId, { status: 'scheduled' }).some(
    ({ scheduledAt }) => Date.parse(scheduledAt ?? '') > now,
  )
  const accounts = countConnections(workspaceId)
  const isInboxOpen = isUsable(findConnection(workspaceId, 'instagram'))
  // The maxima add up to 100, and each `got` stays between 0 and its `max`. Five posts give
  // min(30, 50) = 30, and six people waiting give max(0, 20 - 24) = 0.
  return [
    {
      key: 'posts',
      label: 'Son 7 günün paylaşımları',
      got: Math.min(30, 10 * shared.length),
      max: 30,
      task: 'Haftada en az üç gönderi paylaş.',
    },
    {
      key: 'plan',
      label: 'İleriye planlı gönderi',
      got: hasPlan ? 20 : 0,
      max: 20,
      task: 'Önümüzdeki günlere bir gönderi planla.',
    },
    {
      key: 'messages',
      label: 'Yanıtlanan mesajlar',
      // Who waits is known from Instagram alone. Without an account that works nobody is seen, which earns nothing.
      got: isInboxOpen ? Math.max(0, 20 - 4 * countUnanswered(workspaceId)) : 0,
      max: 20,
      task: 'Gelen mesajları yanıtsız bırakma.',
    },
    {
      key: 'connections',
      label: 'Bağlı hesaplar',
      got: Math.min(20, 10 * accounts),
      max: 20,
      task: accounts > 0 ? 'Bir platform daha bağla.' : 'İlk hesabını bağla.',
    },
    {
      key: 'bio',
      label: 'Bio sayfası',
      got: readBioSettings(workspaceId).enabled ? 10 : 0,
      max: 10,
      task: 'Bio sayfanı aç; müşteriler tek linkten ulaşsın.',
    },
  ]
}

export function shopScoreOf(person: Person, now = Date.now()): ShopScore {
  const { workspaceId } = person
  const isOwner = may(person, 'manage')
  const parts = partsOf(workspaceId, now)
  const score = parts.reduce((sum, { got }) => sum + got, 0)
  const monday = mondayOf(turkeyDay(now))
  // Writes only when the score differs from the one stored for this week, so repeated reads cost
  // no write. The last score read in a week is the one that stays.
  if (weeks.get(workspaceId, monday)?.score !== score) weeks.put(workspaceId, monday, { score })
  const tasks = parts
    .filter(({ got, max }) => got < max)
    .map(({ key, task }) => (isOwner || !OWNERS_PARTS.includes(key) ? task : OWNERS_TASK))
  return {
    score,
    lastWeek: weeks.get(workspaceId, addDays(monday, -7))?.score ?? null,
    tasks: [...new Set(tasks)],
    parts: parts.map(({ task: _task, ...part }) => part),
  }
}
