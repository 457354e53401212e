import type { Bilingual, Locale } from '#core/config/locale.ts'
import { formatDayTime } from '#locale/dates.ts'
import { shortened } from '#locale/letters.ts'
import { isPublished, type Post } from '#posts/post.ts'
import { personName } from '#service/accounts/account.ts'
import type { Stand } from '#service/notifications/items.ts'
import {
  isTold,
  type Message,
  notify,
  notifyOnce,
  unreadUnder,
  withdraw,
} from '#service/notifications/notify.ts'
import { aboutPosts } from '#service/posts/about-posts.ts'
import { sendersOf } from '#service/posts/posts.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import type { Person } from './rights.ts'

const LONGEST_NOTE = 200
/** Of several that nobody has read. */
const LONGEST_NOTES = 600

interface Event extends Pick<Message, 'title' | 'severity' | 'isEnd'> {
  stand?: Stand
  asks?: true
  path?: string
}

/** Each with how the post stands while it holds. What `asks` for something does so before the post's planned time. */
const EVENTS = {
  asked: {
    title: { tr: 'Bir gönderi onayını bekliyor', en: 'A post is waiting for your approval' },
    stand: 'waiting',
    asks: true,
  },
  approved: { title: { tr: 'Gönderin onaylandı', en: 'Your post was approved' }, stand: 'approved' },
  // Nothing sends an approved post that has no time.
  mayBeShared: {
    title: { tr: 'Gönderin onaylandı. Şimdi paylaş', en: 'Your post was approved. Share it now' },
    stand: 'toBeShared',
  },
  sentBack: {
    title: { tr: 'Gönderin düzeltme için geri gönderildi', en: 'Your post was sent back for changes' },
    stand: 'sentBack',
    asks: true,
  },
  lapsed: {
    title: {
      tr: 'Planlı gönderi onay beklerken saati geçti; paylaşılmadı',
      en: 'A scheduled post was still waiting for approval at its time; it was not shared',
    },
    stand: 'lapsed',
    severity: 'critical',
    isEnd: true,
  },
  cancelled: {
    title: { tr: 'Gönderinin planı iptal edildi', en: 'The schedule of your post was cancelled' },
    stand: 'unsent',
    isEnd: true,
  },
  // It is in no list any more.
  dropped: {
    title: { tr: 'Gönderin paylaşılmayacak', en: 'Your post will not be shared' },
    path: '/posts',
  },
} satisfies Record<string, Event>

/** Of a post, the bell holds the last that was said about its approval. */
export const approvalTag = (postId: string) => `approval/${postId}`

const nameOf = ({ productName }: Post): Bilingual | undefined =>
  productName ? { tr: `“${productName}”`, en: `“${productName}”` } : undefined

/** The owner is asked. Everything else is told to whoever counts on the post: see `othersWaitingFor`. */
export function tellOfApproval(
  event: keyof typeof EVENTS,
  workspaceId: WorkspaceId,
  post: Post,
  people: UserId[],
): void {
  const { stand, asks, ...said }: Event = EVENTS[event]
  const message = {
    ...aboutPosts(workspaceId, [post], stand),
    ...said,
    body: nameOf(post),
    dueAt: asks && post.status === 'scheduled' ? post.scheduledAt : undefined,
    tag: approvalTag(post.id),
  }
  for (const userId of new Set(people))
    if (event === 'asked') notifyOnce(userId, message, !isTold(userId, message.tag))
    else notify(userId, message)
}

/**
 * The owner hears of a note, whoever sent the post, and the writers of earlier notes, who may be waiting for an answer.
 * Its own writer has read those before it.
 */
export function tellOfNote(
  { userId: writer, workspaceId }: Person,
  post: Post,
  note: string,
  earlier: UserId[],
): void {
  const owner = ownerOf(workspaceId)
  const tag = `note/${post.id}`
  const name = nameOf(post)
  const text = (somebody: string, unread = '') =>
    shortened(
      [`${personName(writer) || somebody}: ${shortened(note, LONGEST_NOTE)}`, unread]
        .filter(Boolean)
        .join(' · '),
      LONGEST_NOTES,
    )
  withdraw(writer, tag)
  for (const userId of new Set([owner, ...sendersOf(workspaceId, post.id), ...earlier])) {
    if (userId === writer) continue
    // The owner's decision answers whatever was asked about a waiting post. What is out is no longer talked over.
    const isAsked = userId === owner && post.approval === 'pending'
    const stand = isAsked ? 'waiting' : isPublished(post.status) ? undefined : 'inWork'
    // A second note must not hide the first one.
    const { body: unread } = unreadUnder(userId, tag) ?? {}
    notify(userId, {
      ...aboutPosts(workspaceId, [post], stand),
      title: {
        tr: name ? `${name.tr} gönderisine not yazıldı` : 'Gönderiye not yazıldı',
        en: name ? `A note was written on ${name.en}` : 'A note was written on a post',
      },
      body: { tr: text('Ekip üyesi', unread?.tr), en: text('Team member', unread?.en) },
      dueAt: post.status === 'scheduled' ? post.scheduledAt : undefined,
      tag,
    })
  }
}

/** `post` as it was planned. */
export function tellOfStoppedPlan({ userId, workspaceId }: Person, post: Post): void {
  const name = personName(userId)
  const plan = (locale: Locale) =>
    [nameOf(post)?.[locale], formatDayTime(post.scheduledAt, locale)].filter(Boolean).join(', ')
  notify(ownerOf(workspaceId), {
    ...aboutPosts(workspaceId, [post], 'unsent'),
    title: { tr: 'Planlı bir gönderi durduruldu', en: 'A scheduled post was stopped' },
    body: {
      tr: `${name || 'Ekibinden biri'} planı iptal etti: ${plan('tr')}`,
      en: `${name || 'Somebody in your team'} cancelled its schedule: ${plan('en')}`,
    },
    dueAt: post.scheduledAt,
    tag: approvalTag(post.id),
    isEnd: true,
  })
}

/** The customer still waits for one, and its writer would think that it had gone out. */
export function tellOfRejectedReply(
  { userId, workspaceId }: Person,
  { text, writtenBy = userId }: { text: string; writtenBy?: UserId },
): void {
  if (writtenBy === userId) return
  const body = `“${shortened(text, LONGEST_NOTE)}”`
  notify(writtenBy, {
    product: 'pelora',
    shop: workspaceId,
    title: { tr: 'Yanıtın gönderilmedi', en: 'Your reply was not sent' },
    body: { tr: body, en: body },
    path: '/mesajlar',
    isOpen: false,
  })
}
