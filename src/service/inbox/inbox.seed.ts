/*
 * Fills one shop's inbox with example conversations, dated back from a single given moment. Each
 * message goes into the sandbox's direct messages under a new id, together with its answer if it
 * has one. A prepared draft is then added by that same id, and the keyword rules come last.
 */
import { MINUTE_MS } from '#locale/dates.ts'
import { personName } from '#service/accounts/account.ts'
import type { Seed } from '#service/feature.ts'
import { senderIdOf } from '#service/sandbox/comments.ts'
import { newRemoteId } from '#service/sandbox/copies.ts'
import { directMessages } from '#service/sandbox/direct-messages.ts'
import type { InboxPlatform } from '#shopdesk/inbox/inbox.ts'
import { putKeywordRule } from './keyword-rules.ts'
import { addReplyDraft } from './reply-drafts.ts'

const HANDLE = 'tasfirin'

interface SeededMessage {
  /**
   * The answer is dated eight minutes later, so an answered message needs at least 8 here, or its
   * answer would lie in the future.
   */
  minutesAgo: number
  author: string
  text: string
  platform?: InboxPlatform
  answer?: string
  /** What the bakery's member has prepared as an answer. */
  draft?: string
}

/**
 * Elif writes twice under one name, so her answered question is followed by one that still waits.
 * Okan's 1900 minutes are over 31 hours, past the day within which a direct message can be
 * answered.
 */
const MESSAGES: SeededMessage[] = [
  {
    minutesAgo: 34,
    author: 'Elif Sarı',
    text: 'Merhaba, ıspanaklı börek var mı?',
    answer: 'Var, öğleden sonra taze çıkıyor. Ayıralım mı?',
  },
  { minutesAgo: 16, author: 'Elif Sarı', text: 'Bir tepsi alırım. Saat kaçta gelsem sıcak olur?' },
  { minutesAgo: 55, author: 'Murat Işık', text: 'Dün aldığım ekmek bayattı, hiç yakışmadı.' },
  {
    minutesAgo: 130,
    author: 'Derya Koç',
    text: 'Un kurabiyesinin fiyatı ne kadar?',
    draft: 'Merhaba Derya Hanım, un kurabiyesi 220 TL. Ayıralım mı?',
  },
  { minutesAgo: 200, author: 'Hasan Çelik', text: 'Toplu sipariş alıyor musunuz?', platform: 'facebook' },
  {
    minutesAgo: 320,
    author: 'İrem Aydın',
    text: 'Simitler harikaydı, ellerinize sağlık!',
    answer: 'Afiyet olsun, yine bekleriz.',
  },
  { minutesAgo: 1900, author: 'Okan Demirci', text: 'Glütensiz ekmek yapıyor musunuz?' },
]

const RULES = [
  { keywords: 'saat, açık', reply: 'Her gün 07.00–20.00 arası açığız. Bekleriz!' },
  { keywords: 'adres, nerede, konum', reply: 'Kadıköy’de, iskeleye beş dakika yürüme mesafesindeyiz.' },
]

export const seed: Seed = ({ people, shops, now }) => {
  // For 34 minutes this gives the message's time, and 34 - 8 = 26 gives that of its answer.
  const before = (minutes: number) => new Date(now.getTime() - minutes * MINUTE_MS).toISOString()
  const sentBy = personName(people.shop)

  for (const { minutesAgo, author, text, platform = 'instagram', answer, draft } of MESSAGES) {
    const id = newRemoteId()
    directMessages.put(shops.shop, id, {
      id,
      platform,
      handle: HANDLE,
      senderId: senderIdOf(platform, author),
      author,
      text,
      kind: 'words',
      at: before(minutesAgo),
      replies: answer
        ? [{ id: newRemoteId(), author: HANDLE, text: answer, at: before(minutesAgo - 8), sentBy }]
        : [],
    })
    const member = { userId: people.member, workspaceId: shops.shop }
    // The draft is the member's own, while sent answers bear the name of the shop's person.
    if (draft) addReplyDraft(member, { itemId: id, text: draft, author: personName(people.member) })
  }
  for (const rule of RULES) putKeywordRule(shops.shop, { ...rule, autoSend: false })
}
