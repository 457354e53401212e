/*
 * Fills a shelf without cards with a title, a body and one action, all given as keys that
 * `usePostWords` turns into words.
 */
import { Link } from '@tanstack/react-router'
import { ConnectLink } from '#connections/ConnectLink.tsx'
import { Button } from '#core/ui/Button.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import type { PostKey } from '#locale/dictionary/post-words.ts'
import { usePostWords } from '#locale/use-post-words.ts'

interface EmptyShelfProps {
  title: PostKey
  body: PostKey
  action?: PostKey
  to?: '/create' | '/connect'
}

/**
 * With neither `action` nor `to`, the button says `home.share` and leads to `/create`. The
 * defaults are independent: `/connect` without an `action` still says `home.share`.
 */
export function EmptyShelf({ title, body, action = 'home.share', to = '/create' }: EmptyShelfProps) {
  const t = usePostWords()
  return (
    <EmptyState
      title={t(title)}
      body={t(body)}
      action={
        to === '/connect' ? (
          <ConnectLink>{t(action)}</ConnectLink>
        ) : (
          <Button asChild>
            <Link to={to}>{t(action)}</Link>
          </Button>
        )
      }
    />
  )
}
