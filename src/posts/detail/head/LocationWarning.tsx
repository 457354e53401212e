/*
 * Warns that a post went out without its location, when either the status says so or the post
 * carries a warning text of its own.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Konumsuz paylaşıldı',
    refused: 'Konum Instagram tarafından kabul edilmedi, konumsuz paylaşıldı.',
  },
  en: {
    title: 'Published without location',
    refused: 'Location was not accepted by Instagram, published without location.',
  },
})

export function LocationWarning() {
  const { status, locationWarning } = usePostDetail().post
  const texts = useTexts(TEXTS)
  // Either sign is enough. The stored warning is shown as it stands, whatever the locale, and the
  // translated sentence fills in when only the status is set.
  if (status !== 'published_without_location' && !locationWarning) return null
  return (
    <Notice role="note" tone="warning" title={texts.title}>
      {locationWarning || texts.refused}
    </Notice>
  )
}
