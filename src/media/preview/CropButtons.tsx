import { RotateCcw, ZoomIn, ZoomOut, type LucideIcon } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { Crop } from '#media/formats.ts'
import { zoomBy } from './crop-gesture.ts'

const ZOOM_STEP = 0.25

interface CropButtonsProps {
  crop: Crop
  onChange: (crop: Crop) => void
  onFill: () => void
}

/** They stand under the picture: on it they would hide the name and the phone of most layouts. */
export function CropButtons({ crop, onChange, onFill }: CropButtonsProps) {
  const zoomed = crop.scale > 1.05
  const centred = crop.x === 0 && crop.y === 0
  return (
    <div lang="tr" className="crop-buttons flex flex-wrap items-center gap-1.5 py-3">
      <Chip chosen={zoomed} title="4:5 Otomatik Kadraj (Alanı Doldur)" onClick={onFill}>
        Otomatik
      </Chip>
      <Chip chosen={!zoomed && centred} title="Sığdır (Tam Görsel)" onClick={() => onChange(DEFAULT_CROP)}>
        Sığdır
      </Chip>
      <div className="ms-auto flex gap-1.5">
        {(crop.scale !== 1 || !centred) && (
          <SignButton icon={RotateCcw} label="Kadrajı Sıfırla" onClick={() => onChange(DEFAULT_CROP)} />
        )}
        <SignButton icon={ZoomIn} label="Yakınlaştır" onClick={() => onChange(zoomBy(crop, ZOOM_STEP))} />
        <SignButton icon={ZoomOut} label="Uzaklaştır" onClick={() => onChange(zoomBy(crop, -ZOOM_STEP))} />
      </div>
    </div>
  )
}

function SignButton({
  icon: Icon,
  label,
  onClick,
}: {
  icon: LucideIcon
  label: string
  onClick: () => void
}) {
  return (
    <Button
      variant="outline"
      size="icon"
      className="size-10 min-h-0 min-w-0"
      aria-label={label}
      title={label}
      onClick={onClick}
    >
      <Icon />
    </Button>
  )
}
