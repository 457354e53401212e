import { useQuery } from '@tanstack/react-query'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { useShop } from '#composer/draft/use-shop.ts'
import { useIntake } from '#composer/intake/intake.ts'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { productCardsQuery } from '#shopdesk/products/queries.ts'
import type { ToolFacts } from './tool.ts'

export function useToolFacts(): ToolFacts {
  return {
    draft: useWordlessDraft(),
    settings: useAppSettings(),
    mediaBusy: useIntake().mediaBusy,
    shopLoaded: useShop() !== undefined,
    hasCards: Boolean(useQuery(productCardsQuery()).data?.length),
  }
}
