import { useMutation } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useTexts } from '#locale/use-locale.ts'
import { fixCaptionForPlatformFn } from '#platforms/rules/operations.ts'

const FAILED = defineTexts({ tr: 'Şu an kısaltılamadı. Yeniden dene.', en: 'Could not shorten right now.' })

export interface AutoFix {
  start: (platform: PlatformId) => void
  running: boolean
  failure: string | undefined
}

/** Has a platform's whole text shortened. An answer to a text that was edited meanwhile is dropped. */
export function useAutoFix(
  textOf: (platform: PlatformId) => string,
  onFixed: (platform: PlatformId, caption: string) => void,
): AutoFix {
  const failed = useTexts(FAILED)
  const fix = useMutation({
    mutationFn: (data: { platform: PlatformId; caption: string }) => fixCaptionForPlatformFn({ data }),
    onSuccess(answer, { platform, caption }) {
      if (answer.ok && textOf(platform) === caption) onFixed(platform, answer.caption)
    },
  })

  const refusal = fix.data?.ok === false ? fix.data.message : undefined
  return {
    start: (platform) => fix.mutate({ platform, caption: textOf(platform) }),
    running: fix.isPending,
    failure: fix.isError ? failed : refusal,
  }
}
