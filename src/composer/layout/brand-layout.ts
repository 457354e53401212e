import type { PostTemplate, ProfileRead } from '#business/business-profile.ts'
import {
  customizationOf,
  type TemplateChoices,
  type TemplateCustomization,
} from '#business/templates/template-customization.ts'
import { lookOf } from '#business/templates/template-look.ts'
import { isBareDesign, type WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf } from '#composer/draft/frame.ts'
import type { Size } from '#media/formats.ts'
import { hasShape } from '#media/geometry.ts'
import { normalizeTemplateLayoutId, type BrandTemplateOptions } from '#media/templates/catalog.ts'
import type { TemplateShapes } from './template-shapes.ts'

/** What the shop lays over its photo. The preview and the published picture both draw from this. */
export interface BrandLayout {
  /** A layout is drawn: the chosen one, or that of the saved template. */
  useBuiltInLayout: boolean
  /** The saved template is a frame of another shape, so the layout is drawn in its place. */
  givesWay: boolean
  /** The saved template gives the picture its look. */
  isTemplateUsed: boolean
  layoutId: number
  activeTemplate: PostTemplate | null
  /** The business's details and the colours. */
  details: BrandTemplateOptions & Omit<Required<TemplateCustomization>, 'layoutId'>
  logoUrl: string | null
}

function findActiveTemplate(templates: PostTemplate[], templateId: string | null): PostTemplate | undefined {
  if (templateId !== null) return templates.find(({ id }) => id === templateId)
  return templates.find(({ isDefault }) => isDefault) ?? templates[0]
}

/** Without a size, for the draft's own frame. */
export function brandLayoutOf(
  draft: WordlessDraft,
  shop: ProfileRead | undefined,
  choices: TemplateChoices,
  shapes: TemplateShapes = {},
  size: Size = frameOf(draft).size,
): BrandLayout {
  const { templateLayoutId } = draft
  const isDesign = isBareDesign(draft)
  const useBuiltInLayout = isDesign ? false : draft.useBuiltInLayout
  const templateId = isDesign ? '' : draft.templateId
  const { businessName, phone, address, avatarData, selectedTemplateLayout, templateLocked } =
    shop?.profile ?? {}
  const activeTemplate = findActiveTemplate(shop?.templates ?? [], templateId) ?? null
  const wantsBuiltIn = useBuiltInLayout ?? (templateLocked || !activeTemplate)
  const saved = !wantsBuiltIn && activeTemplate ? lookOf(activeTemplate, shop?.profile) : null
  const chosen = customizationOf(choices, shop?.profile)
  const { layoutId, ...colors } = saved
    ? { ...saved, autoColor: false }
    : { ...chosen, layoutId: templateLayoutId ?? selectedTemplateLayout ?? chosen.layoutId }
  const shape = shapes[activeTemplate?.id ?? '']
  const givesWay = !wantsBuiltIn && typeof shape === 'number' && !hasShape(size, shape)
  return {
    useBuiltInLayout: wantsBuiltIn || givesWay || saved !== null,
    givesWay,
    isTemplateUsed: !wantsBuiltIn && !givesWay && activeTemplate !== null,
    layoutId: normalizeTemplateLayoutId(layoutId),
    activeTemplate,
    details: { businessName, phone, address, ...colors },
    logoUrl: avatarData || null,
  }
}

/** The saved template, where it is what gets drawn. */
export function drawnTemplate({ useBuiltInLayout, activeTemplate }: BrandLayout): PostTemplate | null {
  return useBuiltInLayout ? null : activeTemplate
}

/** A Story's line takes this colour, where there is one. */
export function layoutTextColor({ useBuiltInLayout, details }: BrandLayout): string | undefined {
  return useBuiltInLayout ? details.textColor : undefined
}
