/*
 * Draws the row of controls for a crop that the caller owns. Nothing is stored here: which chip
 * looks chosen, and whether the reset button is there, is worked out from the crop at each render.
 * A press hands a finished crop to `onChange`, except for filling, which goes to `onFill` because
 * the scale that fills a frame cannot be told from the crop alone.
 */
import { RotateCcw, ZoomIn, ZoomOut, type LucideIcon } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { Crop } from '#media/formats.ts'
import { zoomBy } from './crop-gesture.ts'

/**
 * From 1 a press gives 1.25; from 1.25 zooming out gives 1, where `zoomBy` also centres the photo.
 */
const ZOOM_STEP = 0.25

const TEXTS = defineTexts({
  tr: {
    fill: 'Otomatik',
    fillHint: '4:5 Otomatik Kadraj (Alanı Doldur)',
    fit: 'Sığdır',
    fitHint: 'Sığdır (Tam Görsel)',
    reset: 'Kadrajı Sıfırla',
    zoomIn: 'Yakınlaştır',
    zoomOut: 'Uzaklaştır',
  },
  en: {
    fill: 'Automatic',
    fillHint: 'Crop to 4:5 (fill the frame)',
    fit: 'Fit',
    fitHint: 'Fit (the whole picture)',
    reset: 'Reset the crop',
    zoomIn: 'Zoom in',
    zoomOut: 'Zoom out',
  },
})

interface CropButtonsProps {
  crop: Crop
  onChange: (crop: Crop) => void
  onFill: () => void
}

/** They stand under the picture: on it they would hide the name and the phone of most layouts. */
export function CropButtons({ crop, onChange, onFill }: CropButtonsProps) {
  const texts = useTexts(TEXTS)
  // Up to 1.05 still counts as fitted: a centred crop of 1.03 marks the fit chip, although the
  // reset button, which compares with exactly 1, is there too.
  const zoomed = crop.scale > 1.05
  // A photo that was moved without any zoom marks neither chip.
  const centred = crop.x === 0 && crop.y === 0
  return (
    <div className="crop-buttons flex flex-wrap items-center gap-1.5 py-3">
      <Chip chosen={zoomed} title={texts.fillHint} onClick={onFill}>
        {texts.fill}
      </Chip>
      <Chip chosen={!zoomed && centred} title={texts.fitHint} onClick={() => onChange(DEFAULT_CROP)}>
        {texts.fit}
      </Chip>
      <div className="ms-auto flex gap-1.5">
        {(crop.scale !== 1 || !centred) && (
          <SignButton icon={RotateCcw} label={texts.reset} onClick={() => onChange(DEFAULT_CROP)} />
        )}
        <SignButton icon={ZoomIn} label={texts.zoomIn} onClick={() => onChange(zoomBy(crop, ZOOM_STEP))} />
        <SignButton icon={ZoomOut} label={texts.zoomOut} onClick={() => onChange(zoomBy(crop, -ZOOM_STEP))} />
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
