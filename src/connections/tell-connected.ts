import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { callLocale } from '#locale/call-locale.ts'
import { platformName } from '#platforms/names.ts'

const CONNECTED = defineTexts({
  tr: (label: string) => `${label} bağlandı. Paylaşım artık doğrudan gider.`,
  en: (label) => `${label} connected. Posts now go out directly.`,
})

/** It is told as a page loads, which may be before the page has turned to the device's language. */
export function tellConnected(platform: PlatformId): void {
  toast.success(CONNECTED[callLocale()](platformName(platform, 'connect')), { id: 'connect-return' })
}
