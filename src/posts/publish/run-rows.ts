import { friendlyConnectError } from '#connections/connect.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { failureText, isUnanswered } from '#core/errors/failure-text.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { translateServerMessage } from '#locale/server-messages.ts'
import { describeError, GENERAL_ERROR } from '#posts/describe-error.ts'
import { isLive, type Post, type PublishResult } from '#posts/post.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { INSTAGRAM_SUCCESS, instagramSuccessLine } from './instagram-outcome.ts'
import { isVideoPlatform } from './video-platform.ts'

const TEXTS = defineTexts({
  tr: {
    publishing: 'Yayınlanıyor…',
    published: 'Yayınlandı.',
    unexpected: 'Yayın sırasında beklenmeyen bir hata oldu.',
    unknown: 'Yanıt gelmedi; yayınlanmış olabilir. Yeniden denersen ikinci kez paylaşılmaz.',
  },
  en: {
    publishing: 'Publishing…',
    published: 'Published.',
    unexpected: 'Something unexpected went wrong while publishing.',
    unknown: 'No answer came; it may have been published. Trying again will not share it twice.',
  },
})

/** Whom a row is written for. */
export interface Reader {
  locale: Locale
  /** Staff read what went wrong. */
  detailed: boolean
}

/** How a run went on one platform, in words that are ready to be shown. */
export interface RunRow extends PublishResult {
  /** Skipped, because the platform had the post before the run. */
  wasLive?: boolean
  /** The call may have arrived although it failed here. */
  unanswered?: boolean
  /** What to say once such a call turns out to have arrived. */
  ifLive?: string
  /** The post was not waiting for its owner before such a call. If it is now, the call has arrived. */
  mayHaveAsked?: boolean
}

/** Whatever a row says, a platform that has a copy has the post, and what has come to wait was sent to the owner. */
export function correctRows(
  rows: RunRow[],
  post: Pick<Post, 'publishRefs' | 'approval'>,
  locale: Locale,
): RunRow[] {
  return rows.map((row) => {
    const { platform } = row
    if (row.mayHaveAsked && post.approval === 'pending') return approvalRow(platform, locale)
    const copy = post.publishRefs.find((ref) => ref.platform === platform && isLive(ref))
    if (!copy || row.wasLive || row.pending) return row
    if (row.ok) return { ...row, url: row.url || copy.url }
    const message = platform === 'instagram' ? INSTAGRAM_SUCCESS : TEXTS[locale].published
    return { platform, ok: true, message: row.ifLive ?? message, url: copy.url }
  })
}

/** What a success says beyond itself. */
export function newsOf({ platform, message, wasLive }: RunRow): string {
  if (wasLive) return ''
  if (platform === 'instagram') return message.replace(INSTAGRAM_SUCCESS, '').replace(/^[.\s]+/, '')
  return isVideoPlatform(platform) ? message : ''
}

export function publishingRow(platform: PlatformId, locale: Locale): RunRow {
  return { platform, ok: false, pending: true, message: TEXTS[locale].publishing }
}

export function unansweredRow(platform: PlatformId, locale: Locale): RunRow {
  return { platform, ok: false, message: TEXTS[locale].unknown, unanswered: true }
}

/** The row of a platform whose share waits for the owner's approval. */
export function approvalRow(platform: PlatformId, locale: Locale): RunRow {
  return { platform, ok: false, awaitsApproval: true, message: SENT_FOR_APPROVAL[locale] }
}

/** What the server's answer says of a platform. It is checked field by field, since it may lack any. */
export function rowOfAnswer(
  platform: PlatformId,
  answer: Partial<PublishResult> | undefined,
  reader: Reader,
): RunRow {
  const { locale, detailed } = reader
  if (typeof answer?.ok !== 'boolean') return { platform, ok: false, message: TEXTS[locale].unexpected }
  const said = typeof answer.message === 'string' ? answer.message : ''
  if (answer.awaitsApproval) return approvalRow(platform, locale)
  if (!answer.ok) {
    const reason = detailed ? said || GENERAL_ERROR : friendlyConnectError(said, GENERAL_ERROR)
    return { platform, ok: false, message: translateServerMessage(reason, locale === 'en') }
  }
  const url = typeof answer.url === 'string' ? answer.url.trim() : undefined
  const row = {
    platform,
    ok: true,
    message: said || TEXTS[locale].published,
    url,
    commentsClosed: answer.commentsClosed,
  }
  return platform === 'instagram' ? { ...row, message: instagramSuccessLine(row) } : row
}

export function rowOfFailure(platform: PlatformId, error: unknown, { locale, detailed }: Reader): RunRow {
  if (mayHaveHappened(error)) return unansweredRow(platform, locale)
  const message =
    isUnauthorized(error) || isUnanswered(error)
      ? failureText(error, { locale })
      : describeError(error, detailed, TEXTS[locale].unexpected)
  return { platform, ok: false, message }
}
