/**
 * Types parseTweet and extractUrls of twitter-text, reached through its default export.
 */
declare module 'twitter-text' {
  const twitterText: {
    parseTweet: (text: string) => { weightedLength: number; valid: boolean }
    extractUrls: (text: string) => string[]
  }
  export default twitterText
}
