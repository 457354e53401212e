/*
 * Builds the texts that ask a language model for captions, story lines, titles, photo scores and
 * other shop copy. The functions only return strings; sending them is left to the caller. Where an
 * Assignment comes in, facts() first sorts its notes into wishes and things to leave out, then
 * puts what may be told into one JSON line, and the shared sentences TRUTH, WISHES and AS_TEXT
 * refer to that line. Each prompt spells out the JSON shape of its answer, so the code that parses
 * an answer has to change along with it.
 */
import type { Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { formatDay, turkeyDay } from '#locale/dates.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import type { Assignment, ShopFacts, ShopVoice } from './assignment.ts'
import { nameToTell, sortNotes } from './notes/sort-notes.ts'
import { lines } from './own/lines.ts'

/**
 * The names are set into English sentences. Record makes the type checker refuse a new locale
 * until it has a name here.
 */
export const LANGUAGES: Record<Locale, string> = { tr: 'Turkish', en: 'English' }

/**
 * Each value completes "Tone: …." in manner(), so satis reads "Tone: aimed at the sale, with a
 * clear call to order." A shop's toneInWords takes its place.
 */
const TONES: Record<CaptionTone, string> = {
  profesyonel: 'professional, without emoji',
  eglenceli: 'playful',
  satis: 'aimed at the sale, with a clear call to order',
  samimi: 'warm and friendly',
}

const LENGTHS: Record<CaptionLength, string> = {
  kisa: 'one or two sentences',
  orta: 'three or four sentences',
  uzun: 'two or three short paragraphs',
}

/** Left free on every platform for the hashtag line. */
const ROOM_FOR_TAGS = 70

/**
 * The first sentence leans on a "Facts:" line, so a prompt that uses this text must carry one too.
 */
export const TRUTH = [
  'State only what the facts say. Never invent a price, discount, material, origin, date, stock or way of delivery.',
  'It is published as it stands: no Markdown, no preamble, nothing to fill in.',
].join(' ')
/**
 * "leaveOut" and "notes" are keys of the JSON that facts() writes. Renaming one there without
 * changing it here would leave this sentence pointing at nothing.
 */
const WISHES =
  'Do without what "leaveOut" names. Where the notes say how to write, follow them, and do not repeat those words.'
export const AS_TEXT = 'Answer with JSON only: {"text": "…"}. Leave it empty if you cannot do this.'

/** What customers are not to read, no provider is told. */
function facts({ product: typed, notes, shop, date }: Assignment): string {
  // This has to come first: `without` decides below whether the place is told at all, and `asked`
  // replaces the raw notes.
  const { asked, without } = sortNotes(notes)
  const product = nameToTell(typed, notes)
  const { name, sector, topics } = shop
  const place = without.includes('place') ? '' : shop.place
  // JSON.stringify drops keys whose value is undefined, so a missing detail does not show up as an
  // empty promise.
  const told = { product, notes: asked, leaveOut: without, shop: name, place, sector, topics }
  // Models do not work out which weekday a date is.
  return `Facts: ${JSON.stringify({ ...told, date: `${turkeyDay(date)}, ${formatDay(date, 'en', 'weekday')}` })}`
}

/**
 * With nothing set, this gives the tone usual on each platform and three or four sentences. The
 * samples are quoted as JSON, which keeps their line breaks from running into the instructions.
 */
export function manner({ tone, toneInWords, length = 'orta', samples = [] }: ShopVoice): string {
  const usualTone = tone ? TONES[tone] : 'as is usual on each platform'
  return lines(
    `Tone: ${toneInWords ?? usualTone}.`,
    `Length: ${LENGTHS[length]}.`,
    samples.length > 0 &&
      `Follow the rhythm and use of emoji of these samples, but take no fact from them: ${JSON.stringify(samples)}`,
  )
}

export function captionsPrompt(
  assignment: Assignment,
  platforms: readonly PlatformId[],
  hasPhoto: boolean,
): string {
  const { locale, take } = assignment
  // The model is told less than the platform allows: a maximum of 2200 would be given as 2130,
  // leaving 70 for the hashtag line.
  const limits = platforms.map(
    (id) => `${id} (at most ${getPlatformRules(id).maxCaptionLength - ROOM_FOR_TAGS} characters)`,
  )
  return lines(
    `Write social media captions in ${LANGUAGES[locale]} for a small shop, one for each of: ${limits.join(', ')}.`,
    facts(assignment),
    TRUTH,
    WISHES,
    hasPhoto ? 'The photo shows the product.' : 'You have not seen the photo: do not describe it.',
    manner(assignment.voice),
    take > 0 && 'Avoid the obvious opening.',
    'Keep hashtags out of the captions. Answer with JSON only:',
    `{"captions": {"${platforms[0]}": "…"}, "hashtags": ["#five", "#tags"]}`,
  )
}

export function storyLinePrompt(assignment: Assignment): string {
  return [
    `Write one line in ${LANGUAGES[assignment.locale]} for the picture of an Instagram Story: at most 8 words, no hashtags.`,
    facts(assignment),
    TRUTH,
    WISHES,
    AS_TEXT,
  ].join('\n')
}

/**
 * The post comes last, after an empty line, so that the instructions are not mistaken for part of
 * it.
 */
export function shorteningPrompt(caption: string, limit: number): string {
  return [
    `Shorten this social media post to at most ${limit} characters, in its own language.`,
    'Keep its voice, prices and links; add nothing.',
    AS_TEXT,
    '',
    caption,
  ].join('\n')
}

/**
 * The draft is the only fact given, so TRUTH holds the rewrite to what the draft already says.
 */
export function campaignPrompt(aim: string, draft: string, locale: Locale): string {
  return [
    `Rewrite a small shop's social media post in ${LANGUAGES[locale]}, as ${aim}.`,
    `Facts: ${JSON.stringify({ draft })}`,
    TRUTH,
    'Keep hashtags out of the caption. Answer with JSON only: {"caption": "…", "hashtags": ["#five", "#tags"]}',
  ].join('\n')
}

export function titlePrompt(locale: Locale): string {
  return `Name the product in this photo in ${LANGUAGES[locale]}, in two to five words. Answer with JSON only: {"title": "…"}. Leave it empty if you cannot tell.`
}

/**
 * The zeros and empty strings show the shape of the answer. Under "fix" a zero also means that the
 * photo stays as it is.
 */
export function analysisPrompt(locale: Locale): string {
  return [
    'Judge this product photo for social media. Scores are whole numbers from 0 to 100.',
    `Hints and verdict are short, in ${LANGUAGES[locale]}, and for a layman.`,
    '"fix" holds corrections from -0.2 to 0.2, where 0 changes nothing. Answer with JSON only:',
    '{"overall": 0, "light": 0, "contrast": 0, "color": 0, "sharpness": 0, "framing": 0,',
    ' "hints": {"light": "", "contrast": "", "color": "", "sharpness": "", "framing": ""}, "verdict": "",',
    ' "fix": {"exposure": 0, "contrast": 0, "saturation": 0, "warmth": 0, "sharpen": 0}}',
  ].join('\n')
}

export function adaptingPrompt(
  text: string,
  { name, place, sector, topics }: ShopFacts,
  locale: Locale,
): string {
  return [
    `Reword this post in ${LANGUAGES[locale]} so that it suits the shop. Keep its message, in at most 280 characters and without hashtags.`,
    TRUTH,
    `Facts: ${JSON.stringify({ post: text, shop: name, place, sector, topics })}`,
    AS_TEXT,
  ].join('\n')
}

/**
 * The style is quoted as JSON, so quotation marks or line breaks in it stay inside one string.
 */
export function xPostPrompt(assignment: Assignment, style: string, tag?: string): string {
  return lines(
    `Write one post for X in ${LANGUAGES[assignment.locale]} about the product or topic below, in at most 220 characters and without hashtags.`,
    facts(assignment),
    TRUTH,
    `Style: ${JSON.stringify(style)}.`,
    tag && `It will end with ${tag}, which people use for this topic: let it suit that.`,
    AS_TEXT,
  )
}

export function videoTextPrompt(product: string, lineLetters: number, locale: Locale): string {
  return [
    `Write the caption of a small shop's product video, in ${LANGUAGES[locale]}, without emoji or hashtags.`,
    `Facts: ${JSON.stringify({ product })}`,
    TRUTH,
    `The title has at most ${lineLetters} characters; two very short lines have ${lineLetters - 3} together.`,
    'Answer with JSON only: {"title": "…", "lines": "…\\n…"}.',
  ].join('\n')
}
