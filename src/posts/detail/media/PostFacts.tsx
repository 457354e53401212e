/*
 * Shows the post's status badge, its platforms and its creation time. Before anything is live, the
 * list is simply the current selection without any state. Once a platform is live, stored and
 * selected targets are joined to it and each row is marked live or not.
 */
import { defineTexts } from '#core/config/locale.ts'
import { State } from '#core/ui/status/State.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { PostStatusBadge } from '#posts/PostStatusBadge.tsx'

const TEXTS = defineTexts({
  tr: { live: 'Yayında', notLive: 'Yayında değil' },
  en: { live: 'Live', notLive: 'Not live' },
})

/** State, networks and date. Once one platform has the post, each of them says whether it does. */
export function PostFacts() {
  // These are two different lists: targets is the present selection, while post.targets is what
  // the post has stored.
  const { post, live, targets } = usePostDetail()
  const texts = useTexts(TEXTS)
  // Taking a platform out of the selection does not undo that it missed the post.
  const platforms = new Set(live.length > 0 ? [...live, ...post.targets, ...targets] : targets)

  return (
    <div className="flex min-w-0 flex-col items-start gap-3 py-3 lg:flex-row lg:flex-wrap lg:items-center lg:justify-between">
      <PostStatusBadge status={post.status} publishedAt={post.publishedAt} publishRefs={post.publishRefs} />
      <ul className="flex flex-col gap-x-4 gap-y-2 lg:order-last lg:w-full lg:flex-row lg:flex-wrap">
        {[...platforms].map((platform) => (
          <li key={platform} className="flex items-center gap-2">
            <PlatformLogo id={platform} className="size-6 shrink-0" />
            <span className="grid text-small leading-tight font-semibold">
              {platformDisplayName(platform)}{' '}
              {live.includes(platform) && <State tone="done">{texts.live}</State>}
              {live.length > 0 && !live.includes(platform) && <State tone="idle">{texts.notLive}</State>}
            </span>
          </li>
        ))}
      </ul>
      <time dateTime={post.createdAt} className="text-smallest text-soft tabular-nums">
        {formatDateTime(post.createdAt)}
      </time>
    </div>
  )
}
