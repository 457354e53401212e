// The parser knows every emoji and domain ending, and weighs accordingly. Pages reach it through `x-counter.ts`.
import twitterText from 'twitter-text'

/** No post on X is longer, links and emoji included, and X's own count can take minutes over a text that is. */
const LONGEST = 4000

/** The length as X counts it: a link is 23, an emoji or a character of an Asian script 2. */
export const xWeightedLength = (text: string): number =>
  text.length > LONGEST ? text.length : twitterText.parseTweet(text).weightedLength

export const isValidXPost = (text: string): boolean =>
  text.length <= LONGEST && twitterText.parseTweet(text).valid
