import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { type BrandProfileList, brandLabel, DEFAULT_BRAND_ID } from './brand.ts'
import type { ProfileRead } from './business-profile.ts'
import { brandsQuery, profileQuery } from './queries.ts'

/** The shop as its posts name it: `businessName` is the active brand's. */
export interface PostingShop extends ProfileRead {
  brandId: string
  /** Where there are several. */
  brandLabel?: string
}

/** Where the brands could not be read, the business posts as itself. */
export function postingShopOf(
  shop: ProfileRead,
  { profiles, active }: BrandProfileList = { profiles: [] },
): PostingShop {
  const brand = profiles.find(({ id }) => id === active?.id)
  if (!brand || profiles.length === 1) return { ...shop, brandId: DEFAULT_BRAND_ID }
  const profile = { ...shop.profile, businessName: brand.name }
  return { ...shop, profile, brandId: brand.id, brandLabel: brandLabel(brand, profiles) }
}

/** Undefined until it is known under which name. */
export function usePostingShop(): PostingShop | undefined {
  const shop = useQuery(profileQuery()).data
  const { data: brands, isPending } = useQuery(brandsQuery())
  return useMemo(
    () => (shop && !isPending ? postingShopOf(shop, brands) : undefined),
    [shop, brands, isPending],
  )
}
