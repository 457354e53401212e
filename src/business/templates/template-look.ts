import type { BusinessProfile, PostTemplate, TemplateLook } from '#business/business-profile.ts'
import { BRAND_TEMPLATES } from '#media/templates/catalog.ts'
import { customizationOf } from './template-customization.ts'

/**
 * What a saved template is drawn from; null for a picture that the shop has uploaded. Of one that was saved without its
 * look, the name tells the layout, and the colours are the shop's.
 */
export function lookOf(
  { customLook, look, name }: PostTemplate,
  profile: BusinessProfile | undefined,
): TemplateLook | null {
  if (!customLook) return null
  if (look) return look
  const { layoutId, lineColor, bandColor, textColor } = customizationOf({}, profile)
  const named = BRAND_TEMPLATES.find((layout) => layout.name === name)
  return { layoutId: named?.id ?? layoutId, lineColor, bandColor, textColor }
}
