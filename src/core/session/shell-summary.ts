import { isRecord } from '#core/config/is-record.ts'
import { safeHref } from '#core/config/safe-href.ts'

/** Something that needs the person. It cannot be marked as read: it goes when its cause is gone. */
export interface ShellNotice {
  id: string
  /** A path of the site. */
  href: string
  title: string
  text: string
}

/** What the badges and the bell show. */
export interface ShellSummary {
  unreadMessages: number
  pendingApprovals: number
  notices: ShellNotice[]
}

const countOf = (value: unknown) => (Number.isInteger(value) ? Math.max(0, value as number) : 0)

function noticeOf(value: unknown): ShellNotice[] {
  if (!isRecord(value)) return []
  const { id, title, text } = value
  const href = safeHref(value.href)
  if (typeof id !== 'string' || typeof title !== 'string' || !href) return []
  return [{ id, href, title, text: typeof text === 'string' ? text : '' }]
}

/** An answer that is no summary at all fails, so that the last good one stays on screen. */
export function readShellSummary(answer: unknown): ShellSummary {
  if (!isRecord(answer)) throw new Error('The summary has an unknown shape.')
  return {
    unreadMessages: countOf(answer.unreadMessages),
    pendingApprovals: countOf(answer.pendingApprovals),
    notices: Array.isArray(answer.notices) ? answer.notices.flatMap(noticeOf) : [],
  }
}
