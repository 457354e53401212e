// The parser knows every emoji and domain ending, and weighs accordingly. Pages reach it through `x-counter.ts`.
import twitterText from 'twitter-text'

/** Room for a post with the longest links. In a longer text full of dots the parser would look for links for seconds. */
const LONGEST_PARSED = 5000

/** The length as X counts it: a link is 23, an emoji or a character of an Asian script 2. */
export function xWeightedLength(text: string): number {
  const { weightedLength } = twitterText.parseTweet(text.slice(0, LONGEST_PARSED))
  return weightedLength + Math.max(0, text.length - LONGEST_PARSED)
}

export function isValidXPost(text: string): boolean {
  return text.length <= LONGEST_PARSED && twitterText.parseTweet(text).valid
}
