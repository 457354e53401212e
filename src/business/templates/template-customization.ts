import type { BusinessProfile } from '#business/business-profile.ts'
import { createPageStore } from '#core/browser/page-store.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { DEFAULT_TEMPLATE_COLORS, isTemplateAutoColor } from '#media/templates/catalog.ts'

const TEMPLATE_CUSTOMIZATION_KEY = 'pelora-template-customization'
/** The hosted server takes more ids than there are layouts. */
const LAST_LAYOUT_ID = 40

/** The layout and the colours last chosen on this device, in the composer or in the settings. */
export interface TemplateCustomization {
  layoutId: number
  lineColor: string
  bandColor: string
  textColor: string
  autoColor?: boolean
}

export type TemplateChoices = Partial<TemplateCustomization>

export const TEMPLATE_COLOR_KEYS = ['lineColor', 'bandColor', 'textColor'] as const

/** As much of the stored record as can be used. */
export function readTemplateChoices(): TemplateChoices {
  const stored = deviceStorage.readJson(TEMPLATE_CUSTOMIZATION_KEY)
  if (!isRecord(stored)) return {}
  const usable = [
    ...TEMPLATE_COLOR_KEYS.filter((key) => typeof stored[key] === 'string' && stored[key]),
    ...(Number.isInteger(stored.layoutId) ? ['layoutId'] : []),
    ...(typeof stored.autoColor === 'boolean' ? ['autoColor'] : []),
  ]
  return Object.fromEntries(usable.map((key) => [key, stored[key]]))
}

/** The device's record, held here too so that the choices work where storage is blocked. */
export const templateChoices = createPageStore(readTemplateChoices())

/** The device's choices go before the shop's. */
export function customizationOf(
  choices: TemplateChoices,
  profile?: BusinessProfile,
): Required<TemplateCustomization> {
  const colors = {
    lineColor: choices.lineColor ?? profile?.templateLineColor ?? DEFAULT_TEMPLATE_COLORS.lineColor,
    bandColor: choices.bandColor ?? profile?.templateBandColor ?? DEFAULT_TEMPLATE_COLORS.bandColor,
    textColor: choices.textColor ?? profile?.templateTextColor ?? DEFAULT_TEMPLATE_COLORS.textColor,
  }
  const layoutId = choices.layoutId ?? profile?.selectedTemplateLayout ?? 1
  return {
    layoutId: Math.min(Math.max(layoutId, 1), LAST_LAYOUT_ID),
    ...colors,
    autoColor: choices.autoColor ?? isTemplateAutoColor(colors),
  }
}

/** Replaces the whole record. An `autoColor` holds for this page only; after it the colours speak for themselves. */
export function writeTemplateCustomization({
  layoutId,
  lineColor,
  bandColor,
  textColor,
  autoColor,
}: TemplateCustomization) {
  const record = { layoutId, lineColor, bandColor, textColor }
  deviceStorage.write(TEMPLATE_CUSTOMIZATION_KEY, JSON.stringify(record))
  templateChoices.set({ ...record, autoColor })
}

export function writeTemplateAutoColor(autoColor: boolean) {
  deviceStorage.write(TEMPLATE_CUSTOMIZATION_KEY, JSON.stringify({ ...readTemplateChoices(), autoColor }))
  templateChoices.set({ ...templateChoices.get(), autoColor })
}
