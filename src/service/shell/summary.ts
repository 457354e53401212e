import type { ShellSummary } from '#core/session/shell-summary.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { features } from '#service/features.ts'

/** Nothing of it is stored: each feature says what it holds for this person now. */
export function shellSummaryOf(actor: Actor): ShellSummary {
  const shares = features.map((feature) => feature.summary?.(actor) ?? {})
  const total = (badge: 'unreadMessages' | 'pendingApprovals') =>
    shares.reduce((sum, share) => sum + (share[badge] ?? 0), 0)
  return {
    unreadMessages: total('unreadMessages'),
    pendingApprovals: total('pendingApprovals'),
    notices: shares.flatMap((share) => share.notices ?? []),
  }
}
