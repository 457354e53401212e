/*
 * Sends a post to the contacts who have agreed, and gathers what a shop sees about its broadcasts.
 * The right, the number, the template, the post and the size of the list are all checked before
 * the first message; then the contacts are taken one by one. Each attempt is stored under post and
 * phone, and that record decides in later calls who still lacks the post. Reading uses the same
 * records for the month's count and the recent sends, and it also marks the answers as read.
 */
import { setImmediate as nextTurn } from 'node:timers/promises'
import type { BroadcastResult, WhatsAppBroadcast } from '#connections/channels/broadcast/broadcast.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { firstOfMonth, turkeyDay, wallToInstant } from '#locale/dates.ts'
import type { Shown } from '#posts/goes-out.ts'
import { type Post, textsOn } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { requireWhatsAppNumber } from '#service/channels/own-channels.ts'
import { requireAsShown } from '#service/posts/change-as-seen.ts'
import { listPosts } from '#service/posts/posts.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { sendTemplateMessage } from '#service/sandbox/phone/whatsapp.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { isOffered, readBusinessAccount, requireApprovedTemplate, requireSendablePost } from './account.ts'
import { openAnswers } from './answers.ts'
import { hasConsent, listContacts } from './contacts.ts'

/** One post to one number. */
interface Send {
  phone: string
  status: 'delivered' | 'failed'
  /**
   * Kept in both languages, since whoever reads it later may use another one than the sender.
   */
  error?: Bilingual
  at: string
}

const OFFERED_POSTS = 50
const RECENT_SENDS = 20

const REFUSALS = {
  longerList: {
    tr: 'Listeye bu arada biri eklendi. Yeni sayıya bakıp yeniden gönder.',
    en: 'Somebody was added to the list meanwhile. Look at the new number, then send again.',
  },
  nobody: { tr: 'Listede izin vermiş kimse yok.', en: 'Nobody on the list has agreed to messages.' },
  allHaveIt: {
    tr: 'Listedeki herkes bu gönderiyi zaten aldı.',
    en: 'Everybody on the list has this post already.',
  },
}

const sends = collection<Send>('broadcast-send', { sortBy: (send) => send.at })

export function readBroadcast({ workspaceId, locale }: Actor): WhatsAppBroadcast {
  const contacts = listContacts(workspaceId)
  // Whoever was taken off the list is not shown here. The record stays, so that nobody gets a post twice.
  const where = { phone: contacts.map(({ phone }) => phone) }
  const hold = holdReader(workspaceId)
  // The month begins at midnight in Turkey, three hours ahead of UTC: March begins at 21:00 UTC on
  // the last day of February.
  const monthBegan = wallToInstant(`${firstOfMonth(turkeyDay(Date.now()))}T00:00`) ?? ''
  // Posts are filtered before the cut to 50, so a rejected one takes nobody's place. `shown` is
  // what the caller hands back on sending, to prove which version was seen.
  return {
    ...readBusinessAccount(workspaceId),
    webhookError: '',
    contacts,
    answers: openAnswers(workspaceId),
    posts: listPosts(workspaceId)
      .filter(isOffered)
      .slice(0, OFFERED_POSTS)
      .map((post) => ({
        id: post.id,
        title: post.productName || 'Paylaşım',
        hasImage: Boolean(post.processedImage),
        isSample: post.isSample,
        heldBy: hold(post).heldBy,
        shown: { caption: post.caption, productName: post.productName, picture: post.processedImage },
      })),
    used: sends.count(workspaceId, { from: monthBegan, where: { status: 'delivered' } }),
    recent: sends
      .list(workspaceId, { limit: RECENT_SENDS, where })
      .map(({ phone, status, error }) => ({ phone, status, error: error?.[locale] ?? '' })),
  }
}

/**
 * No record and a failed one both mean that the post is lacking, so a failure is tried again,
 * while a delivery is final.
 */
function lacks(workspaceId: WorkspaceId, post: Post, phone: string): boolean {
  return (
    hasConsent(workspaceId, phone) && sends.get(workspaceId, `${post.id}/${phone}`)?.status !== 'delivered'
  )
}

/** The sandbox answers at once, so a message and its record are kept together, or neither is. */
function sendTo(workspaceId: WorkspaceId, post: Post, phone: string): Send {
  // An empty caption falls back to the product's name, and without one to an empty text.
  const text = textsOn(post, post.platform).caption || (post.productName ?? '')
  return transaction(() => {
    // A failure comes back as a value and is not thrown, so the transaction still keeps its
    // record.
    const error = sendTemplateMessage(workspaceId, phone, text)
    const at = new Date().toISOString()
    // One key for each post and phone: a new attempt replaces the failed one.
    return sends.put(workspaceId, `${post.id}/${phone}`, {
      phone,
      status: error ? 'failed' : 'delivered',
      error,
      at,
    })
  })
}

/**
 * To those who lack the post, and no more `people` than the button has named. Other calls run between two messages, so
 * consent and right are read for each.
 */
export async function sendBroadcast(
  actor: Actor,
  postId: string,
  shown?: Shown,
  people = Infinity,
): Promise<BroadcastResult> {
  requireRight(actor, 'sendDirectly')
  const { workspaceId, locale } = actor
  requireWhatsAppNumber(workspaceId)
  requireApprovedTemplate(workspaceId)
  const post = requireSendablePost(workspaceId, postId)
  requireAsShown(workspaceId, postId, shown, ['whatsapp', post.platform])
  const phones = listContacts(workspaceId).flatMap(({ phone, optedOut }) => (optedOut ? [] : phone))
  if (phones.length === 0) throw new Refusal(REFUSALS.nobody, 409)
  // This counts everyone who agreed, also those who have the post. With three on the list, two of
  // them served, `people` must still be at least 3.
  if (phones.length > people) throw new Refusal(REFUSALS.longerList, 409)

  const made: Send[] = []
  // The phones are fixed by now: whoever is added during the run is not reached, and whoever
  // leaves is caught by `lacks`.
  for (const phone of phones) {
    // If the right is lost midway this throws, but what was sent stays recorded, so another call
    // goes on with the rest.
    requireRight(actor, 'sendDirectly')
    if (lacks(workspaceId, post, phone)) made.push(sendTo(workspaceId, post, phone))
    await nextTurn()
  }
  // Failed attempts are in `made` too, so a run in which all fail returns its errors instead of
  // this refusal.
  if (made.length === 0) throw new Refusal(REFUSALS.allHaveIt, 409)
  const errors = made.flatMap(({ phone, error }) => (error ? `+${phone}: ${error[locale]}` : []))
  // Only the texts are cut: 30 failures give `failed` 30 and 20 errors.
  return { sent: made.length - errors.length, failed: errors.length, errors: errors.slice(0, RECENT_SENDS) }
}
