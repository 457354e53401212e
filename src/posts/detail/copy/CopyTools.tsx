/*
 * Gives the buttons that take a post's text and image out of the app: copy the text, download the
 * image, or do both for Google Business. The text comes from the caption shown now, and the work
 * is done by copy-text and take-away. Their outcomes are turned into messages here, some with a
 * button that opens a page.
 */
import { useQuery } from '@tanstack/react-query'
import { Copy, Download, Store } from 'lucide-react'
import type { ReactNode } from 'react'
import { openExternalLink } from '#core/browser/native-bridge.ts'
import { defineTexts } from '#core/config/locale.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { copyAndTell } from '#core/ui/copy-and-tell.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { isFileLost, tellWhereFilesArrive, whereFilesArrive } from '#media/save/save-file.ts'
import { describeError } from '#posts/describe-error.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { composeCopyText } from './copy-text.ts'
import { copyForGoogleBusiness, downloadPostImage } from './take-away.ts'

const GOOGLE_BUSINESS_URL = 'https://business.google.com/'

/** Long enough to answer the phone's own question about the download first. */
const OFFER_MS = 30_000

/**
 * The keys under `copied` are the outcomes of copyForGoogleBusiness other than 'nothing', and are
 * looked up by them. A new outcome needs its words here in both languages.
 */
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
    openGoogle: "Google'ı aç",
    copyFailed: 'Kopyalanamadı. Yeniden dene.',
    saved: 'Görsel telefona kaydedildi',
    saveFailed: 'Görsel kaydedilemedi. Yeniden dene.',
    unreadable: 'Görsel indirilemiyor. Açıp oradan kaydet.',
    openImage: 'Görseli aç',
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
    openGoogle: 'Open Google',
    copyFailed: 'Could not copy. Try again.',
    saved: 'Image saved',
    saveFailed: 'Image could not be saved. Try again.',
    unreadable: 'The image can’t be downloaded. Open it and save it there.',
    openImage: 'Open the image',
  },
})

/** They take the texts as they are shown, saved or not: of a caption with sections, the open one. */
export function CopyTools({ children }: { children: ReactNode }) {
  const { post, caption: shown, isBareStory, shownImage } = usePostDetail()
  const words = useTexts(TEXTS)
  // Needed just for the wording of a failed download, which depends on whether the account has a
  // staff role.
  const entitlement = useQuery(entitlementQuery()).data
  const { text: caption, hashtags } = shown
  // Takes the first that isn't empty: the image shown, then the processed one, then the original.
  // It decides whether there is a download button and what the copy for Google takes along.
  const imageUrl = shownImage || post.processedImage || post.originalImage

  // Builds the part of a toast that keeps it up for 30 seconds with a button to open the address.
  const offerToOpen = (label: string, address: string) => ({
    duration: OFFER_MS,
    action: { label, onClick: () => openExternalLink(address) },
  })

  // The location is passed so that lines that merely name the place can be left out of the copy.
  const copy = () => copyAndTell(composeCopyText(caption, hashtags, post.location), words.copied.text)

  // Handles three outcomes and a thrown error. 'saved' gets a success message, 'downloaded' a word
  // on where files arrive, and 'unreadable' an offer to open the image, as it can still be saved
  // by hand from there.
  async function download() {
    if (isFileLost()) return
    try {
      const outcome = await downloadPostImage(post)
      if (outcome === 'saved') toast.success(words.saved)
      if (outcome === 'downloaded') tellWhereFilesArrive()
      if (outcome === 'unreadable')
        toast.error(words.unreadable, offerToOpen(words.openImage, post.processedImage))
    } catch (error) {
      toast.error(describeError(error, hasStaffRole(entitlement), words.saveFailed))
    }
  }

  // Partial success counts as success: if just the text or just the image got through, the message
  // says which, and the way to Google is still offered. Only 'nothing' is told as a failure.
  async function copyForGoogle() {
    const outcome = await copyForGoogleBusiness({ caption, hashtags, imageUrl })
    const description = imageUrl ? whereFilesArrive() : undefined
    if (outcome === 'nothing') toast.error(words.copyFailed, { description })
    else {
      const offer = offerToOpen(words.openGoogle, GOOGLE_BUSINESS_URL)
      toast.success(words.copied[outcome], { ...offer, description })
    }
  }

  // A bare story has no copy button. Hashtags alone do not enable the copy for Google: it needs a
  // caption or a shown image.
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
