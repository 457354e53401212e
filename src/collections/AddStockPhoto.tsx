/*
 * Lets the user pick a stock photo for one collection. The button opens the dialog, the dialog
 * hands back two addresses, and these are sent as a new item of kind `stock`. No picture file
 * passes through here.
 */
import { Images } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { addItemMutation } from './queries.ts'
import { NOT_ADDED } from './texts.ts'

/**
 * The dialog's code is loaded on demand. It is a named export, so the loader has to take it out of
 * the module.
 */
const StockPhotoDialog = lazyDialog(
  async () => (await import('./stock/StockPhotoDialog.tsx')).StockPhotoDialog,
)

const LABEL = defineTexts({ tr: 'Stok fotoğraf', en: 'Stock photo' })

export function AddStockPhoto({ collectionId }: { collectionId: string }) {
  const label = useTexts(LABEL)
  const notAdded = useTexts(NOT_ADDED)
  const [isOpen, setOpen] = useState(false)
  // Kept here and not in the dialog, which closes right after handing over the addresses. The
  // request outlives it, and the button shows the work. An answer with `ok: false` is a refusal
  // and not a thrown error, so it needs its own message in `onDone`.
  const add = useChange(addItemMutation(), {
    onDone: ({ ok }) => ok || toast.error(notAdded),
    title: notAdded,
  })

  return (
    <div>
      <WorkingButton variant="outline" size="sm" working={add.isPending} onClick={() => setOpen(true)}>
        <Images /> {label}
      </WorkingButton>
      {isOpen && (
        <StockPhotoDialog
          onPickUrl={(ref, thumb) => add.send({ collectionId, kind: 'stock', ref, thumb })}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  )
}
