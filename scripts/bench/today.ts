import { once } from 'node:events'
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads'
import type { Post } from '#posts/post.ts'
import type { Measure } from '../bench.ts'

/** What the two boards answer, and how soon, as the sample bakery's past grows. */
export const measure: Measure = async ({ app }) => {
  const rows = []
  for (const posts of [50, 5000]) {
    // A thread of its own, because the store opens the folder that is set when it is first imported.
    const filling = new Worker(import.meta.filename, {
      env: { DATA_DIR: app.facts.dataDir },
      workerData: posts,
    })
    await once(filling, 'message')
    await filling.terminate()
    for (const call of ['getTodayBoard', 'getDashboard']) {
      const start = performance.now()
      const answer = await app.call('GET', call, { as: 'shop' })
      const ms = Math.round(performance.now() - start)
      rows.push({ call, posts, bytes: Buffer.byteLength(JSON.stringify(answer)), ms })
    }
  }
  return rows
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
