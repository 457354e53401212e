import { downloadAddress, downloadBlob } from '#core/browser/download.ts'
import { isInAppView } from '#core/browser/native-bridge.ts'
import { otherAppView } from '#core/browser/other-app.ts'
import { defineTexts } from '#core/config/locale.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'

const TEXTS = defineTexts({
  tr: {
    preparing: 'Dosya hazırlanıyor…',
    saved: 'Görsel telefona kaydedildi',
    failed: 'Dosya uygulamadan kaydedilemedi. Pelora’yı telefonunun tarayıcısında açıp oradan indir.',
    elsewhere: {
      sure: 'Bu uygulamanın içine dosya inmez. Menüsünden “Tarayıcıda aç”ı seç, orada indir.',
      likely: 'Bu uygulamaya dosya inmeyebilir. İnmezse sayfayı telefonunun tarayıcısında aç.',
    },
  },
  en: {
    preparing: 'Preparing the file…',
    saved: 'Image saved to your phone',
    failed: "The file couldn't be saved from the app. Open Pelora in your phone's browser to download it.",
    elsewhere: {
      sure: 'No file arrives inside this app. Choose “Open in browser” in its menu, and download it there.',
      likely: "Files may not arrive in this app. If one doesn't, open the page in your phone's browser.",
    },
  },
})

/** `saved` into the phone's gallery; `opened` in the phone's browser, which downloads it; `lost` in another app's view. */
export type SavedFile = 'downloaded' | 'saved' | 'opened' | 'lost'

/** Long enough to find the menu of which it speaks. */
const ELSEWHERE_SHOWN_MS = 15_000

/** What to say beside a file in another app's view of the page. Nothing in a browser. */
export function whereFilesArrive(): string | undefined {
  const view = otherAppView()
  return view && TEXTS[pageLocale()].elsewhere[view]
}

export function tellWhereFilesArrive(): void {
  const elsewhere = whereFilesArrive()
  if (elsewhere) toast.info(elsewhere, { duration: ELSEWHERE_SHOWN_MS })
}

/** Asked before long work for a file. Where none arrives, the person is told so, and it is true. */
export function isFileLost(): boolean {
  const isLost = otherAppView() === 'sure'
  if (isLost) tellWhereFilesArrive()
  return isLost
}

/**
 * The one way to give somebody a file, which is a blob or an address. The phone app's web view downloads nothing, so
 * there the app gets it. Fails when it cannot arrive.
 */
export async function saveFile(file: Blob | string, name: string): Promise<SavedFile> {
  if (isInAppView()) return (await import('./save-in-app.ts')).saveInApp(file, name)
  if (otherAppView() === 'sure') return 'lost'
  if (typeof file === 'string') downloadAddress(file, name)
  else downloadBlob(file, name)
  return 'downloaded'
}

/** The same for a button, in an app with a word on how it went. A browser shows its downloads itself. */
export async function saveAndTell(file: Blob | string, name: string): Promise<void> {
  const texts = TEXTS[pageLocale()]
  const id = isInAppView() ? toast.loading(texts.preparing) : undefined
  try {
    const outcome = await saveFile(file, name)
    if (outcome === 'saved') toast.success(texts.saved, { id })
    else if (id) toast.dismiss(id)
    else tellWhereFilesArrive()
  } catch (error) {
    toast.error(failureText(error, { fallback: texts.failed }), { id })
  }
}
