/*
 * Builds one notice for all the missed plans of a person, in both languages, and hands it to
 * `notify`. Posts that some platform already has come first, then those that are drafts. The first
 * three are told by name, planned time and lacking platforms, the others as a count. The closing
 * words depend on whether this person may publish or has to wait for approval.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDayTime } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { livePlatforms, targetsLeft, type Post } from '#posts/post.ts'
import { notify } from '#service/notifications/notify.ts'
import { aboutPosts } from '#service/posts/about-posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { verdictOn } from '#service/team/rights.ts'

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
    ask: 'Hâlâ geçerliyse yeniden onaya gönder.',
  },
  en: {
    lacking: (names) => `not on ${names}`,
    more: (count) => ` and ${count} more`,
    next: 'If it still holds, share it or schedule it again.',
    ask: 'If it still holds, send it for approval again.',
  },
})

const isHalfSent = (post: Post) => livePlatforms(post).length > 0

/**
 * Name and bracket can be missing, and `filter(Boolean)` drops them together with their spaces:
 * “Açma” 1 Mar 12:20 (Instagram eksik), or just 1 Mar 12:20.
 */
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
  const [first, ...others] = [...halfSent, ...drafts]
  if (!first) return
  const posts = [first, ...others] as const
  const mustAsk = verdictOn({ userId, workspaceId }, 'publish') === 'waits'
  const body = (locale: Locale) => {
    const { more, next, ask } = TEXTS[locale]
    const lines = posts.slice(0, MOST_NAMED).map((post) => lineOf(post, locale))
    // Four posts give three lines and “ve 1 gönderi daha”; exactly three give no tail.
    const unnamed = posts.length > MOST_NAMED ? more(posts.length - MOST_NAMED) : ''
    return `${lines.join(', ')}${unnamed}. ${mustAsk ? ask : next}`
  }
  // From two drafts on, the link goes to their list. `path` is spread after `aboutPosts`, so that
  // it wins.
  notify(userId, {
    ...aboutPosts(workspaceId, [first, ...others], 'unsent'),
    title: TITLE,
    body: { tr: body('tr'), en: body('en') },
    ...(drafts.length > 1 && { path: '/posts?filtre=drafts' }),
    isEnd: true,
  })
}
