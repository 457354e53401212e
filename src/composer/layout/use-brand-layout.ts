/*
 * Gathers what brandLayoutOf needs from the posting shop, the stored choices and the query for
 * frame shapes.
 */
import { useQuery } from '@tanstack/react-query'
import { usePostingShop } from '#business/posting-shop.ts'
import { templateChoices } from '#business/templates/template-customization.ts'
import type { WordlessDraft } from '#composer/draft/draft.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import { brandLayoutOf, type BrandLayout } from './brand-layout.ts'
import { templateShapesQuery } from './template-shapes.ts'

export function useBrandLayout(draft: WordlessDraft): BrandLayout {
  const shop = usePostingShop()
  const choices = usePageStore(templateChoices(shop?.entitlement))
  // No shapes are fetched before the draft has a photo. While data is undefined, brandLayoutOf
  // takes an empty record and no frame gives way.
  const shapes = useQuery({ ...templateShapesQuery(shop?.templates), enabled: draft.photo !== null })
  return brandLayoutOf(draft, shop, choices, shapes.data)
}
