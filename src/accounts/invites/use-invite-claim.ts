import { useEffect, useRef } from 'react'
import { deviceStorage } from '#core/browser/storage.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useLocale } from '#locale/use-locale.ts'
import { INVITE_CODE_STORAGE_KEY } from './invite-code.ts'
import { claimInviteCode } from './operations.ts'

const ADDED = defineTexts({ tr: 'Davet kodu eklendi', en: 'Invite code added' })

async function claim(code: string, locale: Locale): Promise<void> {
  try {
    const { ok } = await claimInviteCode({ data: { code, locale } })
    if (ok) toast.success(ADDED[locale])
  } catch (error) {
    // The claim may never have arrived, so the code waits for the next visit.
    if (isUnanswered(error)) return
  }
  deviceStorage.remove(INVITE_CODE_STORAGE_KEY)
}

/** Claims the code that an invite page has left on this device, once in a visit. */
export function useInviteClaim(isOnboarded: boolean): void {
  const { locale } = useLocale()
  const isStarted = useRef(false)

  useEffect(() => {
    const code = deviceStorage.read(INVITE_CODE_STORAGE_KEY)
    if (!isOnboarded || !code || isStarted.current) return
    isStarted.current = true
    void claim(code, locale)
  }, [isOnboarded, locale])
}
