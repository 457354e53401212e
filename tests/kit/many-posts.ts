import type { Page } from 'playwright-core'
import type { Post, PostStatus } from '#posts/post.ts'
import type { App } from './app-client.ts'
import { catchCall } from './calls.ts'

const STATES: PostStatus[] = ['published', 'review', 'published', 'scheduled', 'published', 'failed']

/** The seeded shop's names, texts and pictures over and over, numbered from 1; each with an address of its own. */
export async function manyPosts(app: App, count: number): Promise<Post[]> {
  const samples = await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })
  return Array.from({ length: count }, (_, index) => {
    const sample = samples[index % samples.length]!
    return {
      ...sample,
      id: `post-${index + 1}`,
      productName: `${sample.productName} ${index + 1}`,
      status: STATES[index % STATES.length]!,
      thumbnail: `${sample.thumbnail}?post=${index + 1}`,
    }
  })
}

/** The page gets these in place of the shop's own, in the form in which the service sends them. */
export function answerPosts(page: Page, posts: Post[], when = Promise.resolve()) {
  const answer = {
    contentType: 'application/json',
    headers: { 'x-tss-raw': 'true' },
    body: JSON.stringify(posts),
  }
  return catchCall(page, 'listPosts', (route) => when.then(() => route.fulfill(answer)))
}
