import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import {
  DEFAULT_TEMPLATE_COLORS,
  isTemplateAutoColor,
  normalizeTemplateLayoutId,
} from '#media/templates/catalog.ts'

const TEMPLATE_CUSTOMIZATION_KEY = 'pelora-template-customization'

/** The layout and the colours last chosen on this device, in the composer or in the settings. */
export interface TemplateCustomization {
  layoutId: number
  lineColor: string
  bandColor: string
  textColor: string
  autoColor?: boolean
}

function readStored(): Record<string, unknown> {
  const stored = deviceStorage.readJson(TEMPLATE_CUSTOMIZATION_KEY)
  return isRecord(stored) ? stored : {}
}

/** What is stored, with the defaults in place of whatever is missing or unusable. */
export function readTemplateCustomization(): Required<TemplateCustomization> {
  const stored = readStored()
  const color = (key: keyof typeof DEFAULT_TEMPLATE_COLORS) =>
    (typeof stored[key] === 'string' && stored[key]) || DEFAULT_TEMPLATE_COLORS[key]
  const colors = {
    lineColor: color('lineColor'),
    bandColor: color('bandColor'),
    textColor: color('textColor'),
  }
  return {
    layoutId: Number.isInteger(stored.layoutId) ? normalizeTemplateLayoutId(stored.layoutId) : 1,
    ...colors,
    autoColor: typeof stored.autoColor === 'boolean' ? stored.autoColor : isTemplateAutoColor(colors),
  }
}

/** Replaces the whole record: a stored `autoColor` goes, and the colours speak for themselves again. */
export function writeTemplateCustomization({
  layoutId,
  lineColor,
  bandColor,
  textColor,
}: TemplateCustomization) {
  deviceStorage.write(
    TEMPLATE_CUSTOMIZATION_KEY,
    JSON.stringify({ layoutId, lineColor, bandColor, textColor }),
  )
}

export function writeTemplateAutoColor(autoColor: boolean) {
  deviceStorage.write(TEMPLATE_CUSTOMIZATION_KEY, JSON.stringify({ ...readStored(), autoColor }))
}
