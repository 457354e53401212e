/*
 * Builds the figures and the comment list of a Facebook Page from the copies stored for the
 * workspace. facebookInsightsOf lists recent copies but takes its totals from a second read
 * limited to 28 days, so a listed post may be absent from the totals. facebookCommentsOf passes
 * the same connection check before it looks at a copy. A missing or expired connection gives an
 * answer with a note in the actor's language, not an exception.
 */
import { DAY_MS } from '#locale/dates.ts'
import type { FacebookComments, FacebookInsights } from '#planning/analytics/facebook-insights.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { audienceOf, recentCopies, sumOf, totalsOf } from '#service/planning/insights.ts'
import { commentsOf } from '#service/sandbox/comments.ts'
import { copies, copyUrl } from '#service/sandbox/copies.ts'

const DAYS = 28

const NOTES = {
  unavailable: {
    tr: 'Rakamları görmek için Facebook Sayfanı bağla.',
    en: 'Connect your Facebook Page to see its figures.',
  },
  reconnect: {
    tr: 'Facebook bağlantısının süresi doldu; rakamlar yeniden bağlayınca gelir.',
    en: 'The Facebook connection has expired; the figures come back when you reconnect.',
  },
  gone: { tr: 'Bu gönderi artık Sayfada yok.', en: 'This post is no longer on the Page.' },
}

const NO_TOTALS = { reach: null, views: null, engagements: null, newFollowers: null }

export function facebookInsightsOf({ workspaceId, locale }: Actor): FacebookInsights {
  // One reading of the clock serves both the period and the audience, so they end at the same
  // moment.
  const now = Date.now()
  const recent = recentCopies(workspaceId, 'facebook')
  if (recent.status !== 'ok') {
    // Without a Page nobody has given the permission, and the way on is the same.
    const status = recent.status === 'reconnect' ? 'reconnect' : 'permission'
    const note = NOTES[recent.status][locale]
    return { status, note, page: { name: '', followers: null }, totals: NO_TOTALS, posts: [] }
  }

  const period = recentCopies(workspaceId, 'facebook', { from: new Date(now - DAYS * DAY_MS).toISOString() })
  const counted = period.status === 'ok' ? period.copies : []
  const { reach = null, engagement = null } = totalsOf(counted)
  // A figure nobody has reported stays null, which is different from a counted 0.
  const views = sumOf(counted.map(({ figures }) => figures.views)) ?? null
  const { followers = null, followerChange = null } = audienceOf(workspaceId, recent.account, now)
  return {
    status: 'ok',
    note: '',
    page: { name: recent.account.handle, followers },
    totals: { reach, views, engagements: engagement, newFollowers: followerChange },
    posts: recent.copies.map(({ id, publishedAt, text, figures }) => ({
      id,
      createdTime: publishedAt,
      permalink: copyUrl(id),
      message: text,
      likes: figures.likes ?? null,
      comments: figures.comments,
      shares: figures.shares ?? null,
    })),
  }
}

export function facebookCommentsOf({ workspaceId, locale }: Actor, copyId: string): FacebookComments {
  const refused = (why: keyof typeof NOTES) => ({ ok: false, comments: [], note: NOTES[why][locale] })
  // Only the status and the account matter here, so one copy is enough.
  const page = recentCopies(workspaceId, 'facebook', { limit: 1 })
  if (page.status !== 'ok') return refused(page.status)
  const copy = copies.get(workspaceId, copyId)
  // An unknown id fails the first comparison, since undefined is not 'facebook'. The handle must
  // match too, or a copy made under a formerly connected Page would still show its comments.
  if (copy?.platform !== 'facebook' || copy.handle !== page.account.handle) return refused('gone')
  const comments = commentsOf(workspaceId, copyId).map(({ id, author, at, text }) => ({
    id,
    from: author,
    createdTime: at,
    message: text,
  }))
  return { ok: true, comments, note: '' }
}
