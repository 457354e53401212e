import { lazyPart } from '#core/ui/lazy-part.tsx'
import type { AdSlotProps } from './AdUnit.tsx'
import { useAdPage } from './use-ad-page.ts'

const AllowedAdUnit = lazyPart(async () => (await import('./AllowedAdUnit.tsx')).AllowedAdUnit)

/** A place for one display ad, which decides by itself whether it shows. Every article gets a new unit. */
export function AdSlot(props: AdSlotProps) {
  const path = useAdPage()
  return path && <AllowedAdUnit key={path} path={path} {...props} />
}
