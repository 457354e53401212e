import type { Locale } from '#core/config/locale.ts'
import { tagWords } from '#platforms/caption/tag-words.ts'
import { categoryOf } from './categories.ts'

/** Each entry with its `#`; none stands twice. */
export interface HashtagSuggestion {
  set: string[]
  backups: string[]
}

interface HashtagWish {
  words: string
  category: string
  locale?: Locale
}

const HASHTAG_STOP_WORDS = new Set([
  've',
  'ile',
  'için',
  'bir',
  'çok',
  'the',
  'and',
  'for',
  'with',
  'new',
  'yeni',
])

/** What Instagram allows in a post. */
const SET_SIZE = 5
const MAX_BACKUPS = 7
const MIN_TAG_LENGTH = 3
const MAX_TAG_LENGTH = 40
/** A shorter word says too little by itself, and counts only in the joined tag. */
const MIN_LONE_WORD_LENGTH = 4
const JOINED_WORDS = 3

/** The word as a tag, without `#`; empty when it makes none. */
export function normalizeHashtagWord(word: string, locale: Locale = 'tr'): string {
  const tag = word.toLocaleLowerCase(locale).replace(/[^\p{L}\p{N}]/gu, '')
  return tag.length >= MIN_TAG_LENGTH && tag.length <= MAX_TAG_LENGTH ? tag : ''
}

/** The tags in the visitor's own words: the first few run together, then each by itself. */
function ownTags(text: string, locale: Locale): string[] {
  const words = tagWords(text, locale).filter((word) => !HASHTAG_STOP_WORDS.has(word))
  const joined = words.length > 1 ? normalizeHashtagWord(words.slice(0, JOINED_WORDS).join(''), locale) : ''
  const lone = words
    .map((word) => normalizeHashtagWord(word, locale))
    .filter((tag) => tag.length >= MIN_LONE_WORD_LENGTH)
  return [...new Set(joined ? [joined, ...lone] : lone)]
}

/** Two tags of the product, two of its niche and a broad one; where one kind runs short, the others fill up. */
export function suggestHashtags({ words, category, locale = 'tr' }: HashtagWish): HashtagSuggestion {
  const stock = categoryOf(category)
  const own = ownTags(words, locale)
  const notAmongOwn = (tags: string[]) =>
    tags.map((tag) => normalizeHashtagWord(tag, locale)).filter((tag) => !own.includes(tag))
  const niche = notAmongOwn(stock.niche[locale])
  const broad = notAmongOwn(stock.broad[locale])

  const ranked = [...own.slice(0, 2), ...niche.slice(0, 2), ...broad, ...own.slice(2), ...niche.slice(2)]
  const set = ranked.slice(0, SET_SIZE)
  const backups = [...own, ...niche, ...broad].filter((tag) => !set.includes(tag)).slice(0, MAX_BACKUPS)
  return { set: set.map((tag) => `#${tag}`), backups: backups.map((tag) => `#${tag}`) }
}
