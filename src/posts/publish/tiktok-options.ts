/*
 * Describes the choices for a TikTok video post and checks them against what the creator's account
 * allows. The choices start from a blank set, are narrowed to the account's settings when they are
 * built for sending, and can then be validated, which yields either ok or a refusal with one
 * message. Building silently drops what is switched off, while validating refuses it, so options
 * that were built for another state of the account are still caught.
 */
import type { Locale } from '#core/config/locale.ts'
import type { Refused } from '#core/operations/answers.ts'
import type { DictionaryKey } from '#locale/dictionary/dictionary.ts'

export const TIKTOK_MUSIC_CONFIRMATION_PAGE =
  'https://www.tiktok.com/legal/page/global/music-usage-confirmation/en'
export const TIKTOK_BRANDED_CONTENT_POLICY_PAGE = 'https://www.tiktok.com/legal/page/global/bc-policy/en'

/**
 * The keys are the levels themselves, and the list below is derived from them, so a level added
 * here appears in both.
 */
export const TIKTOK_PRIVACY_LABEL_KEYS: Record<string, DictionaryKey> = {
  PUBLIC_TO_EVERYONE: 'share.tiktokEveryone',
  MUTUAL_FOLLOW_FRIENDS: 'share.tiktokFriends',
  FOLLOWER_OF_CREATOR: 'share.tiktokFollowers',
  SELF_ONLY: 'share.tiktokOnlyMe',
}

export const TIKTOK_PRIVACY_LEVELS = Object.keys(TIKTOK_PRIVACY_LABEL_KEYS)

export interface TikTokCreator {
  nickname: string
  username: string
  avatarUrl: string
  /** The levels that the account may post with now. */
  privacyOptions: string[]
  /** Every level that TikTok knows for the account. */
  allPrivacyOptions?: string[]
  commentDisabled: boolean
  duetDisabled: boolean
  stitchDisabled: boolean
  maxVideoPostDurationSec: number
}

export interface TikTokCreatorInfo {
  ok: boolean
  message: string
  creator?: TikTokCreator
}

export interface TikTokPostOptions {
  /** Empty until the person picks a level: TikTok allows no default. */
  privacy: string
  allowComment: boolean
  allowDuet: boolean
  allowStitch: boolean
  commercial: boolean
  commercialType: '' | 'own' | 'branded'
  musicConsent: boolean
  durationSec?: number
}

/**
 * Not valid as it stands: the music consent is missing, so validation refuses it until the person
 * has chosen.
 */
export const NO_TIKTOK_CHOICES: TikTokPostOptions = {
  privacy: '',
  allowComment: false,
  allowDuet: false,
  allowStitch: false,
  commercial: false,
  commercialType: '',
  musicConsent: false,
}

/** What is sent of the person's choices: nothing that the account has switched off. */
export function buildTikTokOptions(
  creator: TikTokCreator,
  choices: TikTokPostOptions,
  durationSec?: number | null,
): TikTokPostOptions {
  // The spread comes first so that the narrowed fields override it. A duration of null, 0 or less
  // adds nothing, and one already in the choices then stays. Privacy and music consent pass
  // through unchecked.
  return {
    ...choices,
    allowComment: choices.allowComment && !creator.commentDisabled,
    allowDuet: choices.allowDuet && !creator.duetDisabled,
    allowStitch: choices.allowStitch && !creator.stitchDisabled,
    commercialType: choices.commercial ? choices.commercialType : '',
    ...(durationSec && durationSec > 0 ? { durationSec } : {}),
  }
}

/**
 * With a limit of 60 s, a video of 60.4 s passes and one of 60.6 s does not.
 */
const DURATION_TOLERANCE_SEC = 0.5

/** Empty when the video is short enough, or one of the two lengths is not known. */
export function tiktokDurationError(durationSec: unknown, maxSec: unknown, locale: Locale = 'tr'): string {
  // Number turns undefined into NaN and null into 0, and both count as not known.
  const [duration, max] = [Number(durationSec), Number(maxSec)]
  const areKnown = [duration, max].every((seconds) => Number.isFinite(seconds) && seconds > 0)
  if (!areKnown || duration <= max + DURATION_TOLERANCE_SEC) return ''
  // Rounding apart keeps the message sensible: 60.6 s against 60 s reads as 61 and 60, never as
  // two equal numbers.
  const [is, may] = [Math.ceil(duration), Math.floor(max)]
  return locale === 'en'
    ? `This video is ${is} s; this TikTok account accepts up to ${may} s. Trim the video and try again.`
    : `Video ${is} sn; bu TikTok hesabı en fazla ${may} sn video kabul ediyor. Videoyu kısaltıp yeniden dene.`
}

export function validateTikTokOptions(
  creator: TikTokCreator,
  options: TikTokPostOptions,
): { ok: true } | Refused {
  const { privacy, commercial, commercialType } = options
  // The first complaint in this order is the one told, so a video that is too long is named before
  // a missing consent. Checks that pass leave false or an empty string, which find skips. No
  // locale is handed on, so the length text is Turkish like the rest.
  const message = [
    tiktokDurationError(options.durationSec, creator.maxVideoPostDurationSec),
    !options.musicConsent && 'TikTok müzik onayı işaretlenmeden yayınlanmaz.',
    !creator.privacyOptions.includes(privacy) && 'Gizlilik seçimi bu hesap için geçerli değil.',
    options.allowComment && creator.commentDisabled && 'Yorum bu hesapta kapalı.',
    options.allowDuet && creator.duetDisabled && 'Düet bu hesapta kapalı.',
    options.allowStitch && creator.stitchDisabled && 'Stitch bu hesapta kapalı.',
    commercial && !commercialType && 'Ticari içerik türü seçilmedi.',
    commercial &&
      commercialType === 'branded' &&
      privacy === 'SELF_ONLY' &&
      'Markalı içerik yalnızca sana görünür paylaşılamaz.',
    !commercial && commercialType && 'Ticari içerik kapalıyken marka türü seçilmez.',
  ].find(Boolean)
  return message ? { ok: false, message } : { ok: true }
}
