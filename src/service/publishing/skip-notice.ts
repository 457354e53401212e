/*
 * Builds the notification about a planned post that was held back. The reason in heldBy picks the
 * title and the body: sold out has its own sentence, the other reasons take theirs from
 * heldWordsOf, followed by what this person can do. Nothing is sent here; the caller gets the
 * message.
 */
import type { Bilingual } from '#core/config/locale.ts'
import { heldWordsOf, IF_NOT, IF_RIGHT } from '#posts/held-words.ts'
import type { Held, HeldBy, Post } from '#posts/post.ts'
import type { Message } from '#service/notifications/notify.ts'
import { aboutPosts } from '#service/posts/about-posts.ts'
import { asksOwner, type Person } from '#service/team/rights.ts'

const TITLES: Record<HeldBy, Bilingual> = {
  soldOut: { tr: 'Planlı paylaşım atlandı, stok yok', en: 'A scheduled post was skipped, out of stock' },
  oldPrice: {
    tr: 'Planlı paylaşım atlandı, fiyat değişti',
    en: 'A scheduled post was skipped, its price has changed',
  },
  ended: {
    tr: 'Planlı paylaşım atlandı, metindeki tarih geçti',
    en: 'A scheduled post was skipped, a date in its text has passed',
  },
}

/** Tells somebody why a planned post has not gone out, and what they can do. */
export function skipNotice(person: Person, post: Post, held: Held & { heldBy: HeldBy }): Message {
  // heldWordsOf is handed this object and not the post, so the product's name has to travel in it.
  const said = { ...held, productName: post.productName }
  const next = IF_RIGHT[asksOwner(person, post) ? 'ask' : 'share']
  // An empty name also ends up undefined, so the sold-out text falls back to “The product has sold
  // out” instead of showing empty quotes.
  const name = post.productName ? `“${post.productName}”` : undefined
  const body: Bilingual =
    held.heldBy === 'soldOut'
      ? {
          tr: `${name ?? 'Ürün'} tükendi. Stok girince yeniden planla.`,
          en: `${name ?? 'The product'} has sold out. Enter stock and plan it again.`,
        }
      : {
          tr: `${heldWordsOf(said, 'tr', true)}. ${next.tr}, ${IF_NOT.tr}.`,
          en: `${heldWordsOf(said, 'en', true)}. ${next.en}, ${IF_NOT.en}.`,
        }
  return {
    ...aboutPosts(person.workspaceId, [post], 'unsent'),
    title: TITLES[held.heldBy],
    body,
    severity: 'critical',
    isEnd: true,
  }
}
