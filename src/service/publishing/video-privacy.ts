/*
 * Settles which privacy value goes along with a video. Only TikTok lets the caller choose, and
 * that choice is checked against a description of the connected account; the other cases return
 * before any account access is required.
 */
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { PLATFORM_RULES } from '#platforms/rules/platform-rules.ts'
import {
  TIKTOK_PRIVACY_LEVELS,
  validateTikTokOptions,
  type TikTokCreator,
  type TikTokPostOptions,
} from '#posts/publish/tiktok-options.ts'
import { requireAccess } from '#service/sandbox/platform.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

export function tikTokCreatorOf(workspaceId: WorkspaceId): TikTokCreator {
  const { handle } = requireAccess(workspaceId, 'tiktok')
  return {
    nickname: handle,
    username: handle,
    avatarUrl: '',
    privacyOptions: [...TIKTOK_PRIVACY_LEVELS],
    allPrivacyOptions: [...TIKTOK_PRIVACY_LEVELS],
    commentDisabled: false,
    duetDisabled: false,
    stitchDisabled: false,
    maxVideoPostDurationSec: PLATFORM_RULES.tiktok.media.maxVideoDurationSec ?? 0,
  }
}

/** Who may see a video. Where nobody was asked, only its owner does. */
export function privacyOf(
  workspaceId: WorkspaceId,
  platform: PlatformId,
  tiktok?: TikTokPostOptions,
): string {
  if (platform === 'youtube') return 'private'
  if (platform !== 'tiktok') return 'public'
  // This has to come before the check below, which needs both choices and access to the account.
  if (!tiktok) return 'SELF_ONLY'
  // Choices that fail the check stop the submission with the check's own message; they are not
  // replaced by a narrower level.
  const check = validateTikTokOptions(tikTokCreatorOf(workspaceId), tiktok)
  if (!check.ok) throw new Refusal(check.message)
  return tiktok.privacy
}
