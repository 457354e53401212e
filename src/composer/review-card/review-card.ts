import { cutText } from '#locale/letters.ts'

export const REVIEW_MIN = 5
export const REVIEW_MAX = 400
export const AUTHOR_MAX = 40
export const MAX_STARS = 5

export const REVIEW_TOO_SHORT = { tr: 'Yorum en az 5 harf olmalı.', en: 'A review needs at least 5 letters.' }

export interface ReviewCardInput {
  text: string
  author: string
  stars: number
}

const withoutBrackets = (text: string) => text.replace(/[<>]/g, '')

/** Nothing when too little is left of the text. */
export function normalizeReview(text: string, author: string, stars: unknown): ReviewCardInput | undefined {
  const cleaned = cutText(withoutBrackets(text).replace(/\s+/g, ' ').trim(), REVIEW_MAX)
  if (cleaned.length < REVIEW_MIN) return undefined
  const rounded = Math.round(Number(stars))
  return {
    text: cleaned,
    author: cutText(withoutBrackets(author).trim(), AUTHOR_MAX),
    stars: rounded >= 1 && rounded <= MAX_STARS ? rounded : MAX_STARS,
  }
}

/** A card and its caption never show more of a customer's name. */
export const firstNameOf = (author: string) => author.split(/\s+/)[0]!

/** The three parts of a card and of its caption. Without a name the last is empty. */
export function reviewParts({ text, author, stars }: ReviewCardInput) {
  const name = firstNameOf(author)
  return { stars: '★'.repeat(stars), quote: `“${text}”`, signature: name && `— ${name}` }
}

export const reviewCaption = (review: ReviewCardInput) =>
  Object.values(reviewParts(review)).filter(Boolean).join('\n')

export const quotesReview = (caption = '') => /^★+\n“/.test(caption)
