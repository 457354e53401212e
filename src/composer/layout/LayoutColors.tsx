/*
 * Edits the colours of a ready layout for the posting shop: one checkbox for automatic colours and
 * one colour input for each key in `TEMPLATE_COLOR_KEYS`. It keeps no state of its own. Each
 * change is written to the customization under the shop's entitlement, and the values shown come
 * from the `layout` that the parent passes in.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import {
  TEMPLATE_COLOR_KEYS,
  writeTemplateAutoColor,
  writeTemplateCustomization,
} from '#business/templates/template-customization.ts'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { BrandLayout } from './brand-layout.ts'

/**
 * Besides the two texts for the checkbox, the keys here must match `TEMPLATE_COLOR_KEYS`, because
 * each input finds its label by its colour key.
 */
const TEXTS = defineTexts({
  tr: {
    auto: 'Renkleri görsele göre otomatik seç',
    autoNote: '(yazı ve çizgi, altındaki rengin zıttı olur)',
    lineColor: 'Çizgi:',
    bandColor: 'Bant:',
    textColor: 'Yazı:',
  },
  en: {
    auto: 'Pick colours from the image automatically',
    autoNote: '(text and lines take the opposite of the colour beneath)',
    lineColor: 'Line:',
    bandColor: 'Band:',
    textColor: 'Text:',
  },
})

export function LayoutColors({ layout: { layoutId, details } }: { layout: BrandLayout }) {
  const texts = useTexts(TEXTS)
  // The entitlement says whose customization is written, so without a shop there is nothing to
  // edit and nothing is drawn.
  const account = usePostingShop()?.entitlement
  if (!account) return null
  // Picking a colour by hand ends the automatic choice. The order of the spread matters: picking a
  // new `lineColor` writes all present details, then `autoColor: false`, and last the new line
  // colour over the old one.
  return (
    <div>
      <Checkbox checked={details.autoColor} onChange={(auto) => writeTemplateAutoColor(account, auto)}>
        <span className="block text-small font-semibold">{texts.auto}</span>
        <span className="block text-smallest text-soft">{texts.autoNote}</span>
      </Checkbox>
      <div className="flex flex-wrap gap-x-5 gap-y-2">
        {TEMPLATE_COLOR_KEYS.map((key) => (
          <label key={key} className="flex items-center gap-2 text-small font-semibold">
            {texts[key]}
            <input
              type="color"
              value={details[key]}
              className={cx('size-11 cursor-pointer', details.autoColor && 'opacity-50')}
              onChange={(event) =>
                writeTemplateCustomization(account, {
                  ...details,
                  layoutId,
                  autoColor: false,
                  [key]: event.currentTarget.value,
                })
              }
            />
          </label>
        ))}
      </div>
    </div>
  )
}
