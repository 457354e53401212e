/*
 * Checks a post against one platform's rules and returns the messages to show together with the
 * figures behind them. `validatePlatformPost` looks up the rules, counts caption, title, hashtags
 * and mentions, and turns each broken limit into one sentence in the post's language. The caller
 * hands in X's counter, which is used only for captions that go to X. The post itself is left as
 * it is: the caller decides from `valid` and `softOnly` what happens next.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { MediaKind } from '#core/config/platforms.ts'
import { countHashtags } from '#platforms/caption/hashtags.ts'
import { getPlatformRules, TELEGRAM_MEDIA_CAPTION_MAX, type PlatformRules } from './platform-rules.ts'

export interface PlatformPost {
  platformId: string
  caption?: string
  title?: string
  /** Counted as tags and mentions, but not towards the caption's length. */
  hashtags?: string
  hasMedia?: boolean
  mediaKind?: MediaKind
  locale: Locale
}

export interface PlatformValidation {
  valid: boolean
  errors: string[]
  charCount: number
  maxChars: number
  titleCount: number
  maxTitle: number
  hashtagCount: number
  maxHashtags: number
  /** Something is wrong, but the platform would still take the post: the person may go on. */
  softOnly: boolean
}

/** X's way to count a text. It is handed in because it is heavy: see `x-counter.ts`. */
export type XCounter = (text: string) => number

const TEXTS = defineTexts({
  tr: {
    // `count - max` is the excess, so these texts make sense only once the limit is passed: 2300
    // against 2200 reads as 100 too many (2300/2200).
    caption: (count: number, max: number) => `Metin ${count - max} karakter aşıyor (${count}/${max}).`,
    title: (count: number, max: number) => `Başlık ${count - max} karakter aşıyor (${count}/${max}).`,
    titleRequired: 'Gönderi başlığı zorunludur.',
    tagsRejected: (count: number, max: number) =>
      `Platform ${max} etiketten fazlasını reddeder (şu an ${count}).`,
    tags: (count: number, max: number) => `En fazla ${max} etiket kabul eder (şu an ${count}).`,
    mentions: (count: number, max: number) => `En fazla ${max} @etiket (şu an ${count}).`,
    videoOnly: 'yalnızca video kabul eder. Fotoğraf ile paylaşılamaz.',
    imageOnly: 'yalnızca fotoğraf kabul eder. Video ile paylaşılamaz.',
  },
  en: {
    caption: (count, max) => `Caption exceeds limit by ${count - max} characters (${count}/${max}).`,
    title: (count, max) => `Title exceeds limit by ${count - max} characters (${count}/${max}).`,
    titleRequired: 'A post title is required.',
    tagsRejected: (count, max) => `The platform rejects more than ${max} hashtags (currently ${count}).`,
    tags: (count, max) => `Allows at most ${max} hashtags (currently ${count}).`,
    mentions: (count, max) => `At most ${max} @mentions (currently ${count}).`,
    videoOnly: 'accepts video only. Images cannot be published.',
    imageOnly: 'accepts images only. Video cannot be published.',
  },
})

/**
 * On Telegram a text that travels with media has a limit of its own; elsewhere media makes no
 * difference to the limit.
 */
export function captionLimit(rules: PlatformRules, hasMedia: boolean): number {
  return rules.id === 'telegram' && hasMedia ? TELEGRAM_MEDIA_CAPTION_MAX : rules.maxCaptionLength
}

/** An "@" inside a word, as in an e-mail address, is no mention. */
export function countMentions(text: string): number {
  return text.match(/(?:^|\s)@[\w.]+/g)?.length ?? 0
}

export function validatePlatformPost(post: PlatformPost, countX: XCounter): PlatformValidation {
  const { caption = '', title = '', hashtags = '', mediaKind } = post
  const rules = getPlatformRules(post.platformId)
  // A missing tag or mention limit becomes Infinity, so its comparison can't be true. A missing
  // title limit becomes 0, which is also what `maxTitle` then reports.
  const { name, maxHashtags, hardMaxHashtags = Infinity, maxMentions = Infinity, maxTitleLength = 0 } = rules
  const texts = TEXTS[post.locale]

  const charCount = rules.id === 'x' ? countX(caption) : caption.length
  // Either field is enough to count as media, so a caller that knows the kind need not set
  // `hasMedia` too.
  const maxChars = captionLimit(rules, Boolean(post.hasMedia || mediaKind))
  // The space keeps the caption's last word apart from the first tag. Without it, a mention that
  // opens `hashtags` would stick to that word and go uncounted.
  const hashtagCount = countHashtags(`${caption} ${hashtags}`)
  const mentionCount = countMentions(`${caption} ${hashtags}`)
  // The hard limit is tested first and rules out the softer message, so surplus tags give one
  // sentence, not two. With limits of 5 and 30, 31 tags are rejected, while 6 are reported only
  // where the limit is strict.
  const tagsRejected = hashtagCount > hardMaxHashtags
  const tooManyTags = !tagsRejected && rules.hashtagLimitStrict && hashtagCount > maxHashtags

  // The order here is the order in which the messages are returned. On Reddit a title of nothing
  // but spaces counts as missing. The two media messages have no colon because the platform's name
  // is the subject of their sentence.
  const errors = [
    charCount > maxChars && `${name}: ${texts.caption(charCount, maxChars)}`,
    rules.hasTitle &&
      title.length > maxTitleLength &&
      `${name}: ${texts.title(title.length, maxTitleLength)}`,
    rules.id === 'reddit' && !title.trim() && `${name}: ${texts.titleRequired}`,
    tagsRejected && `${name}: ${texts.tagsRejected(hashtagCount, hardMaxHashtags)}`,
    tooManyTags && `${name}: ${texts.tags(hashtagCount, maxHashtags)}`,
    mentionCount > maxMentions && `${name}: ${texts.mentions(mentionCount, maxMentions)}`,
    mediaKind === 'image' && rules.media.allowed === 'video_only' && `${name} ${texts.videoOnly}`,
    mediaKind === 'video' && rules.media.allowed === 'image_only' && `${name} ${texts.imageOnly}`,
  ].filter((error) => error !== false)

  // `softOnly` needs the tag message to be the sole error and a hard limit to be declared. Without
  // a hard limit nothing says that the platform would still take the post, so the error blocks
  // like the others.
  return {
    valid: errors.length === 0,
    errors,
    charCount,
    maxChars,
    titleCount: title.length,
    maxTitle: maxTitleLength,
    hashtagCount,
    maxHashtags,
    softOnly: errors.length === 1 && tooManyTags && rules.hardMaxHashtags !== undefined,
  }
}
