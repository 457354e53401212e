/*
 * Measures a submission against the rules of its platform and refuses it with a sentence about the
 * first limit it breaks. `requireWithinLimits` calls `brokenLimit` in Turkish to learn whether
 * there is anything to refuse, and calls it again in English only for the second sentence. Both
 * runs check in the same order, so both languages speak of the same limit.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { countHashtags } from '#platforms/caption/hashtags.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { needsPicture } from '#platforms/needs-picture.ts'
import { PLATFORM_RULES } from '#platforms/rules/platform-rules.ts'
import { captionLimit, countMentions } from '#platforms/rules/validate.ts'
import { maxVideoMb, MB } from '#platforms/rules/video-limits.ts'
import { xWeightedLength } from '#platforms/rules/x-length.ts'
import type { Submission } from './copies.ts'

// The page takes an English sentence with "the", "this" or "your" for a technical one and hides it.
const TEXTS = defineTexts({
  tr: {
    videoOnly: 'yalnız video kabul eder.',
    imageOnly: 'yalnız fotoğraf kabul eder.',
    textOnly: 'görselsiz gönderi kabul etmez.',
    // The measured count comes first and the limit second, though the sentences name the limit
    // first: 2300 and 2200 give "up to 2200 characters, not 2300". These are sentence ends; the
    // platform's name is put in front.
    text: (count: number, max: number) => `en fazla ${max} karakter kabul eder; metin ${count} karakter.`,
    title: (count: number, max: number) => `başlıkta en fazla ${max} karakter kabul eder; başlık ${count}.`,
    tags: (count: number, max: number) => `en fazla ${max} etiket kabul eder; metinde ${count} etiket var.`,
    mentions: (count: number, max: number) => `en fazla ${max} @etiket kabul eder; metinde ${count} var.`,
    size: (count: number, max: number) => `en fazla ${max} MB video kabul eder; video ${count} MB.`,
  },
  en: {
    videoOnly: 'takes video only.',
    imageOnly: 'takes photos only.',
    textOnly: 'takes no post without a picture.',
    text: (count, max) => `takes up to ${max} characters, not ${count}.`,
    title: (count, max) => `takes a title of up to ${max} characters, not ${count}.`,
    tags: (count, max) => `takes up to ${max} hashtags, not ${count}.`,
    mentions: (count, max) => `takes up to ${max} @mentions, not ${count}.`,
    size: (count, max) => `takes a video of up to ${max} MB, not ${count}.`,
  },
})

const NO_VIDEO = {
  tr: 'Video dosyası yüklenmemiş. Galeriden yeniden seç, sonra tekrar dene.',
  en: 'No video file is stored. Pick it again from gallery and retry.',
}

function brokenLimit(
  { platform, text, title, video, firstComment, pictureId }: Submission,
  locale: Locale,
): string | undefined {
  const texts = TEXTS[locale]
  const rules = PLATFORM_RULES[platform]
  const { allowed } = rules.media
  // The kind of media is settled before any length, so a post with the wrong media hears of that
  // first.
  if (allowed === 'video_only' && !video) return texts.videoOnly
  if (allowed === 'image_only' && video) return texts.imageOnly
  if (pictureId === undefined && needsPicture(platform)) return texts.textOnly

  // The order decides which of several broken limits is told. Hashtags in the first comment count
  // together with those in the text. Megabytes are rounded up, so a video of 100.2 MB counts as
  // 101 and breaks a limit of 100. A submission without a video measures 0.
  const measures = [
    [texts.text, platform === 'x' ? xWeightedLength(text) : text.length, captionLimit(rules, true)],
    [texts.title, title.length, rules.maxTitleLength],
    [texts.tags, countHashtags(text) + countHashtags(firstComment), rules.hardMaxHashtags],
    [texts.mentions, countMentions(text), rules.maxMentions],
    [texts.size, Math.ceil((video?.bytes ?? 0) / MB), maxVideoMb(platform)],
  ] as const
  // A limit left undefined becomes `Infinity`, which nothing exceeds, and a count equal to its
  // limit passes. When nothing is broken the empty array leaves `tell` undefined, and so is the
  // result.
  const [tell, count, max] = measures.find(([, measured, limit = Infinity]) => measured > limit) ?? []
  return tell?.(count ?? 0, max ?? 0)
}

/** Refuses what the real platform would refuse. What it merely advises against passes. */
export function requireWithinLimits(submission: Submission): void {
  // A video of 0 bytes would pass the size limit, so it is caught here. A submission without a
  // video gives `undefined` and goes on.
  if (submission.video?.bytes === 0) throw new Refusal(NO_VIDEO)
  const broken = brokenLimit(submission, 'tr')
  if (!broken) return
  const name = platformDisplayName(submission.platform)
  throw new Refusal({ tr: `${name} ${broken}`, en: `${name} ${brokenLimit(submission, 'en')}` })
}
