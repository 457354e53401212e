/*
 * A button that opens the tool menu as a dialog. The caller's `className` goes on the button, so
 * each place can decide at which width it shows.
 */
import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'

/**
 * The menu's code is loaded when it is first opened, not with the page.
 */
const ToolMenu = lazyDialog(async () => (await import('./ToolMenu.tsx')).ToolMenu)

const MORE = defineTexts({ tr: 'Diğer araçlar', en: 'More tools' })

export function MoreTools({ className }: { className?: string }) {
  const title = useTexts(MORE)
  // The menu is mounted only while this is true, so each opening starts it anew.
  const [open, setOpen] = useState(false)
  return (
    <>
      <button
        type="button"
        aria-haspopup="dialog"
        className={cx('ui-tool text-soft', className)}
        onClick={() => setOpen(true)}
      >
        <ChevronDown />
        {title}
      </button>
      {open && <ToolMenu title={title} onClose={() => setOpen(false)} />}
    </>
  )
}
