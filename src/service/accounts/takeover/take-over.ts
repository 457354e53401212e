/*
 * Cuts off whoever else could reach or act for an account, and tells its owner what to restore.
 * `endForeignAccess` does the cutting in one transaction, stores the names of what ended and sends
 * an urgent notification. `readTakeover` later joins that stored list with the scheduled posts
 * that still wait for something, which are worked out afresh at each reading.
 */
import { type Takeover, TAKEOVER_PATH } from '#accounts/takeover/takeover.ts'
import { isUsable } from '#connections/expiry.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { targetsLeft } from '#posts/post.ts'
import { readAccount, updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { bioPages, readBioSettings } from '#service/bio/bio-settings.ts'
import { findConnection } from '#service/connections/connections.ts'
import { stopInstructedReplies } from '#service/inbox/auto-rules.ts'
import { stopKeywordReplies } from '#service/inbox/keyword-rules.ts'
import { notify } from '#service/notifications/notify.ts'
import { listPosts } from '#service/posts/posts.ts'
import { pauseQueues } from '#service/queues/turns.ts'
import { shopOwnedBy, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { collection, removeAccessTo, transaction } from '#service/store/store.ts'
import { endStocksWith } from '#service/stores/counted-products.ts'
import { holdPlans } from '#service/team/approval.ts'
import { endTeams } from '#service/team/team.ts'

/**
 * One record per user, under `latest`: a later takeover that ends something overwrites it. Names
 * are kept in both languages, and the reader's locale picks one.
 */
const takeovers = collection<{ at: string; ended: Bilingual[] }, UserId>('takeover')

const BY_ITSELF = {
  replies: { tr: 'Otomatik yanıtlar', en: 'Automatic replies' },
  queues: { tr: 'Tekrarlayan planlar', en: 'Repeating plans' },
  plans: { tr: 'Planlı gönderiler, sen onaylayana kadar', en: 'Scheduled posts, until you approve them' },
}

/** What somebody else has written may not go out by itself, once the accounts are connected again. */
function stopWhatSendsByItself(workspaceId: WorkspaceId): Bilingual[] {
  // Both calls run before their results are joined. Written straight into the `||` below, the
  // second would be skipped whenever the first had stopped something, and instructed replies would
  // go on.
  const [byKeyword, byInstruction] = [stopKeywordReplies(workspaceId), stopInstructedReplies(workspaceId)]
  // A kind is named only if its call reports that something was stopped.
  return [
    ...(byKeyword || byInstruction ? [BY_ITSELF.replies] : []),
    ...(pauseQueues(workspaceId) ? [BY_ITSELF.queues] : []),
    ...(holdPlans(workspaceId) ? [BY_ITSELF.plans] : []),
  ]
}

/** Customers would go on ordering from whoever has entered them. */
function removeShownNumbers(userId: UserId): Bilingual[] {
  // Both numbers are read before they are cleared, because the lines returned quote them for the
  // owner.
  const shop = shopOwnedBy(userId)
  const { phone } = readAccount(userId)
  const page = readBioSettings(shop)
  if (phone) updateAccount(userId, { phone: '' })
  if (page.whatsapp) bioPages.update(shop, 'own', (stored) => ({ ...stored, whatsapp: '' }))
  return [
    ...(phone ? [{ tr: `Müşterilerin gördüğü telefon: ${phone}`, en: `Phone for customers: ${phone}` }] : []),
    ...(page.whatsapp
      ? [{ tr: `Sipariş alınan WhatsApp: ${page.whatsapp}`, en: `WhatsApp for orders: ${page.whatsapp}` }]
      : []),
  ]
}

/**
 * Anybody can open an account with somebody else's address, and its owner may have worked in it since. So the account
 * keeps its records, and loses all by which others could look into it or act for it.
 */
export function endForeignAccess(userId: UserId): void {
  transaction(() => {
    endStocksWith(shopOwnedBy(userId), [])
    // The calls run in the order written, which is also the order in which the owner reads the
    // names.
    const ended = [
      ...endTeams(userId),
      ...removeAccessTo(userId),
      ...stopWhatSendsByItself(shopOwnedBy(userId)),
      ...removeShownNumbers(userId),
    ]
    // If nothing ended, there is no notification, and the record of an earlier takeover stays as
    // it was.
    if (ended.length === 0) return
    takeovers.put(userId, 'latest', { at: new Date().toISOString(), ended })
    notify(userId, {
      product: 'pelora',
      title: { tr: 'Hesabın artık yalnızca senin', en: 'Your account is yours alone' },
      body: {
        tr: 'Başkasının erişebileceği bağlantıları kapattık. Neleri yeniden bağlaman gerektiğine bak.',
        en: 'We closed the connections that others could have used. See what you need to connect again.',
      },
      path: TAKEOVER_PATH,
      isOpen: false,
      isUrgent: true,
    })
  })
}

function waitingPosts(workspaceId: WorkspaceId): Takeover['posts'] {
  // A post leaves the list once it is approved and each platform it has yet to reach has a usable
  // connection. The dates are ISO strings, so comparing them as text puts the earliest first; a
  // post without a date comes before them all.
  return listPosts(workspaceId, { status: 'scheduled' })
    .map((post) => ({
      id: post.id,
      productName: post.productName,
      scheduledAt: post.scheduledAt,
      approval: post.approval,
      missing: targetsLeft(post).filter((platform) => !isUsable(findConnection(workspaceId, platform))),
    }))
    .filter(({ approval, missing }) => approval === 'pending' || missing.length > 0)
    .sort((a, b) => (a.scheduledAt ?? '').localeCompare(b.scheduledAt ?? ''))
}

export function readTakeover({ userId, workspaceId, locale }: Actor): Takeover {
  const ended = takeovers.get(userId, 'latest')?.ended.map((name) => name[locale]) ?? []
  // Entries that read the same in the chosen language are shown once.
  return { ended: [...new Set(ended)], posts: waitingPosts(workspaceId) }
}
