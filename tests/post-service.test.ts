/*
 * Checks the post calls of the server without a browser: who may read or change a post, and how a
 * wish turns into a draft. The first two tests read from the shared app and expect it unchanged,
 * while the last one creates a post and therefore starts an app of its own.
 */
import jpeg from 'jpeg-js'
import { expect, test } from 'vitest'
import type { AccountHome } from '#core/session/account.ts'
import type { DiscoverPage } from '#posts/list/discover/discover.ts'
import type { Post } from '#posts/post.ts'
import { ownApp, sharedApp } from './kit/journey.ts'
import { makeWish } from './kit/make-post.ts'

test('the established shop begins with posts in every state, which only its team can see', async () => {
  const posts = await sharedApp.call<Post[]>('GET', 'listPosts', { as: 'member' })
  const { id, thumbnail } = posts[0]!
  // The set drops repeated states, so seven distinct ones must occur among the posts.
  expect(new Set(posts.map((post) => post.status)).size).toBe(7)
  const { headers, bytes } = await sharedApp.request(thumbnail, { as: 'shop' })
  // Decoding the bytes proves that the address yields a real JPEG of the expected width, which the
  // header alone would not.
  expect([headers['content-type'], jpeg.decode(bytes).width]).toEqual(['image/jpeg', 320])
  // The three named states add up to 6 of the 10; the other four posts count only towards the
  // total.
  expect((await sharedApp.call<AccountHome>('GET', 'getAccountHome', { as: 'shop' })).stats).toEqual({
    total: 10,
    published: 3,
    review: 1,
    scheduled: 2,
  })

  expect(await sharedApp.call('GET', 'listPosts', { as: 'newcomer' })).toEqual([])
  // A stranger is told that the post does not exist, which does not reveal that the id is in use.
  // Without a session the answer is about access instead.
  await expect(sharedApp.call('GET', 'getPost', { as: 'newcomer', locale: 'en', data: id })).rejects.toThrow(
    'Post not found.',
  )
  await expect(sharedApp.call('GET', 'listPosts')).rejects.toThrow('Unauthorized')
})

test('neither another shop, nor staff, nor a visitor can delete, hide, change or send a post', async () => {
  const id = 'sesame-rings-published'
  const feed = { desk: 'pelora', group: 'instagram' }
  const read = () =>
    Promise.all([
      sharedApp.call<DiscoverPage>('GET', 'listDiscoverPosts', { as: 'member', data: feed }),
      sharedApp.call('GET', 'getPost', { as: 'shop', data: id }),
    ])
  // Taken before the forbidden calls, to be compared as a whole with a second reading afterwards.
  const before = await read()
  const calls = {
    deletePost: id,
    hideFromDiscover: before[0].items.find((item) => item.isOwn)!.id,
    savePostText: { id, caption: '', hashtags: '', productName: '' },
    applyPostAction: { id, action: 'reject' },
    publishPostNow: { id },
  }

  // Three callers times five calls; undefined is the visitor without a session, who gets the other
  // message.
  for (const as of ['newcomer', 'owner', undefined] as const) {
    for (const [name, data] of Object.entries(calls)) {
      await expect(sharedApp.call('POST', name, { as, data }), `${name} as ${as}`).rejects.toThrow(
        as ? 'Paylaşım bulunamadı.' : 'Unauthorized',
      )
    }
  }
  await expect(sharedApp.call('GET', 'listDiscoverPosts', { data: feed })).rejects.toThrow('Unauthorized')
  expect(await read()).toEqual(before)
})

test('a member’s wish becomes the shop’s draft, in the language of the page', async () => {
  // A draft added to the shared app would change the counts that the first test expects.
  const app = await ownApp()
  const data = makeWish({ productName: 'Lemon cake', topicBrief: '70 TL a slice' })
  const { jobId } = await app.call<{ jobId: string }>('POST', 'startPostGenerationJob', {
    as: 'member',
    locale: 'en',
    data,
  })
  // The job runs on after its start has been answered, so its state is asked for until it is
  // completed; the id of the post comes with the result.
  const job = async () => JSON.parse((await app.request(`/api/jobs/${jobId}`, { as: 'member' })).text)
  await expect.poll(job).toMatchObject({ status: 'completed' })

  // Read as the shop although the member made the wish. In the pattern, [^]* also crosses line
  // breaks, so the three parts may stand in different paragraphs but must keep their order.
  expect(await app.call('GET', 'getPost', { as: 'shop', data: (await job()).result.id })).toMatchObject({
    status: 'review',
    caption: expect.stringMatching(/Lemon cake[^]*70 TL a slice[^]*Taş Fırın/),
  })
  expect(app.facts.report).toContain('No AI keys are set')
  await expect(
    app.call('POST', 'startImageGenerationJob', { as: 'shop', data: { prompt: 'simit' } }),
  ).rejects.toThrow('açık değil')
})
