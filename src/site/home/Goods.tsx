import type { Desk } from '#core/config/desk.ts'
import { HERO_PHOTO } from '#site/content/hero-photo.ts'
import { Cutout } from './Cutout.tsx'

/** What stands on the landing's counter: the product's sample photo, the shop desk's wares. */
export function Goods({ desk, photoAlt }: { desk: Desk; photoAlt: string }) {
  if (desk === 'tarvik') {
    return (
      <>
        <Cutout name="tulips" className="w-[40%] max-w-52 lg:w-52" />
        <Cutout name="olive-oil" className="w-[20%] max-w-24 lg:w-24" />
        <Cutout name="coffee-cup" className="-ml-9 w-[28%] max-w-32 lg:w-32" />
      </>
    )
  }
  return (
    <>
      <Cutout name="coffee-cup" className="relative -mr-9 w-28 max-xl:hidden" />
      <Cutout name="olive-oil" className="w-24 max-xl:hidden" />
      {/* The head preloads it; outside a `picture`, React would do so a second time. */}
      <picture className="ui-photo w-[80vw] max-w-[316px]">
        <img {...HERO_PHOTO} alt={photoAlt} fetchPriority="high" />
      </picture>
    </>
  )
}
