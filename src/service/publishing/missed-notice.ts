import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDayTime } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { livePlatforms, targetsLeft, type Post } from '#posts/post.ts'
import { notify } from '#service/notifications/notify.ts'
import { requireDetails } from '#service/posts/posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { roleOf } from '#service/team/rights.ts'

const MOST_NAMED = 3

const TITLE = {
  tr: 'Paylaşılmadı: planlanan saatte hizmet çalışmıyordu',
  en: 'Not shared: the service was off at the planned time',
}
const TEXTS = defineTexts({
  tr: {
    lacking: (names: string) => `${names} eksik`,
    more: (count: number) => ` ve ${count} gönderi daha`,
    next: 'Hâlâ geçerliyse paylaş ya da yeniden planla.',
  },
  en: {
    lacking: (names) => `not on ${names}`,
    more: (count) => ` and ${count} more`,
    next: 'If it still holds, share it or schedule it again.',
  },
})

const isHalfSent = (post: Post) => livePlatforms(post).length > 0

function lineOf(post: Post, locale: Locale): string {
  const left = targetsLeft(post).map(platformDisplayName).join(', ')
  const name = post.productName && `“${post.productName}”`
  const lack = isHalfSent(post) && `(${TEXTS[locale].lacking(left)})`
  return [name, formatDayTime(post.scheduledAt, locale), lack].filter(Boolean).join(' ')
}

/** Of all plans at once whose time passed while the service was off. `missed` are as they were planned. */
export function tellOfMissed(userId: UserId, workspaceId: WorkspaceId, missed: Post[]): void {
  // The list of drafts, where the notice leads, lacks those that some platform has. So they are named first.
  const halfSent = missed.filter(isHalfSent)
  const drafts = missed.filter((post) => !isHalfSent(post))
  const posts = [...halfSent, ...drafts]
  const [first] = posts
  if (!first || !roleOf({ userId, workspaceId })) return
  const body = (locale: Locale) => {
    const { more, next } = TEXTS[locale]
    const lines = posts.slice(0, MOST_NAMED).map((post) => lineOf(post, locale))
    const others = posts.length > MOST_NAMED ? more(posts.length - MOST_NAMED) : ''
    return `${lines.join(', ')}${others}. ${next}`
  }
  notify(userId, {
    product: requireDetails(workspaceId, first.id).shareDesk,
    title: TITLE,
    body: { tr: body('tr'), en: body('en') },
    path: drafts.length > 1 ? '/posts?filtre=drafts' : `/posts/${first.id}`,
    isEnd: true,
  })
}
