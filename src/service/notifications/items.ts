import {
  NOTIFICATION_PARAM,
  type NotificationItem,
  type NotificationProduct,
} from '#connections/notify/notification.ts'
import type { MessageKind } from '#connections/notify/preferences.ts'
import { type FamilySite, originOf } from '#core/config/hosts.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { isPublished, type Post, targetsLeft } from '#posts/post.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { roleOf } from '#service/team/rights.ts'

/** Some account lacks it, and it is neither planned anew nor given up. */
const isUnsent = (post: Post) =>
  post.status !== 'scheduled' && post.status !== 'rejected' && targetsLeft(post).length > 0

/** How a post stands while a notice about it holds. Once it stands otherwise, the notice goes. */
const STANDS = {
  waiting: ({ approval }) => approval === 'pending',
  lapsed: ({ approval, status }) => approval === 'pending' && status !== 'scheduled',
  sentBack: ({ approval }) => approval === 'changes',
  approved: ({ approval }) => approval === 'approved',
  toBeShared: (post) => post.approval === 'approved' && isUnsent(post),
  inWork: ({ status }) => status !== 'rejected' && !isPublished(status),
  unsent: isUnsent,
} satisfies Record<string, (post: Post) => boolean>

export type Stand = keyof typeof STANDS

/** Kept in both languages: the reader's is known only when the bell is opened. */
export interface Message {
  product: NotificationProduct
  title: Bilingual
  body?: Bilingual
  /** Where the thing itself is, on that product's site. */
  path: string
  /**
   * Whether its matter can still be settled. It goes with that: by its `matter`, its `until`, or a `withdraw` of its
   * `tag`. What only tells stays.
   */
  isOpen: boolean
  /** It tells how something has ended, and stays for others when somebody deletes that. */
  isEnd?: true
  /** For the people who work in this shop, while they do. Whoever leaves its team is rid of it. */
  shop?: WorkspaceId
  /** It holds while one of these posts stands so, and goes with the last. */
  matter?: { posts: string[]; stand: Stand }
  /** An instant from which on it no longer holds. */
  until?: string
  /** What it asks for is of use until then, so it does not wait for a later morning. */
  dueAt?: string | null
  /** Only what is critical rings at night, and what is due before the morning. */
  severity?: 'critical' | 'info'
  /** More of it may follow at once, so it rings only when `ring` says so. */
  isSilent?: true
  /** Interrupts them once, wherever they are, since what stands on their screen is no longer so. */
  isUrgent?: true
  /** Names the switch that decides about its push. Without one, the device's switch alone does. */
  kind?: MessageKind
  /** Makes it unique: a person is not told the same key again. The staff see it, so it holds no address. */
  key?: string
  /** It takes the place of an earlier message with this tag, in the bell and on the device. */
  tag?: string
}

export type Told = Message & Pick<NotificationItem, 'id' | 'createdAt' | 'readAt'>

const KEPT_ITEMS = 100

const SITES: Record<NotificationProduct, FamilySite> = {
  pelora: 'pelora',
  tarvik: 'tarvik',
  ads: 'ads',
  studio: 'maker',
}

export const bell = collection<Told, UserId>('notification', {
  sortBy: (told) => told.createdAt,
  defaults: { isOpen: false },
})

/** Whether it says something true to them, and leads somewhere: a person works in one shop at a time. */
export const holdsFor = (userId: UserId, { until, shop }: Message) =>
  (until === undefined || until > new Date().toISOString()) &&
  (shop === undefined || roleOf({ userId, workspaceId: shop }) !== undefined)

/** A hundred orders push out no question that still waits for its answer. */
export function dropOldest(userId: UserId): void {
  for (const items of Map.groupBy(bell.list(userId), ({ isOpen }) => isOpen).values())
    for (const { id } of items.slice(KEPT_ITEMS)) bell.remove(userId, id)
}

/** Takes a post out of what a notice is about. With the last one it goes, unless it `stays`. */
function takeOut(userId: UserId, told: Told, postId: string, stays = false): void {
  const { matter, path } = told
  const posts = matter?.posts.filter((id) => id !== postId) ?? []
  const [next] = posts
  if (!next && !stays) bell.remove(userId, told.id)
  else
    bell.put(userId, told.id, {
      ...told,
      path: path === `/posts/${postId}` ? (next ? `/posts/${next}` : '/posts') : path,
      isOpen: next !== undefined,
      matter: matter && { ...matter, posts },
    })
}

/** Takes back what no longer holds, now that the post stands so. */
export function settlePost(userId: UserId, post: Post): void {
  for (const told of bell.list(userId)) {
    const { matter } = told
    if (matter?.posts.includes(post.id) && !STANDS[matter.stand](post)) takeOut(userId, told, post.id)
  }
}

/** Forgets what was about a post that is gone. */
export function closePost(userId: UserId, postId: string, isOwnDoing: boolean): void {
  for (const told of bell.list(userId)) {
    const isAbout = told.path === `/posts/${postId}` || told.matter?.posts.includes(postId)
    if (isAbout) takeOut(userId, told, postId, told.isEnd && !isOwnDoing)
  }
}

export function addressOf({ id, product, path, readAt }: Told): string {
  const url = new URL(path, originOf(SITES[product]))
  if (!readAt) url.searchParams.set(NOTIFICATION_PARAM, id)
  return url.href
}
