/*
 * Loads the Facebook Page insights and shows them as four figure tiles and a list of recent posts
 * that folds out. The status in the answer decides between figures and explanation, and a note
 * from the service may accompany either. The list keeps track of which post has its comments open;
 * the rows only report the click.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { cx } from '#core/ui/cx.ts'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatChange } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { AccountFigures } from './AccountFigures.tsx'
import { type FacebookInsights, type FacebookPagePost, formatInsightCount } from './facebook-insights.ts'
import { FacebookPostRow } from './FacebookPostRow.tsx'
import { facebookInsightsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    failed: 'Facebook verisi yüklenemedi. Biraz sonra yeniden dene.',
    connect: 'Bağla',
    caption: 'Son 28 gün · Facebook Sayfa İstatistikleri',
    reach: ['Erişim', 'kişi'],
    views: ['Görüntülenme', 'kez'],
    engagements: ['Etkileşim', 'etkileşim'],
    followers: ['Takipçi', 'takipçi'],
    days: 'gün',
    // The count is the number of posts received, not a total for the Page.
    show: (count: number) => `Son Gönderiler (${count})`,
    hide: 'Son Gönderileri Gizle',
    empty: 'Sayfada henüz gönderi yok.',
  },
  en: {
    failed: 'Facebook data could not be loaded. Try again in a moment.',
    connect: 'Connect',
    caption: 'Last 28 days · Facebook Page Insights',
    reach: ['Reach', 'people'],
    views: ['Views', 'views'],
    engagements: ['Engagement', 'actions'],
    followers: ['Followers', 'followers'],
    days: 'days',
    show: (count) => `Recent posts (${count})`,
    hide: 'Hide recent posts',
    empty: 'No posts on the Page yet.',
  },
})

/**
 * Two kinds of failure meet here. A request that fails gets the text passed to `Loaded`; a request
 * that succeeds may still carry a status other than ok, which is handled inside.
 */
export function FacebookInsightsPanel() {
  const texts = useTexts(TEXTS)
  const query = useQuery(facebookInsightsQuery())
  return (
    <Loaded query={query} failed={texts.failed} waiting={<Skeleton className="h-32" />}>
      {(insights) => {
        const { status, note, page } = insights
        const isOk = status === 'ok'
        // With neither figures nor a note there would be a bare Facebook heading, so the whole
        // block is left out.
        if (!isOk && !note) return null
        // A missing Page name is filtered out together with its separator, leaving the period and
        // source alone.
        const caption = [texts.caption, page?.name].filter(Boolean).join(' · ')
        return (
          <AccountFigures platform="facebook" note={isOk ? caption : undefined}>
            {note && (
              <p role="status" className="text-small text-soft">
                {note}{' '}
                {(status === 'reconnect' || status === 'permission') && (
                  <Link to="/connect" className="ui-link">
                    {texts.connect}
                  </Link>
                )}
              </p>
            )}
            {isOk && <Totals {...insights} />}
            {isOk && <RecentPosts posts={insights.posts} />}
          </AccountFigures>
        )
      }}
    </Loaded>
  )
}

function Totals({ totals, page }: FacebookInsights) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // A missing figure counts as no gain. With 12 new followers the unit becomes the formatted
  // change over 28 days; at zero, below it or unknown, it is the plain word for followers.
  const gained = totals.newFollowers ?? 0
  return (
    <FigureTiles className="sm:grid-cols-4">
      {(['reach', 'views', 'engagements'] as const).map((name) => (
        <FigureTile
          key={name}
          label={texts[name][0]}
          value={formatInsightCount(totals[name], locale)}
          unit={texts[name][1]}
        />
      ))}
      <FigureTile
        label={texts.followers[0]}
        value={formatInsightCount(page.followers, locale)}
        unit={gained > 0 ? `${formatChange(gained, locale)} / 28 ${texts.days}` : texts.followers[1]}
      />
    </FigureTiles>
  )
}

/**
 * Starts folded, so no row is mounted until the reader opens the list.
 */
function RecentPosts({ posts }: { posts: FacebookPagePost[] }) {
  const texts = useTexts(TEXTS)
  const [isOpen, setOpen] = useState(false)
  // Holds one post id at most, so opening the comments of a second post closes those of the first.
  // Because it lives here and not in the row, folding the list and opening it again brings back
  // the same comments.
  const [commentsOf, setCommentsOf] = useState<string>()
  return (
    <div className="divide-y border-y">
      <button type="button" className="ui-row" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
        <RowText label={isOpen ? texts.hide : texts.show(posts.length)} />
        <ChevronDown className={cx('text-soft', isOpen && 'rotate-180')} />
      </button>
      {isOpen && posts.length === 0 && <p className="py-3 text-small text-soft">{texts.empty}</p>}
      {isOpen && posts.length > 0 && (
        <ul className="divide-y">
          {posts.map((post) => (
            <FacebookPostRow
              key={post.id}
              post={post}
              showsComments={post.id === commentsOf}
              onToggle={() => setCommentsOf(post.id === commentsOf ? undefined : post.id)}
            />
          ))}
        </ul>
      )}
    </div>
  )
}
