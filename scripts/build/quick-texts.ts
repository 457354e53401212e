import type { Plugin } from 'vite'

const SLOW = String.raw`/^(?:[^"\\\x00-\x1f]|\\["\\nrbtf])*$/`
const QUICK = String.raw`/^(?:[^"\\\x00-\x1f]*\\["\\nrbtf])*[^"\\\x00-\x1f]*$/`

/**
 * The framework's decoder looks at a long text letter by letter, so that a table of 5 MB would hold everybody up for
 * half a second. The same pattern, written to go from escape to escape, takes a tenth of that.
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
