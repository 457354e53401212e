import { RotateCcw, Sparkles, ZoomIn, ZoomOut, type LucideIcon } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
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
    <div lang="tr" className="flex flex-wrap items-center px-1.5 py-1">
      <Button {...wordButton(zoomed)} title="4:5 Otomatik Kadraj (Alanı Doldur)" onClick={onFill}>
        <Sparkles />
        Otomatik
      </Button>
      <Button
        {...wordButton(!zoomed && centred)}
        title="Sığdır (Tam Görsel)"
        onClick={() => onChange(DEFAULT_CROP)}
      >
        Sığdır
      </Button>
      <div className="ms-auto flex">
        {(crop.scale !== 1 || !centred) && (
          <SignButton icon={RotateCcw} label="Kadrajı Sıfırla" onClick={() => onChange(DEFAULT_CROP)} />
        )}
        <SignButton icon={ZoomIn} label="Yakınlaştır" onClick={() => onChange(zoomBy(crop, ZOOM_STEP))} />
        <SignButton icon={ZoomOut} label="Uzaklaştır" onClick={() => onChange(zoomBy(crop, -ZOOM_STEP))} />
      </div>
    </div>
  )
}

/** Equally wide in both states, so that nothing moves under the finger. */
function wordButton(highlighted: boolean) {
  return {
    size: 'sm',
    variant: highlighted ? 'secondary' : 'ghost',
    className: 'gap-1.5 px-2.5',
    'aria-pressed': highlighted,
  } as const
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
    <Button variant="ghost" size="icon" className="w-10" aria-label={label} title={label} onClick={onClick}>
      <Icon />
    </Button>
  )
}
