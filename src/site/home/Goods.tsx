import type { Desk } from '#core/config/desk.ts'
import { Cutout } from './Cutout.tsx'

/** The wares on a landing's counter. The product's stand beside its sample post, where there is room. */
export function Goods({ desk }: { desk: Desk }) {
  if (desk === 'tarvik') {
    return (
      <div className="flex items-end justify-center gap-5">
        <Cutout name="tulips" className="w-[40%] max-w-52 xl:w-64 xl:max-w-none" />
        <Cutout name="olive-oil" className="w-[20%] max-w-24 xl:w-28 xl:max-w-none" />
        <Cutout name="coffee-cup" className="-ml-9 w-[28%] max-w-32 xl:w-36 xl:max-w-none" />
      </div>
    )
  }
  return (
    <div className="flex items-end max-md:hidden lg:max-xl:hidden">
      <Cutout name="coffee-cup" className="relative -mr-4 w-29" />
      <Cutout name="olive-oil" className="w-24" />
    </div>
  )
}
