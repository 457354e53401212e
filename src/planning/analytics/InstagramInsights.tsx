/*
 * Turns the Instagram insights into a summary sentence, four figure tiles and a table of recent
 * posts. Reach, rate and followers come ready in the insights, while the engagement total is added
 * up here from the posts. Small helpers read a post's name, reach and rate for both the tiles and
 * the table, so the two agree. Missing figures are kept apart from zero throughout. Choosing a
 * post in the table opens a dialog for it.
 */
import { ChevronRight } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { formatDate, formatDay, nearOrYear } from '#locale/dates.ts'
import { langOf } from '#locale/letters.ts'
import { formatChange, formatCount, formatPercent } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { engagementOf, firstLineOf, type ProfileInsights, type RecentPost } from '#posts/profile-insights.ts'
import { AccountFigures } from './AccountFigures.tsx'
import { NO_DATA } from './facebook-insights.ts'
import './analytics.css'

/**
 * Imported on demand, so the dialog's code is not loaded with the figures.
 */
const SmartBoostModal = lazyDialog(
  async () => (await import('#posts/boost/SmartBoostModal.tsx')).SmartBoostModal,
)

/**
 * Stands in a table cell; the tiles spell the same thing out with `NO_DATA`.
 */
const MISSING = '—'

const TEXTS = defineTexts({
  tr: {
    counted: (posts: number) => `Son ${posts} gönderi`,
    // Both values come in already formatted. The best post is a node, not a string, so its name
    // can be marked as not to be translated.
    summary: (reach: string, best: ReactNode) => (
      <>
        Son gönderilerinle <b>{reach} kişiye</b> ulaştın; en çok {best} ile.
      </>
    ),
    empty: 'Bu hesapta henüz gönderi yok. Paylaştıkça rakamların burada görünür.',
    reach: 'Erişim',
    people: 'kişi',
    engagement: 'Etkileşim',
    actions: 'etkileşim',
    rate: 'Oran',
    followers: 'Takipçi',
    change: (change: string) => `${change} / 28 gün`,
    recent: 'Son gönderiler',
    day: 'Tarih',
    reached: 'erişim',
    untitled: 'Gönderi',
  },
  en: {
    // A single post drops the number: 1 gives "Last post", 6 gives "Last 6 posts".
    counted: (posts) => (posts === 1 ? 'Last post' : `Last ${posts} posts`),
    summary: (reach, best) => (
      <>
        Your recent posts reached <b>{reach} people</b>, most of all {best}.
      </>
    ),
    empty: 'This account has no posts yet. Your figures appear here as you share.',
    reach: 'Reach',
    people: 'people',
    engagement: 'Engagement',
    actions: 'actions',
    rate: 'Rate',
    followers: 'Followers',
    change: (change) => `${change} / 28 days`,
    recent: 'Recent posts',
    day: 'Date',
    reached: 'reach',
    untitled: 'Post',
  },
})

/**
 * May be empty when a post has neither title nor text, so whoever displays it falls back to
 * `untitled`.
 */
const nameOf = (post: RecentPost) => post.title || firstLineOf(post)

/**
 * Turns a missing metric into null, so the callers have one kind of absence to test for.
 */
const reachOf = (post: RecentPost) => post.metrics?.reach ?? null

/** In per cent; null while nobody was reached or a figure is missing. */
function rateOf(post: RecentPost): number | null {
  // A reach of 200 with 9 actions gives 4.5. A reach of 0 gives null, which avoids dividing by
  // zero, but an engagement of 0 is a real figure and gives 0.
  const [reach, engagement] = [reachOf(post), engagementOf(post)]
  return reach && engagement !== null ? (engagement / reach) * 100 : null
}

export function InstagramInsights({ insights, handle }: { insights: ProfileInsights; handle?: string }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const { posts = [], instagramReach: reach, instagramEngagementRate: rate, audience } = insights
  const { followers, followerChange } = audience ?? {}
  // A post without a reach ranks as 0, and equal posts keep their order, so the earlier one wins.
  // `toSorted` copies, which leaves the table's order alone. With no posts this is undefined, and
  // the code below uses that as its test for an empty account.
  const best = posts.toSorted((a, b) => (reachOf(b) ?? 0) - (reachOf(a) ?? 0))[0]
  // The series in the tiles run the opposite way to the table; the copy keeps `posts` as it came.
  const oldestFirst = posts.toReversed()
  // Null becomes an empty array and vanishes, while 0 stays: 5, null, 0 turns into 5, 0. An empty
  // result therefore means that nothing was measured, and the tile says so instead of showing a
  // sum of 0.
  const engagements = oldestFirst.flatMap((post) => engagementOf(post) ?? [])
  const engagement = engagements.reduce((sum, count) => sum + count, 0)
  const noData = NO_DATA[locale]
  // Without posts or handle this is an empty string, for which `AccountFigures` draws no note.
  const note = [best && texts.counted(posts.length), handle && `@${handle}`].filter(Boolean).join(' · ')
  return (
    <AccountFigures platform="instagram" note={note}>
      {!best && <p className="text-soft">{texts.empty}</p>}
      {best && reach ? (
        <p className="wrap-anywhere">
          {texts.summary(formatCount(reach, locale), <b translate="no">{nameOf(best) || texts.untitled}</b>)}
        </p>
      ) : null}
      <FigureTiles className="sm:grid-cols-4">
        <FigureTile
          label={texts.reach}
          value={reach == null ? noData : formatCount(reach, locale)}
          unit={texts.people}
          series={oldestFirst.flatMap((post) => reachOf(post) ?? [])}
        />
        <FigureTile
          label={texts.engagement}
          value={engagements.length > 0 ? formatCount(engagement, locale) : noData}
          unit={texts.actions}
          series={engagements}
        />
        <FigureTile
          label={texts.rate}
          value={rate == null ? noData : formatPercent(rate, locale, 1)}
          series={oldestFirst.flatMap((post) => rateOf(post) ?? [])}
        />
        <FigureTile
          label={texts.followers}
          value={followers == null ? noData : formatCount(followers, locale)}
          unit={followerChange != null && texts.change(formatChange(followerChange, locale))}
        />
      </FigureTiles>
      {best && <PostsTable posts={posts} />}
    </AccountFigures>
  )
}

function PostsTable({ posts }: { posts: RecentPost[] }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // Keeps the chosen post itself, since the dialog needs both its id and its caption. Clearing it
  // unmounts the dialog.
  const [opened, setOpened] = useState<RecentPost>()
  // Only null becomes the dash; 0 is formatted like any other number. Counts use the default
  // format, and the rate column passes its own for one decimal.
  const figure = (value: number | null, format = (count: number) => formatCount(count, locale)) =>
    value === null ? MISSING : format(value)
  return (
    <>
      <p aria-hidden className="analytics-posts-name">
        {texts.recent}
      </p>
      <table data-stacked className="ui-table analytics-posts">
        <thead>
          <tr>
            {[texts.recent, texts.day, texts.reach, texts.engagement, texts.rate].map((head) => (
              <th key={head} scope="col">
                {head}
              </th>
            ))}
            <td aria-hidden className="border-b-2 border-ink" />
          </tr>
        </thead>
        <tbody>
          {posts.map((post) => (
            <tr key={post.mediaId}>
              <th scope="row">
                <button type="button" aria-haspopup="dialog" onClick={() => setOpened(post)}>
                  <Photo src={safeHref(post.image)} alt="" className="analytics-photo" />
                  <span translate="no" lang={langOf(nameOf(post))} className="line-clamp-3 wrap-anywhere">
                    {nameOf(post) || texts.untitled}
                  </span>
                </button>
              </th>
              <td className="analytics-day text-soft">
                {nearOrYear(post.publishedAt) === 'year'
                  ? formatDate(post.publishedAt)
                  : formatDay(post.publishedAt, locale)}
              </td>
              <td data-unit={texts.reached}>{figure(reachOf(post))}</td>
              <td data-unit={texts.actions}>{figure(engagementOf(post))}</td>
              <td>{figure(rateOf(post), (rate) => formatPercent(rate, locale, 1))}</td>
              <td aria-hidden>
                <ChevronRight className="inline text-soft" />
              </td>
            </tr>
          ))}
        </tbody>
      </table>
      {opened && (
        <SmartBoostModal
          postId={opened.id}
          postCaption={opened.caption}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  )
}
