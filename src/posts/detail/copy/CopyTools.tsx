import { useQuery } from '@tanstack/react-query'
import { Copy, Download, Store } from 'lucide-react'
import type { ReactNode } from 'react'
import { copyText } from '#core/browser/clipboard.ts'
import { defineTexts } from '#core/config/locale.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { describeError } from '#posts/describe-error.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { composeCopyText } from './copy-text.ts'
import { copyForGoogleBusiness, downloadPostImage } from './take-away.ts'

const TEXTS = defineTexts({
  tr: {
    copy: 'Kopyala',
    download: 'Görseli indir',
    copyForGoogle: "Google'a kopyala",
    copied: {
      both: "Metin kopyalandı, görsel indirildi. Google İşletme'de 'Güncelleme ekle' ile yapıştır.",
      text: 'Metin kopyalandı',
      image: 'Görsel indirildi',
    },
    copyFailed: 'Kopyalanamadı. Yeniden dene.',
    saved: 'Görsel telefona kaydedildi',
    saveFailed: 'Görsel kaydedilemedi. Yeniden dene.',
  },
  en: {
    copy: 'Copy',
    download: 'Download image',
    copyForGoogle: 'Copy for Google',
    copied: {
      both: "Text copied, image downloaded. Paste them in Google Business under 'Add update'.",
      text: 'Text copied',
      image: 'Image downloaded',
    },
    copyFailed: 'Could not copy. Try again.',
    saved: 'Image saved',
    saveFailed: 'Image could not be saved. Try again.',
  },
})

/** They take the texts as they are shown, saved or not: of a caption with sections, the open one. */
export function CopyTools({ children }: { children: ReactNode }) {
  const { post, caption: shown, isBareStory, shownImage } = usePostDetail()
  const words = useTexts(TEXTS)
  const entitlement = useQuery(entitlementQuery()).data
  const { text: caption, hashtags } = shown
  const imageUrl = shownImage || post.processedImage || post.originalImage

  async function copy() {
    if (await copyText(composeCopyText(caption, hashtags, post.location))) toast.success(words.copied.text)
    else toast.error(words.copyFailed)
  }

  async function download() {
    try {
      if ((await downloadPostImage(post)) === 'saved') toast.success(words.saved)
    } catch (error) {
      toast.error(describeError(error, hasStaffRole(entitlement), words.saveFailed))
    }
  }

  async function copyForGoogle() {
    const outcome = await copyForGoogleBusiness({ caption, hashtags, imageUrl })
    if (outcome === 'nothing') toast.error(words.copyFailed)
    else toast.success(words.copied[outcome])
  }

  return (
    <>
      {!isBareStory && (
        <button type="button" className="ui-tool" onClick={copy}>
          <Copy /> {words.copy}
        </button>
      )}
      {imageUrl && (
        <button type="button" className="ui-tool" onClick={download}>
          <Download /> {words.download}
        </button>
      )}
      {children}
      <button
        type="button"
        className="ui-tool"
        disabled={!caption.trim() && !shownImage}
        onClick={copyForGoogle}
      >
        <Store /> {words.copyForGoogle}
      </button>
    </>
  )
}
