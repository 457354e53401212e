// A change whose answer was lost may have happened, or may still happen. The post itself tells.
import type { QueryClient } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { refreshTopics } from '#core/data/topics.ts'
import type { Post } from './post.ts'
import { readPostAnew, saysGone } from './queries.ts'

/** Together a minute, in which the server has also looked after an upload that nobody reported. */
const PAUSES_SEC = [1, 2, 3, 4, 5, 5, 10, 15, 15]

export const MAYBE_PUBLISHED = defineTexts({
  tr: 'Yanıt gelmedi; yayınlanmış olabilir. Kontrol ediyoruz…',
  en: 'No answer came; it may have been published. Checking…',
})

export const MAYBE_DONE = defineTexts({
  tr: 'Yanıt gelmedi; işlem yapılmış olabilir. Kontrol ediyoruz…',
  en: 'No answer came; it may have gone through. Checking…',
})

/** Finds in the post, which is missing once it is deleted, that the change has happened. */
export type Sign<Found> = (post: Post | undefined) => Found | false | undefined

/** The watch that is running for each post. */
const watches = new Map<string, symbol>()

/** False when the post shows no such sign; nothing when it could not be read. */
export async function lookAtPost<Found>(client: QueryClient, id: string, sign: Sign<Found>) {
  try {
    return sign(await readPostAnew(client, id)) || false
  } catch (error) {
    return saysGone(error) ? sign(undefined) || false : undefined
  }
}

/** Looks again and again for a while, and answers as the last look did. A watch that was stopped knows nothing. */
export async function watchPost<Found>(client: QueryClient, id: string, sign: Sign<Found>) {
  const watch = Symbol(id)
  watches.set(id, watch)
  let found: Found | false | undefined
  for (const seconds of PAUSES_SEC) {
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000))
    if (watches.get(id) === watch) found = await lookAtPost(client, id, sign)
    if (watches.get(id) !== watch) return undefined
    if (found) break
  }
  stopWatching(id)
  if (found) await refreshTopics(client, ['posts'])
  return found
}

/** Before another change of the post, which tells its own outcome. */
export function stopWatching(id: string): void {
  watches.delete(id)
}
