/*
 * Shows what the inbox is for and, once an account is connected, when it was last synced.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'
import { formatDeviceTime } from './device-time.ts'
import type { Inbox } from './inbox.ts'

const TEXTS = defineTexts({
  tr: {
    intro:
      "Bağlı hesaplarınızdan gelen gerçek Instagram DM'lerini ve Instagram ile Facebook gönderi yorumlarını takip edin; Instagram'dakileri yapay zekâ ile saniyeler içinde yanıtlayın.",
    lastSync: 'Son eşitleme',
    firstSync: 'İlk eşitleme arka planda sürüyor…',
  },
  en: {
    intro:
      'Follow the real Instagram DMs and the post comments from your connected Instagram and Facebook accounts, and answer Instagram ones in seconds with AI.',
    lastSync: 'Last sync',
    firstSync: 'First sync is running in the background…',
  },
})

/**
 * `inbox` is undefined until it has been read, and then only the introduction shows. With a
 * connected platform but no `lastSyncedAt`, the second line says that the first sync is still
 * running; with no platform connected it is left out, as there is nothing to sync.
 */
export function InboxIntro({ inbox }: { inbox: Inbox | undefined }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  return (
    <div className="text-soft">
      <p className="text-small">{texts.intro}</p>
      {inbox && inbox.connectedPlatforms.length > 0 && (
        <p className="mt-2 text-smallest">
          {inbox.lastSyncedAt
            ? `${texts.lastSync}: ${formatDeviceTime(inbox.lastSyncedAt, locale)}`
            : texts.firstSync}
        </p>
      )}
    </div>
  )
}
