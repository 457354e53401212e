import type { BusinessProfile, TemplateLook } from '#business/business-profile.ts'
import { createPageStore } from '#core/browser/page-store.ts'
import { isRecord } from '#core/config/is-record.ts'
import type { Entitlement } from '#core/session/account.ts'
import { shopNameOf, shopStorage } from '#core/session/shop-storage.ts'
import { DEFAULT_TEMPLATE_COLORS, isTemplateAutoColor } from '#media/templates/catalog.ts'

const TEMPLATE_CUSTOMIZATION_KEY = 'pelora-template-customization'
/** The hosted server takes more ids than there are layouts. */
const LAST_LAYOUT_ID = 40

/** The layout and the colours that a shop last chose on this device, in the composer or in the settings. */
export interface TemplateCustomization extends TemplateLook {
  autoColor?: boolean
}

export type TemplateChoices = Partial<TemplateCustomization>

export const TEMPLATE_COLOR_KEYS = ['lineColor', 'bandColor', 'textColor'] as const

/** As much of the stored record as can be used. */
export function readTemplateChoices(account: Entitlement): TemplateChoices {
  const stored = shopStorage(account).readJson(TEMPLATE_CUSTOMIZATION_KEY)
  if (!isRecord(stored)) return {}
  const usable = [
    ...TEMPLATE_COLOR_KEYS.filter((key) => typeof stored[key] === 'string' && stored[key]),
    ...(Number.isInteger(stored.layoutId) ? ['layoutId'] : []),
    ...(typeof stored.autoColor === 'boolean' ? ['autoColor'] : []),
  ]
  return Object.fromEntries(usable.map((key) => [key, stored[key]]))
}

const noShops = createPageStore<TemplateChoices>({})
const storeOfShop = new Map<string, typeof noShops>()

/** The shop's record on this device, held here too so that the choices work where storage is blocked. */
export function templateChoices(account: Entitlement | undefined): typeof noShops {
  if (!account) return noShops
  const name = shopNameOf(account)
  const store = storeOfShop.get(name) ?? createPageStore(readTemplateChoices(account))
  storeOfShop.set(name, store)
  return store
}

const keep = (account: Entitlement, choices: TemplateChoices) =>
  shopStorage(account).write(TEMPLATE_CUSTOMIZATION_KEY, JSON.stringify(choices))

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
export function writeTemplateCustomization(
  account: Entitlement,
  { layoutId, lineColor, bandColor, textColor, autoColor }: TemplateCustomization,
): void {
  const record = { layoutId, lineColor, bandColor, textColor }
  keep(account, record)
  templateChoices(account).set({ ...record, autoColor })
}

export function writeTemplateAutoColor(account: Entitlement, autoColor: boolean): void {
  keep(account, { ...readTemplateChoices(account), autoColor })
  const choices = templateChoices(account)
  choices.set({ ...choices.get(), autoColor })
}
