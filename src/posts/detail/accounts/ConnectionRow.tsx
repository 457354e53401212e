/*
 * Folds the details of the connections into a Disclosure, with the number of linked accounts as
 * its note. Inside are the selected and the connected platforms, followed by notes that only
 * concern photos. It is left out once the text is closed, and until the accounts are known.
 */
import { Plug } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isMadeFor } from '#posts/post.ts'
import { isVideoPlatform } from '#posts/publish/video-platform.ts'
import { targetLabel } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Bağlantılar',
    noVideo: 'Henüz video yok. Görsel paylaşım YouTube ve TikTok’a gitmez.',
    // `rest` follows the full stop directly, so whatever is passed has to bring its own leading
    // space.
    linked: (selected: string, linked: string, rest: string) =>
      `Seçilen: ${selected}. Bağlı: ${linked}. Yayınla açıklama ve etiketleri gönderir.${rest}`,
    fromDevice: ' Video YouTube ve TikTok’a cihazdan yüklenir.',
    unlinked: (legacy: string) => `Bağlı değil.${legacy} Hesap bağla ile izin ver.`,
    legacy: (handle: string) => ` Eski profil notu @${handle} bağlantı sayılmaz.`,
  },
  en: {
    title: 'Connections',
    noVideo: 'No video yet. Image posts do not go to YouTube or TikTok.',
    linked: (selected, linked, rest) =>
      `Selected: ${selected}. Connected: ${linked}. Publish sends the caption and hashtags.${rest}`,
    fromDevice: ' Video is uploaded to YouTube and TikTok from your device.',
    unlinked: (legacy) => `Not connected.${legacy} Use Connect account to give permission.`,
    legacy: (handle) => ` The old profile note @${handle} does not count as a connection.`,
  },
})

/**
 * Joins the labels in the order given, so two platforms read as "A, B" and an empty list gives an
 * empty string.
 */
const listed = (platforms: PlatformId[]) => platforms.map(targetLabel).join(', ')

/** The small print of the accounts. */
export function ConnectionRow() {
  const { post, isTextOpen, targets, accounts, run } = usePostDetail()
  const texts = useTexts(TEXTS)
  const t = usePostWords()
  // Without the check on `known`, accounts that are still loading would be reported as not
  // connected.
  if (!isTextOpen || !accounts.known) return null
  const { linked } = accounts
  const legacy = post.legacyHandle ? texts.legacy(post.legacyHandle) : ''
  // Up to two sentences, each with a leading space: the one about uploading from the device, only
  // if this run brings a video, and then the old profile note. With neither, the text ends after
  // "hashtags." The wording for no connection takes `legacy` alone, as nothing would be uploaded.
  const rest = `${run.bringsVideo ? texts.fromDevice : ''}${legacy}`
  const isPhoto = post.mediaKind !== 'video'

  // The note is a plain count, so it is 0 when no account is linked, and the paragraph inside then
  // explains how to connect.
  return (
    <Disclosure icon={<Plug />} title={texts.title} note={linked.length}>
      <div className="grid gap-2 text-small text-soft">
        <p>
          {linked.length > 0 ? texts.linked(listed(targets), listed(linked), rest) : texts.unlinked(legacy)}
        </p>
        {isPhoto && [post.platform, ...linked].some(isVideoPlatform) && <p>{texts.noVideo}</p>}
        {isPhoto && isMadeFor(post, 'tiktok') && <p>{t('share.tiktokVideoOnly')}</p>}
      </div>
    </Disclosure>
  )
}
