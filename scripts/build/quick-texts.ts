/*
 * Patches the framework's text decoder in server builds, and fails a build in which the patch
 * found no place.
 */
import type { Plugin } from 'vite'

/**
 * Matched letter for letter; the early return is put right behind the brace.
 */
const DECODER = 'function deserializeString(str) {'

/** Has the server decode the texts of its calls with `decodeText`, which says why. */
export function quickTexts(): Plugin {
  // Shared by both hooks: `transform` sets it, and `buildEnd` reads it after the modules are done.
  // A build that already failed keeps its own error.
  let isFound = false
  return {
    name: 'quick-texts',
    apply: 'build',
    applyToEnvironment: ({ config }) => config.consumer === 'server',
    transform: {
      filter: { id: /\/seroval\// },
      handler(code) {
        if (!code.includes(DECODER)) return null
        isFound = true
        return {
          code: `import { decodeText } from '/src/service/http/decode-text.ts'
            ${code.replace(DECODER, `${DECODER} if (typeof str === 'string') return decodeText(str);`)}`,
          map: null,
        }
      },
    },
    buildEnd(error) {
      if (!error && !isFound) this.error('The framework decodes texts in another way: see `decodeText`.')
    },
  }
}
