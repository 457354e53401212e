import type { PostTemplate, ProfileRead } from '#business/business-profile.ts'
import {
  customizationOf,
  type TemplateChoices,
  type TemplateCustomization,
} from '#business/templates/template-customization.ts'
import type { WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { normalizeTemplateLayoutId, type BrandTemplateOptions } from '#media/templates/catalog.ts'

/** What the shop lays over its photo. The preview and the published picture both draw from this. */
export interface BrandLayout {
  useBuiltInLayout: boolean
  layoutId: number
  /** The saved template in use; it is drawn only while no built-in layout is. */
  activeTemplate: PostTemplate | null
  /** The business's details and the colours. */
  details: BrandTemplateOptions & Omit<Required<TemplateCustomization>, 'layoutId'>
  logoUrl: string | null
}

function findActiveTemplate(templates: PostTemplate[], templateId: string | null): PostTemplate | undefined {
  if (templateId !== null) return templates.find(({ id }) => id === templateId)
  return templates.find(({ isDefault }) => isDefault) ?? templates[0]
}

/** In another frame, a template drawn for 4:5 would shrink into a corner: the layout is then drawn anew instead. */
function suitsFrame({ customLook }: PostTemplate, draft: WordlessDraft): boolean {
  const { width, height } = frameOf(draft).size
  return !customLook || width * 5 === height * 4
}

export function brandLayoutOf(
  draft: WordlessDraft,
  shop: ProfileRead | undefined,
  choices: TemplateChoices,
): BrandLayout {
  const { templateLayoutId } = draft
  const isDesign = draft.picked?.isDesign ?? false
  const useBuiltInLayout = isDesign ? false : draft.useBuiltInLayout
  const templateId = isDesign ? '' : draft.templateId
  const { businessName, phone, address, avatarData, selectedTemplateLayout, templateLocked } =
    shop?.profile ?? {}
  const { layoutId, ...colors } = customizationOf(choices, shop?.profile)
  const activeTemplate = findActiveTemplate(shop?.templates ?? [], templateId) ?? null
  return {
    useBuiltInLayout:
      useBuiltInLayout ?? (templateLocked || !activeTemplate || !suitsFrame(activeTemplate, draft)),
    layoutId: normalizeTemplateLayoutId(templateLayoutId ?? selectedTemplateLayout ?? layoutId),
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
