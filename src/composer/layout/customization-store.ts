/*
 * Keeps the device's layout choices in one page-wide store, filled from the saved record at load,
 * and feeds them to brandLayoutOf. Each change goes to the store first and is then written to the
 * device.
 */
import {
  readTemplateCustomization,
  writeTemplateAutoColor,
  writeTemplateCustomization,
  type TemplateCustomization,
} from '#accounts/templates/template-customization.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { useShop } from '#composer/draft/use-shop.ts'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { brandLayoutOf, type BrandLayout } from './brand-layout.ts'

/** The device's record, held here too so that the choices work where storage is blocked. */
const store = createPageStore(readTemplateCustomization())

export const currentCustomization = store.get

export function useBrandLayout(draft: Draft): BrandLayout {
  return brandLayoutOf(draft, useShop(), usePageStore(store))
}

/**
 * Merges, so fields left out of the changes keep their value, and the whole merged record is
 * written.
 */
export function storeTemplateCustomization(changes: Partial<TemplateCustomization>): void {
  store.set({ ...store.get(), ...changes })
  writeTemplateCustomization(store.get())
}

/**
 * Unlike the function above, this writes the one flag alone.
 */
export function changeAutoColor(autoColor: boolean): void {
  store.set({ ...store.get(), autoColor })
  writeTemplateAutoColor(autoColor)
}
