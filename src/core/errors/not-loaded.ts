import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'

/** Long enough to reach the button. */
const TOAST_MS = 12_000

export const NOT_LOADED = defineTexts({
  tr: { message: 'Bu bölüm yüklenemedi.', reload: 'Sayfayı yenile' },
  en: { message: "This part couldn't be loaded.", reload: 'Reload the page' },
})

export const reloadPage = (): void => location.reload()

/**
 * After a release the file of a part is gone for good, and only a reload brings the new one. That costs what was
 * typed, so it is offered and never done unasked. Without a network it would end on the browser's error page.
 */
export function reloadOffer() {
  const action = { label: NOT_LOADED[pageLocale()].reload, onClick: reloadPage }
  return navigator.onLine ? { action, duration: TOAST_MS } : {}
}

/** For a press whose code did not come. */
export function tellNotLoaded(): void {
  toast.error(NOT_LOADED[pageLocale()].message, { id: 'not-loaded', ...reloadOffer() })
}
