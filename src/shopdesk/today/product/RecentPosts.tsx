/*
 * Lists recent Instagram posts on the Today screen, with their counts and a badge that compares
 * each with the average. RecentPosts runs the profile insights query, takes the posts from it and
 * works out one average, then hands that number to a RecentRow for each post it shows. Loaded
 * decides between the skeleton, the failure text and the list, while the row picks its own wording
 * and link. Every row must get the same average, or the badges would not be comparable with each
 * other.
 */
import { useQuery } from '@tanstack/react-query'
import { Heart, MessageCircle } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { langOf } from '#locale/letters.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { NO_DATA } from '#planning/analytics/facebook-insights.ts'
import { engagementOf, firstLineOf, recentPostsOf, type RecentPost } from '#posts/profile-insights.ts'
import { profileInsightsQuery } from '#posts/queries.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { averageEngagement, versusAverage } from './engagement.ts'

/**
 * Limits the rows alone. The average is still taken over the whole list, so a post further down
 * counts in the comparison without being seen.
 */
const SHOWN = 6

const TEXTS = defineTexts({
  tr: {
    heading: 'Son gönderiler',
    source: 'Instagram verisi',
    failed: LOAD_FAILED.tr,
    empty: "Instagram'dan okunan gönderi yok. Bağlı bir işletme hesabıyla paylaştıkça burada görünür.",
    untitled: 'Gönderi',
    likes: 'Beğeni',
    comments: 'Yorum',
    reach: 'Erişim',
  },
  en: {
    heading: 'Recent posts',
    source: 'Instagram data',
    failed: LOAD_FAILED.en,
    empty:
      'No posts read from Instagram yet. They appear here as you post from a connected business account.',
    untitled: 'Post',
    likes: 'Likes',
    comments: 'Comments',
    reach: 'Reach',
  },
})

export function RecentPosts() {
  const texts = useTexts(TEXTS)
  const query = useQuery(profileInsightsQuery())
  // Runs on each render, also before the first answer, when query.data is undefined. The list and
  // the average are therefore ready by the time Loaded calls its child function.
  const posts = recentPostsOf(query.data)
  const average = averageEngagement(posts)
  return (
    <BoardPanel isLater title={texts.heading} note={texts.source}>
      <Loaded query={query} failed={texts.failed} waiting={<RowsSkeleton />}>
        {() =>
          posts.length === 0 ? (
            <p className="text-soft">{texts.empty}</p>
          ) : (
            <ul className="divide-y border-t-2 border-t-ink">
              {posts.slice(0, SHOWN).map((post) => (
                <li key={post.mediaId}>
                  <RecentRow post={post} average={average} />
                </li>
              ))}
            </ul>
          )
        }
      </Loaded>
    </BoardPanel>
  )
}

/**
 * Becomes a link when the post has a usable address and a plain block otherwise. With an
 * engagement of 30 against an average of 20 the ratio is 1.5, which earns the success badge.
 */
function RecentRow({ post, average }: { post: RecentPost; average: number }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // A post may have no metrics yet. The empty object then leaves all three undefined, and the
  // loose null checks below hide them, while a real zero is still printed.
  const { likes, comments, reach } = post.metrics ?? {}
  const engagement = engagementOf(post)
  // Null when the post has no engagement figure or the average is zero; the row then goes without
  // a badge.
  const standing = versusAverage(engagement, average, locale === 'en')
  const href = safeHref(post.permalink)
  const Row = href ? 'a' : 'div'
  return (
    <Row className="ui-row" {...(href && { href, target: '_blank', rel: 'noreferrer' })}>
      <Photo src={safeHref(post.image)} alt="" className="w-[48px] flex-none rounded-thumb" />
      <span className="flex min-w-0 flex-1 flex-wrap items-center justify-between gap-x-4 gap-y-1">
        <span className="min-w-0 flex-[1_1_14rem]">
          <span translate="no" lang={langOf(post.caption)} className="line-clamp-2 text-small font-semibold">
            {firstLineOf(post) || texts.untitled}
          </span>
          <span className="mt-0.5 flex flex-wrap gap-x-3 text-smallest text-soft tabular-nums *:flex *:items-center *:gap-1">
            {likes != null && (
              <span>
                <Heart className="size-3.5" />
                <span className="sr-only">{texts.likes}</span> {formatCount(likes, locale)}
              </span>
            )}
            {comments != null && (
              <span>
                <MessageCircle className="size-3.5" />
                <span className="sr-only">{texts.comments}</span> {formatCount(comments, locale)}
              </span>
            )}
            {reach != null && (
              <span>
                {texts.reach} {formatCount(reach, locale)}
              </span>
            )}
            {engagement === null && <span>{NO_DATA[locale]}</span>}
          </span>
        </span>
        {standing && <Badge variant={standing.tone === 'ok' ? 'success' : 'default'}>{standing.text}</Badge>}
      </span>
    </Row>
  )
}
