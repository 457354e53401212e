import { downloadAddress, downloadBlob } from '#core/browser/download.ts'
import { isInAppView } from '#core/browser/native-bridge.ts'
import { defineTexts } from '#core/config/locale.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'

const TEXTS = defineTexts({
  tr: {
    preparing: 'Dosya hazırlanıyor…',
    saved: 'Görsel telefona kaydedildi',
    failed: 'Dosya uygulamadan kaydedilemedi. Pelora’yı telefonunun tarayıcısında açıp oradan indir.',
  },
  en: {
    preparing: 'Preparing the file…',
    saved: 'Image saved to your phone',
    failed: "The file couldn't be saved from the app. Open Pelora in your phone's browser to download it.",
  },
})

/** `saved` into the phone's gallery; `opened` in the phone's browser, which downloads it. */
export type SavedFile = 'downloaded' | 'saved' | 'opened'

/**
 * The one way to give somebody a file, which is a blob or an address. The phone app's web view downloads nothing, so
 * there the app gets it. Fails when it cannot arrive.
 */
export async function saveFile(file: Blob | string, name: string): Promise<SavedFile> {
  if (isInAppView()) return (await import('./save-in-app.ts')).saveInApp(file, name)
  if (typeof file === 'string') downloadAddress(file, name)
  else downloadBlob(file, name)
  return 'downloaded'
}

/** The same for a button, in the app with a word on how it went. A browser shows its downloads itself. */
export async function saveAndTell(file: Blob | string, name: string): Promise<void> {
  const texts = TEXTS[pageLocale()]
  const id = isInAppView() ? toast.loading(texts.preparing) : undefined
  try {
    const outcome = await saveFile(file, name)
    if (outcome === 'saved') toast.success(texts.saved, { id })
    else if (id) toast.dismiss(id)
  } catch (error) {
    toast.error(failureText(error, { fallback: texts.failed }), { id })
  }
}
