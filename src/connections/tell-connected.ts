import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { platformName } from '#platforms/names.ts'

const CONNECTED = defineTexts({
  tr: (label: string) => `${label} bağlandı. Paylaşım artık doğrudan gider.`,
  en: (label) => `${label} connected. Posts now go out directly.`,
})

export function tellConnected(platform: PlatformId, locale: Locale): void {
  toast.success(CONNECTED[locale](platformName(platform, 'connect')), { id: 'connect-return' })
}
