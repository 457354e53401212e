import { templateChoices } from '#business/templates/template-customization.ts'
import type { WordlessDraft } from '#composer/draft/draft.ts'
import { useShop } from '#composer/draft/use-shop.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import { brandLayoutOf, type BrandLayout } from './brand-layout.ts'

export function useBrandLayout(draft: WordlessDraft): BrandLayout {
  return brandLayoutOf(draft, useShop(), usePageStore(templateChoices))
}
