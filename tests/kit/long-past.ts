import { once } from 'node:events'
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads'
import type { Post } from '#posts/post.ts'
import type { App } from './app-client.ts'

/** Adds published posts to the sample bakery's past until it has so many posts. */
export async function fillPast(app: App, posts: number): Promise<void> {
  // A thread of its own, because the store opens the folder that is set when it is first imported.
  const filling = new Worker(import.meta.filename, {
    env: { DATA_DIR: app.facts.dataDir },
    workerData: posts,
  })
  await once(filling, 'message')
  await filling.terminate()
}

if (!isMainThread) {
  const { collection, transaction } = await import('#service/store/store.ts')
  const posts = collection<Post>('post', { sortBy: (post) => post.createdAt })
  const { owner, value: sample } = posts
    .everyone({ where: { status: 'published' }, order: 'asc' })
    .find(({ value }) => value.productName === 'Susamlı simit')!
  transaction(() => {
    for (let count = posts.count(owner); count < workerData; count++) {
      const id = `old-${count}`
      const at = new Date(Date.parse(sample.createdAt) - count * 3_600_000).toISOString()
      const publishRefs = sample.publishRefs.map((ref) => ({ ...ref, remoteId: `${ref.remoteId}-${count}` }))
      posts.put(owner, id, { ...sample, id, createdAt: at, publishedAt: at, publishRefs })
    }
  })
  parentPort?.postMessage('filled')
}
