/*
 * Works out which of the chosen platforms would refuse a video for its size or length, and says so
 * in one line of text. `videoLimitNote` rounds the figures up, compares them with the limits from
 * `maxVideoMb` and `maxSeconds`, and joins a sentence for each refusal with one piece of advice. A
 * limit that is not declared counts as no limit.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { getPlatformRules } from './platform-rules.ts'

export const MB = 1024 * 1024
const STORY_MAX_SECONDS = 60

export interface VideoFacts {
  bytes: number
  /** Missing where this browser cannot read it. */
  seconds?: number | null
  /** What Instagram gets is a Story. */
  isStory?: boolean
}

/**
 * Limits up to 180 seconds stay in seconds. Above that minutes are rounded up, so a limit of 600
 * and a video of 601 read as 10 and 11 minutes instead of the same number.
 */
const inTurkish = (seconds: number) =>
  seconds > 180 ? `${Math.ceil(seconds / 60)} dakika` : `${seconds} saniye`
const inEnglish = (seconds: number) =>
  seconds > 180 ? `${Math.ceil(seconds / 60)} minutes` : `${seconds} seconds`

const TEXTS = defineTexts({
  tr: {
    size: (name: string, is: number, max: number) => `${name} en fazla ${max} MB video alır; bu ${is} MB.`,
    length: (name: string, is: number, max: number) =>
      `${name} en fazla ${inTurkish(max)} alır; bu ${inTurkish(is)}.`,
    shorter: 'Daha kısa bir video seç.',
    lighter: 'Daha kısa ya da daha düşük çözünürlüklü bir video seç.',
    others: 'Diğer hesaplara gider.',
  },
  en: {
    size: (name, is, max) => `${name} takes a video of up to ${max} MB; this one has ${is}.`,
    length: (name, is, max) => `${name} takes up to ${inEnglish(max)}; this one has ${inEnglish(is)}.`,
    shorter: 'Pick a shorter video.',
    lighter: 'Pick a shorter one, or one in a lower resolution.',
    others: 'The other accounts get it.',
  },
})

/** The two video platforms take every file that the page lets through. */
export function maxVideoMb(platform: PlatformId): number | undefined {
  const { allowed, maxFileSizeMb } = getPlatformRules(platform).media
  return allowed === 'video_only' ? undefined : maxFileSizeMb
}

/**
 * The Story limit replaces Instagram's ordinary one. The flag changes nothing for other platforms
 * in the same choice.
 */
const maxSeconds = (platform: PlatformId, isStory?: boolean) =>
  platform === 'instagram' && isStory
    ? STORY_MAX_SECONDS
    : (getPlatformRules(platform).media.maxVideoDurationSec ?? Infinity)

/** Which of these accounts would refuse the video, and what to do about it; empty when all take it. */
export function videoLimitNote(
  platforms: readonly PlatformId[],
  { bytes, seconds, isStory }: VideoFacts,
  locale: Locale,
): string {
  const texts = TEXTS[locale]
  // Rounding up makes a fraction over the limit count: 100.1 MB becomes 101 and fails a limit of
  // 100. An unknown length becomes 0, which is never too long.
  const [size, length] = [Math.ceil(bytes / MB), Math.ceil(seconds ?? 0)]
  const tooLarge = platforms.filter((platform) => size > (maxVideoMb(platform) ?? Infinity))
  const tooLong = platforms.filter((platform) => length > maxSeconds(platform, isStory))
  if (tooLarge.length + tooLong.length === 0) return ''
  // A platform that fails on both size and length is in both lists. The set counts it once; adding
  // the lengths would give 2 of 2 for one refusal among two platforms and drop the sentence about
  // the others.
  const refusing = new Set([...tooLarge, ...tooLong])
  // One size failure is enough for the advice that also names a lower resolution. The `?? 0` only
  // satisfies the type, since a platform without a size limit can't be in `tooLarge`.
  return [
    ...tooLarge.map((platform) => texts.size(platformDisplayName(platform), size, maxVideoMb(platform) ?? 0)),
    ...tooLong.map((platform) =>
      texts.length(platformDisplayName(platform), length, maxSeconds(platform, isStory)),
    ),
    tooLarge.length > 0 ? texts.lighter : texts.shorter,
    refusing.size < platforms.length && texts.others,
  ]
    .filter(Boolean)
    .join(' ')
}
