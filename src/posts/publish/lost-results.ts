// What a post tells of a call to its platforms whose answer was lost.
import type { PlatformId } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'
import { correctRows, type Reader, rowOfAnswer, type RunRow, unansweredRow } from './run-rows.ts'

type WithRefusals = Pick<Post, 'refusals'>

/** Who has refused the post since `before`. */
export function withRefusals(
  rows: RunRow[],
  now: WithRefusals,
  before: WithRefusals,
  reader: Reader,
): RunRow[] {
  return rows.map((row) => {
    const { platform, unanswered } = row
    const refusal = unanswered && now.refusals?.[platform]
    if (!refusal || refusal.key === before.refusals?.[platform]?.key) return row
    return rowOfAnswer(platform, { ok: false, message: refusal[reader.locale] }, reader)
  })
}

interface Look extends Reader {
  before: WithRefusals | undefined
  /** It is then enough that some platform has the post. */
  isLast?: boolean
}

/** The lost results, as soon as the post tells of each platform. */
export function findResults(now: Post, platforms: PlatformId[], look: Look): RunRow[] | undefined {
  const { before = {}, isLast, locale } = look
  const open = platforms.map((platform) => unansweredRow(platform, locale))
  const rows = withRefusals(correctRows(open, now, locale), now, before, look)
  const isTold = isLast ? rows.some((row) => row.ok) : rows.every((row) => !row.unanswered)
  return isTold ? rows : undefined
}
