/*
 * Holds the limits and shapes shared by the bundle form, the server's validation and the result
 * view.
 */
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

/**
 * The const assertion makes discountPercent a union of exactly these numbers.
 */
export const BUNDLE_DISCOUNTS = [10, 15, 20, 25, 30] as const
export const ADD_ONS_MAX = 4

export interface BundleRequest {
  mainProduct: string
  suggestedItems: string[]
  discountPercent: (typeof BUNDLE_DISCOUNTS)[number]
  businessName?: string
}

export interface BundleOffer extends TaggedCaption {
  bundleName: string
  whyTogether: string
  bundleOffer: string
}
