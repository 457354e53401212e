/*
 * Sends a platform's current text to be shortened and hands the answer back through the caller's
 * `onFixed`; the hook itself stores no text.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useChange } from '#core/data/use-change.ts'
import { useTexts } from '#locale/use-locale.ts'
import { fixCaptionMutation } from '#platforms/rules/queries.ts'

const FAILED = defineTexts({ tr: 'Şu an kısaltılamadı. Yeniden dene.', en: 'Could not shorten right now.' })

export interface AutoFix {
  start: (platform: PlatformId) => void
  /**
   * One change serves whichever platform was started, so neither this nor `failure` tells which
   * platform it belongs to.
   */
  running: boolean
  failure: string | undefined
}

/** Has a platform's whole text shortened. An answer to a text that was edited meanwhile is dropped. */
export function useAutoFix(
  textOf: (platform: PlatformId) => string,
  onFixed: (platform: PlatformId, caption: string) => void,
): AutoFix {
  const failed = useTexts(FAILED)
  const fix = useChange(fixCaptionMutation(), {
    quiet: true,
    onDone(answer, { platform, caption }) {
      if (answer.ok && textOf(platform) === caption) onFixed(platform, answer.caption)
    },
  })

  // A refusal is an answer with `ok: false` and brings its own message. When the call itself
  // fails, the general text is shown instead.
  const refusal = fix.answer?.ok === false ? fix.answer.message : undefined
  return {
    start: (platform) => void fix.send({ platform, caption: textOf(platform) }),
    running: fix.isPending,
    failure: fix.error ? failed : refusal,
  }
}
