/*
 * Shows administrators which AI provider wrote for the post and how many tokens it took, and
 * renders nothing for anybody else.
 */
import { useQuery } from '@tanstack/react-query'
import { Zap } from 'lucide-react'
import { entitlementQuery } from '#core/session/queries.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { formatCount } from '#locale/numbers.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

/** What the caption cost, for administrators. */
export function TokenBadge() {
  const { tokens, aiProvider } = usePostDetail().post
  const isAdmin = useQuery(entitlementQuery()).data?.isAdmin
  // Until the entitlement has loaded, `isAdmin` is undefined and nothing shows.
  if (!isAdmin || !(tokens > 0)) return null
  return (
    <Badge>
      <Zap /> {aiProvider || 'AI'} · {formatCount(tokens, 'tr')} token
    </Badge>
  )
}
