import type { Plugin } from 'vite'

const SLOW = String.raw`/^(?:[^"\\\x00-\x1f]|\\["\\nrbtf])*$/`
const QUICK = `{
  test(text) {
    try {
      return JSON.parse('"' + text + '"') !== undefined
    } catch {
      return false
    }
  },
}`

/**
 * The framework's decoder asks a pattern whether a text is plain JSON. That looks at it letter by letter, so that a
 * table of 5 MB would hold everybody up for half a second. JSON's own reader knows at once.
 */
export function quickTexts(): Plugin {
  let isFound = false
  return {
    name: 'quick-texts',
    apply: 'build',
    applyToEnvironment: ({ config }) => config.consumer === 'server',
    transform: {
      filter: { id: /\/seroval\// },
      handler(code) {
        if (!code.includes(SLOW)) return null
        isFound = true
        return { code: code.replace(SLOW, () => QUICK), map: null }
      },
    },
    buildEnd(error) {
      if (!error && !isFound) this.error('The decoder has changed: see whether it still needs `quickTexts`.')
    },
  }
}
