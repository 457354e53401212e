import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { callLocale } from '#locale/call-locale.ts'
import { platformName } from '#platforms/names.ts'

/** Long enough to read what an account means for plans. */
const LONG_TOAST_MS = 9000

const CONNECTED = defineTexts({
  tr: (label: string) => `${label} bağlandı. Paylaşım artık doğrudan gider.`,
  en: (label) => `${label} connected. Posts now go out directly.`,
})

/**
 * It is told as a page loads, which may be before the page has turned to the device's language. The plans that now go to
 * the account are added once they are counted, as they were made for whichever was connected then.
 */
export async function tellConnected(
  platform: PlatformId,
  text = CONNECTED[callLocale()](platformName(platform, 'connect')),
): Promise<void> {
  const id = toast.success(text, { id: 'connect-return' })
  try {
    const { plansOfAccount } = await import('./plans-of-account.ts')
    const description = await plansOfAccount(platform)
    if (description) toast.success(text, { id, description, duration: LONG_TOAST_MS })
  } catch (error) {
    console.warn('The plans of a new account could not be counted', error)
  }
}
