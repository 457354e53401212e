// The parser knows every emoji and domain ending, and weighs accordingly. Pages reach it through `x-counter.ts`.
import twitterText from 'twitter-text'

/** The length as X counts it: a link is 23, an emoji or a character of an Asian script 2. */
export function xWeightedLength(text: string): number {
  return twitterText.parseTweet(text).weightedLength
}

export function isValidXPost(text: string): boolean {
  return twitterText.parseTweet(text).valid
}
