/*
 * Opens the stock photo search, started on the occasion that the draft's `readQuery` names, and
 * hands the pick to `handlePhotoFile`.
 */
import { occasionKey } from '#collections/stock/stock-photo.ts'
import { StockPhotoDialog } from '#collections/stock/StockPhotoDialog.tsx'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'

export function StockSheet({ open, onClose }: ToolSheetProps) {
  // Read before the early return, because hooks must also run while the sheet is closed.
  const linked = new URLSearchParams(useWordlessDraft().readQuery).get('stock')
  if (!open) return null
  return (
    <StockPhotoDialog
      occasion={occasionKey(linked ?? '') || undefined}
      onPick={handlePhotoFile}
      onClose={onClose}
    />
  )
}
