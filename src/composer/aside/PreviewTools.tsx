/*
 * The row of buttons under the preview, for crop, layout and score. Each tool is a constant made
 * of an icon, a label and a lazily loaded sheet, which `ToolButton` receives. The draft decides
 * which buttons appear.
 */
import { ChartNoAxesColumn, Crop, PanelBottom } from 'lucide-react'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import type { Tool } from '#composer/tools/tool.ts'
import { ToolButton } from '#composer/tools/ToolButton.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

/**
 * Defined outside the component, as the others are: a lazy component made during render would be a
 * new type each time and lose its state.
 */
const CROP: Tool = {
  icon: Crop,
  label: { tr: 'Kadrajı ayarla', en: 'Adjust the crop' },
  Sheet: lazyDialog(async () => (await import('./CropSheet.tsx')).CropSheet),
}

const LAYOUT: Tool = {
  icon: PanelBottom,
  label: { tr: 'Görsel düzeni', en: 'Image layout' },
  Sheet: lazyDialog(async () => (await import('#composer/layout/LayoutSheet.tsx')).LayoutSheet),
}

const SCORE: Tool = {
  icon: ChartNoAxesColumn,
  label: { tr: 'Görsel skor', en: 'Image score' },
  Sheet: lazyDialog(async () => (await import('./ScoreSheet.tsx')).ScoreSheet),
}

export function PreviewTools() {
  const { mediaKind, photo, visualScore, scoreBusy } = useWordlessDraft()
  return (
    <div className="preview-tools">
      {photo && <ToolButton tool={CROP} />}
      {mediaKind === 'image' && <ToolButton tool={LAYOUT} />}
      {/* With a photo it is there before the score is, so that the lines above it do not move. */}
      {(photo || visualScore) && (
        <ToolButton tool={SCORE}>{scoreBusy ? '…' : visualScore?.overall}</ToolButton>
      )}
    </div>
  )
}
