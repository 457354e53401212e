/*
 * Words the sentence on how many scheduled posts will go to a newly connected account. Posts and
 * connections are fetched side by side, and a failure of either rejects the whole call.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { longAnswer } from '#core/operations/answers.ts'
import { callLocale } from '#locale/call-locale.ts'
import { plansFor } from '#planning/calendar/calendar.ts'
import { listPosts } from '#posts/operations.ts'
import type { Post } from '#posts/post.ts'
import { listConnections } from './operations.ts'

const GO_THERE = defineTexts({
  tr: (count: number, handle: string) => `Planlı ${count} gönderi @${handle} hesabına gidecek.`,
  en: (count, handle) => `${count} scheduled ${count === 1 ? 'post' : 'posts'} will go to @${handle}.`,
})

/** How many plans go to the account that has just been connected; nothing when none does. */
export async function plansOfAccount(platform: PlatformId): Promise<string | undefined> {
  const [posts, connections] = await Promise.all([longAnswer<Post[]>(listPosts()), listConnections()])
  const account = connections.find((one) => one.platform === platform)
  const { length } = plansFor(posts, platform)
  // A missing account or a count of 0 gives `undefined`, so the toast stays without a description.
  // One plan reads "1 scheduled post", three read "3 scheduled posts".
  return account && length > 0 ? GO_THERE[callLocale()](length, account.handle) : undefined
}
