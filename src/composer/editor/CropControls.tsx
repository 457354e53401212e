/*
 * Lets the person choose a crop ratio, then zoom into the photo and shift the cut-out part. The
 * component holds no state of its own: the current values come from `edit`, and a click or slider
 * move goes to `onChange` as a partial change, which the parent merges and passes back down.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Slider } from '#core/ui/form/Slider.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { CROP_RATIOS } from '#media/editor/photo-edit.ts'
import type { Size } from '#media/formats.ts'
import type { EditControlsProps } from './edit-controls.ts'
import { PictureChoice } from './PictureChoice.tsx'

/**
 * The side in CSS pixels of the square that a ratio's sample must fit into.
 */
const THUMBNAIL_SIDE = 36
const SHIFT = { min: -1, max: 1, step: 0.05, origin: 0 }

const TEXTS = defineTexts({
  tr: { title: 'Kırp', zoom: 'Yakınlaş', across: 'Sol–sağ', down: 'Yukarı–aşağı' },
  en: { title: 'Crop', zoom: 'Zoom', across: 'Left–right', down: 'Up–down' },
})

/**
 * Fits the ratio into the thumbnail square, and the top margin lines samples up at the bottom. A
 * ratio of 0.8 gives 28.8 × 36 with no margin, and a ratio of 2 gives 36 × 18 with a margin of 18.
 */
function shapeOf(ratio: number) {
  const height = THUMBNAIL_SIDE / Math.max(1, ratio)
  return { width: height * ratio, height, marginTop: THUMBNAIL_SIDE - height }
}

export function CropControls({
  edit,
  onChange,
  thumbnail,
  size,
}: EditControlsProps & { thumbnail: string; size: Size | null }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  return (
    <>
      <div role="radiogroup" aria-label={texts.title} className="editor-ratios">
        {CROP_RATIOS.map((crop) => {
          // The label is split at spaces: the first word is the name, the second the ratio in
          // softer type. A third word would not be shown.
          const [name, ratio] = crop[locale].split(' ')
          return (
            <PictureChoice
              key={crop.id}
              chosen={crop.id === edit.crop}
              thumbnail={thumbnail}
              look={shapeOf(crop.ratio || (size ? size.width / size.height : 1))}
              onChoose={() => onChange({ crop: crop.id, ox: 0, oy: 0 })}
            >
              {name} <span className="text-soft tabular-nums">{ratio}</span>
            </PictureChoice>
          )
        })}
      </div>
      <div>
        <Slider
          label={texts.zoom}
          min={1}
          max={3}
          step={0.05}
          value={edit.zoom}
          onChange={(zoom) => onChange({ zoom })}
        />
        <Slider label={texts.across} {...SHIFT} value={edit.ox} onChange={(ox) => onChange({ ox })} />
        <Slider label={texts.down} {...SHIFT} value={edit.oy} onChange={(oy) => onChange({ oy })} />
      </div>
    </>
  )
}
