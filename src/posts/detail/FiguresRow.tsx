import { ChartNoAxesColumn } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { usePostDetail } from './post-detail.ts'

const SmartBoostModal = lazyDialog(
  async () => (await import('#posts/boost/SmartBoostModal.tsx')).SmartBoostModal,
)

const TEXTS = defineTexts({
  tr: {
    open: 'İstatistik & Boost',
    title: 'Smart Boost (Organikten Reklama)',
    text: "Etkileşim baseline'ın %20 üstündeyse 150 TL ile PAUSED reklam hazırla.",
  },
  en: {
    open: 'Stats & Boost',
    title: 'Smart Boost (organic to ad)',
    text: 'If engagement is 20% above your baseline, prepare a PAUSED ₺150 ad.',
  },
})

export function FiguresRow() {
  const texts = useTexts(TEXTS)
  const { post } = usePostDetail()
  const [isOpen, setOpen] = useState(false)
  return (
    <div className="border-y">
      <SettingsRow
        icon={<ChartNoAxesColumn />}
        label={texts.open}
        hint={`${texts.title}: ${texts.text}`}
        onClick={() => setOpen(true)}
      />
      {isOpen && (
        <SmartBoostModal
          postId={post.id}
          postCaption={captionForPlatform(post.caption, 'instagram').trim()}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  )
}
