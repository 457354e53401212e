/*
 * Shows a row that opens the figures and boost dialog for the post. The dialog is mounted only
 * while isOpen is true, so closing it drops its local state and the next opening starts anew. It
 * gets the caption as it reads on Instagram.
 */
import { ChartNoAxesColumn } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { textsOn } from '#posts/post.ts'
import { usePostDetail } from './post-detail.ts'

/**
 * The dynamic import keeps the dialog's code out of the first load.
 */
const SmartBoostModal = lazyDialog(
  async () => (await import('#posts/boost/SmartBoostModal.tsx')).SmartBoostModal,
)

const LABEL = defineTexts({ tr: 'İstatistik & Boost', en: 'Stats & Boost' })

export function FiguresRow() {
  const label = useTexts(LABEL)
  const { post } = usePostDetail()
  const [isOpen, setOpen] = useState(false)
  return (
    <div className="border-y">
      <SettingsRow icon={<ChartNoAxesColumn />} label={label} onClick={() => setOpen(true)} />
      {isOpen && (
        <SmartBoostModal
          postId={post.id}
          postCaption={textsOn(post, 'instagram').caption}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  )
}
