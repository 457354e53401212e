/*
 * Says in one paragraph which platforms are selected and which are connected, or that none is
 * connected. Either wording can end with, or contain, the remark about an old profile note.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { targetLabel } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    linked: (selected: string, linked: string, legacy: string) =>
      `Seçilen: ${selected}. Bağlı: ${linked}. Yayınla açıklama ve etiketleri gönderir. Video YouTube ve TikTok’a cihazdan yüklenir.${legacy}`,
    unlinked: (legacy: string) => `Bağlı değil.${legacy} Hesap bağla ile izin ver.`,
    // Begins with a space because it is joined straight onto a full stop. Without a handle an
    // empty string takes its place, and no double space is left.
    legacy: (handle: string) => ` Eski profil notu @${handle} bağlantı sayılmaz.`,
  },
  en: {
    linked: (selected, linked, legacy) =>
      `Selected: ${selected}. Connected: ${linked}. Publish sends the caption and hashtags. Video is uploaded to YouTube and TikTok from your device.${legacy}`,
    unlinked: (legacy) => `Not connected.${legacy} Use Connect account to give permission.`,
    legacy: (handle) => ` The old profile note @${handle} does not count as a connection.`,
  },
})

const listed = (platforms: PlatformId[]) => platforms.map(targetLabel).join(', ')

export function ConnectionLine() {
  const { post, targets, accounts } = usePostDetail()
  const texts = useTexts(TEXTS)
  // Before the accounts are known, an empty list would read as "Not connected", which may be
  // untrue, so nothing is said until then.
  if (!accounts.known) return null
  const legacy = post.legacyHandle ? texts.legacy(post.legacyHandle) : ''
  return (
    <p>
      {accounts.linked.length > 0
        ? texts.linked(listed(targets), listed(accounts.linked), legacy)
        : texts.unlinked(legacy)}
    </p>
  )
}
