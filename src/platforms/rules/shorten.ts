import type { PlatformId } from '#core/config/platforms.ts'
import { platformPostText } from '#platforms/caption/combined-caption.ts'
import { getPlatformRules } from './platform-rules.ts'
import { captionLimit, type XCounter } from './validate.ts'

type Fits = (text: string) => boolean

const CLOSING_TAG = /#[\p{L}\p{N}_]+$/u
/** They take so little that an ordinary caption is shortened for them. */
export const SHORTENED_FOR: readonly PlatformId[] = ['x', 'bluesky', 'mastodon']

/** When a text is too long anyway, tags beyond these go before any word does. */
const TAGS_WORTH_KEEPING = 3
/** With all blanks behind it: a long row of them is one piece. */
const WORD_END = /(?=\S)(?<=\s)/
const SENTENCE_END = /(?=\S)(?<=[.!?…]\s+|\n\s*)/

/** Whether a text is short enough for a post with a photo or video, counted as the platform counts. */
export function fitsPlatform(text: string, platform: string, countX: XCounter): boolean {
  const limit = captionLimit(getPlatformRules(platform), true)
  return (platform === 'x' ? countX(text) : text.length) <= limit
}

/** The longest beginning that fits, found by halving. */
function longestStart(pieces: string[], fits: Fits, ending = ''): string {
  const start = (count: number) => pieces.slice(0, count).join('').trimEnd() + ending
  let [low, high] = [0, pieces.length]
  while (low < high) {
    const middle = Math.ceil((low + high) / 2)
    if (fits(start(middle))) low = middle
    else high = middle - 1
  }
  return low > 0 ? start(low) : ''
}

/** Cuts after a sentence, or after a word where that would lose too much. Never inside a link or an emoji. */
export function shortenToFit(text: string, fits: Fits): string {
  if (fits(text)) return text
  const bySentence = longestStart(text.split(SENTENCE_END), fits)
  const byWord = longestStart(text.split(WORD_END), fits, '…')
  if (bySentence.length > byWord.length / 2) return bySentence
  const letters = () => Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment)
  return byWord || longestStart(letters(), fits, '…')
}

export function splitClosingTags(text: string): { body: string; tags: string[] } {
  const words = text.trim().split(WORD_END)
  const lastPlain = words.findLastIndex((word) => CLOSING_TAG.exec(word.trim())?.index !== 0 && word.trim())
  return {
    body: words
      .slice(0, lastPlain + 1)
      .join('')
      .trim(),
    tags: words
      .slice(lastPlain + 1)
      .map((word) => word.trim())
      .filter(Boolean),
  }
}

/** A whole post made to fit by leaving out only: no word is changed, and the first tags stay. */
export function shortenPost(text: string, fits: Fits): string {
  if (fits(text)) return text
  const { body, tags } = splitClosingTags(text)
  const withTags = (caption: string) =>
    platformPostText({ caption, hashtags: tags.slice(0, TAGS_WORTH_KEEPING).join(' ') })
  const shortened = shortenToFit(body, (caption) => fits(withTags(caption)))
  return shortened ? withTags(shortened) : shortenToFit(text, fits)
}
