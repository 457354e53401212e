/*
 * Draws one item of the discover feed: its picture as a link, the account's handle, and a link to
 * create a post. Items of the person's own shop also get a badge and a button to hide them.
 */
import { Link } from '@tanstack/react-router'
import { safeHref } from '#core/config/safe-href.ts'
import { Button } from '#core/ui/Button.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { usePostWords } from '#locale/use-post-words.ts'
import type { DiscoverItem } from './discover.ts'
import { HideFromDiscover } from './HideFromDiscover.tsx'

export function DiscoverCard({ item }: { item: DiscoverItem }) {
  const t = usePostWords()
  const handle = item.username ? item.username.replace(/^@*/, '@') : ''
  const href = safeHref(item.permalink)
  // Only addresses outside this site open in a new tab. Otherwise the value is falsy, and
  // spreading it adds no attributes.
  const outside = href && !href.startsWith('/') && { target: '_blank', rel: 'noreferrer' }

  return (
    <>
      <a key={item.id} href={href} className="block rounded-t" {...outside}>
        <Photo src={item.image} alt={handle} />
        {href && !handle && <span className="sr-only">{t('nav.discover')}</span>}
      </a>
      <p className="mt-3 flex min-h-6.5 items-center gap-2">
        <span className="truncate font-semibold">{handle}</span>
        {item.isOwn && <Badge className="shrink-0">{t('feed.own')}</Badge>}
      </p>
      <div className="grid justify-items-start">
        <Button asChild variant="ghost" size="sm">
          <Link to="/create">{t('home.share')}</Link>
        </Button>
        {item.isOwn && <HideFromDiscover itemId={item.id} />}
      </div>
    </>
  )
}
