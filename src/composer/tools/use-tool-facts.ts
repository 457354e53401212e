/*
 * Gathers from the stores and queries what decides whether a tool is shown or disabled.
 */
import { useQuery } from '@tanstack/react-query'
import { usePostingShop } from '#business/posting-shop.ts'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { useIntake } from '#composer/intake/intake.ts'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { productCardsQuery } from '#shopdesk/products/queries.ts'
import type { ToolFacts } from './tool.ts'

export function useToolFacts(): ToolFacts {
  // A shop of `undefined` counts as not loaded. `hasCards` is false until the cards arrive, and
  // also when there are none.
  return {
    draft: useWordlessDraft(),
    settings: useAppSettings(),
    mediaBusy: useIntake().mediaBusy,
    shopLoaded: usePostingShop() !== undefined,
    hasCards: Boolean(useQuery(productCardsQuery()).data?.length),
  }
}
