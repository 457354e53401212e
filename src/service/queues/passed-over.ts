import { turkeyDay } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import type { Post } from '#posts/post.ts'
import type { PassedOver } from '#posts/queue/repost-queue.ts'
import { offSeasonReader } from '#service/planning/special-days.ts'
import { oldPriceReader } from '#service/products/old-price.ts'
import { readSoldOut } from '#service/products/stock-guard.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { DAY, readDays } from '#service/velko/read-times.ts'

/** "Cuma akşamına kadar", but not what is so each week: "salıdan pazara kadar", "cumaya kadar verilen siparişler". */
const UNTIL_DAY = new RegExp(
  String.raw`(?<!(?:[dt][ae]n|her) )${DAY.source}(?: aksam\p{L}*)? kadar(?! (?:aci|hizmet)|[^.!?\n]* siparis)`,
  'gu',
)

/** Whether a post promises something until a day that has passed since it went out. */
function hasEnded({ caption, publishedAt }: Post): boolean {
  if (!/kadar/i.test(caption)) return false
  const since = turkeyDay(new Date(publishedAt ?? 0))
  const named = [...plainLetters(caption).matchAll(UNTIL_DAY)]
  return named.flatMap(([words]) => readDays(words, since)).some((day) => day < turkeyDay(Date.now()))
}

/** Tells why a plan passes over a post for now, for its turns and for whoever looks at the plan. */
export function passedOverReader(workspaceId: WorkspaceId): (post: Post) => PassedOver | undefined {
  const tellsOldPrice = oldPriceReader(workspaceId)
  const { isSoldOut } = readSoldOut(workspaceId)
  const isOffSeason = offSeasonReader(workspaceId)
  return (post) => {
    if (tellsOldPrice(post, post.publishedAt ?? '')) return 'oldPrice'
    if (hasEnded(post)) return 'ended'
    if (isSoldOut(post)) return 'soldOut'
    return isOffSeason(post.caption) ? 'offSeason' : undefined
  }
}

/** For good, unless somebody changes the post. */
export const isOutdated = (why: PassedOver | undefined) => why === 'oldPrice' || why === 'ended'
