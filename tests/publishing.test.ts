/*
 * Follows posts from draft to published copy, with the app's sandbox site showing what reached
 * which platform. The test that only reads uses the shared app; those that change data use the one
 * started here, and the killed service gets its own. Browser pages do what a person would do,
 * while direct calls prepare data and check the outcome. The steps of the video test build on each
 * other, sharing one page and one list of noted uploads, so their order matters.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Request } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import type { NotificationItem } from '#connections/notify/notification.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { App } from './kit/app-client.ts'
import { startApp } from './kit/app.ts'
import { blockAddress, loseAnswer } from './kit/calls.ts'
import { button, press, sees } from './kit/controls.ts'
import { ownApp, sharedApp, step, visitor } from './kit/journey.ts'
import { addDraft, inSandbox, returnToTab } from './kit/post-page.ts'
import { open, PHONE } from './kit/visitor.ts'

// The journey that kills the service has an app of its own.
const app = await startApp()
afterAll(() => app.stop())

const readPost = (app: App, id: string) => app.call<Post>('GET', 'getPost', { as: 'shop', data: id })

test('the sandbox shows the seeded posts to anybody on this machine, each at its own address', async () => {
  const { publishRefs } = await readPost(sharedApp, 'sesame-rings-published')
  const page = await visitor({ viewport: PHONE })
  await page.goto(publishRefs[0]!.url)
  await page.getByRole('heading', { name: 'Instagram · tasfirin' }).waitFor()
  await page.getByText('Deneme ortamı (sandbox)').waitFor()
  // The natural width stays 0 until a picture has been decoded, so a broken image cannot pass
  // merely by being in the page.
  await expect
    .poll(() => page.getByRole('img').evaluate((img: HTMLImageElement) => img.naturalWidth))
    .toBeGreaterThan(0)

  await page.getByRole('link', { name: 'Bütün yayınlananlar' }).click()
  await page.getByRole('heading', { name: 'Yayınlananlar' }).waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  expect(await inSandbox(sharedApp, 'Günaydın Kadıköy')).toEqual(['Facebook', 'Instagram', 'X'])
  expect((await sharedApp.request('/copies/none', { site: 'sandbox' })).status).toBe(404)
  // The id decodes to the letter ş; an unknown id outside ASCII has to end in a plain 404 too.
  const opened = await sharedApp.request('/copies/%C5%9F/open', { site: 'sandbox', method: 'POST' })
  expect(opened.status).toBe(404)
})

test('whoever tries the product sets a copy’s figures and an account’s followers in the sandbox', async () => {
  const [copy] = (await readPost(app, 'sesame-rings-published')).publishRefs
  const page = await visitor({ viewport: PHONE })
  await page.goto(copy!.url)
  await page.getByText('Pazar günleri de açık mısınız?').waitFor()
  await page.getByLabel('Beğeni').fill('300')
  // What is left empty has not come yet, and is no zero.
  await page.getByLabel('Kaydetme').fill('')
  await press(page, 'Kaydet')
  // In plain HTML, typing changes a field's value but not its attribute, so this matches once the
  // page has been rendered again with the stored 300.
  await page.locator('[name=likes][value="300"]').waitFor()
  await expect.poll(() => page.getByLabel('Kaydetme').inputValue()).toBe('')
  expect(await accessibilityFaults(page)).toEqual([])
  const figures = `/copies/${copy!.remoteId}/figures`
  expect((await app.request(figures, { site: 'sandbox', body: 'likes=-1' })).status).toBe(400)

  await page.getByRole('link', { name: 'Bütün yayınlananlar' }).click()
  await page.getByText('Takipçiler').click()
  await page.getByLabel('Instagram · tasfirin').fill('2000')
  await page.keyboard.press('Enter')
  // It is enough that the field is attached, since it may sit in a folded section after the save.
  await page.locator('[name=followers][value="2000"]').waitFor({ state: 'attached' })
})

test('a plan and the links to copies outlive a killed service, and what did not go out is told', async () => {
  const killed = await ownApp()
  // The two platforms are meant to end differently: Instagram gets the post, while LinkedIn fails
  // over an expired connection. The markup in the caption shows later whether it was escaped.
  const id = await addDraft(killed, {
    platforms: ['instagram', 'linkedin'],
    readyCaption: 'Planlı <b>simit</b>',
  })
  // Three seconds leave time to store the plan and kill the service, so that the restarted one has
  // to carry it out.
  const scheduledAt = new Date(Date.now() + 3000).toISOString()
  await killed.call('POST', 'applyPostAction', { as: 'shop', data: { id, action: 'schedule', scheduledAt } })
  // SIGKILL gives the process no chance to save anything on its way out, so only what was already
  // written survives.
  await killed.halt('SIGKILL')
  // The second service works on the same data directory under a port of its own. The client keeps
  // the other facts of the killed one, and `port` comes last in the spread so that it replaces the
  // old value.
  const { port } = (await ownApp({ DATA_DIR: killed.facts.dataDir })).facts
  const app = new App({ ...killed.facts, port })

  const links = JSON.stringify([
    await readPost(app, 'sesame-rings-published'),
    await app.call('GET', 'listPosts', { as: 'shop' }),
    await app.call('GET', 'listDiscoverPosts', { as: 'shop', data: { desk: 'pelora', group: 'other' } }),
  ]).match(/http:[^"]+\/copies\//g)
  // The set shrinks equal prefixes to one, so a single link still carrying the old port would add
  // a second entry. Were there no links at all, `match` would give null and the set would be
  // empty, which fails as well.
  expect(new Set(links)).toEqual(new Set([app.url('/copies/', 'sandbox')]))

  await expect.poll(() => readPost(app, id)).toMatchObject({ status: 'published' })
  // The numeric references stand for the angle brackets, so the caption arrived as text and did
  // not become bold markup.
  expect(await inSandbox(app, 'Planlı &#60;b&#62;simit')).toEqual(['Instagram'])
  const { items } = await app.call<{ items: NotificationItem[] }>('GET', 'listNotifications', { as: 'shop' })
  // Matching against a list of one also demands that exactly one notification points to this post.
  expect(items.filter((item) => item.url.includes(id))).toMatchObject([
    { body: expect.stringContaining('LinkedIn bağlantısının süresi doldu') },
  ])
})

test('a video goes from the device to its platforms once, directly or relayed', async () => {
  const video = join(app.facts.dataDir, 'simit.mp4')
  // The size matters here and not the content: 3,100,000 zero bytes give the byte range that is
  // expected further down.
  writeFileSync(video, Buffer.alloc(3_100_000))
  const page = await visitor({ app, as: 'shop', viewport: PHONE })
  for (const platform of ['tiktok', 'youtube']) {
    await page.goto(`/api/connect/${platform}/start`)
    await press(page, 'İzin ver')
    // Waiting for the commit alone is enough, because the loop or the next step navigates away at
    // once.
    await page.waitForURL('**/connect?*', { waitUntil: 'commit' })
  }
  const puts: string[] = []
  // Notes each upload by its byte range, or as `whole` when the request names none, so that the
  // list shows both how often and how the file was sent.
  function noteUpload(request: Request) {
    if (request.url().includes('/uploads/') && request.method() === 'PUT') {
      puts.push(request.headers()['content-range'] ?? 'whole')
    }
  }
  page.on('request', noteUpload)

  // The first platform also becomes the post's main one. The post id is returned as soon as the
  // file is chosen, without waiting for any upload; `by` lets another visitor's page do the same.
  async function openVideoPost(platforms: PlatformId[], readyCaption: string, by = page) {
    const id = await addDraft(app, { platform: platforms[0], platforms, mediaKind: 'video', readyCaption })
    await open(by, `/posts/${id}`)
    await by.locator('main input[type=file]').setInputFiles(video)
    return id
  }
  // Expects the options to be open already, as they are after pressing "Paylaş".
  async function shareOnTikTok() {
    await page.getByRole('radio', { name: 'Yalnız ben' }).check()
    await page.getByRole('checkbox', { name: /^Yayınlayarak/ }).check()
    await press(page, 'TikTok’a yayınla')
  }

  await step('closing the options sends nothing and keeps no choice', async () => {
    await openVideoPost(['tiktok', 'youtube'], 'Fırından video')
    await press(page, 'Paylaş')
    await page.getByRole('radio', { name: 'Herkes' }).check()
    expect(await accessibilityFaults(page)).toEqual([])
    await page.keyboard.press('Escape')
    // The options are opened afresh to show that the earlier choice is gone, and they stay open
    // because the next step continues from them.
    await press(page, 'Paylaş')
    await expect.poll(() => page.getByRole('radio', { name: 'Herkes' }).isChecked()).toBe(false)
    expect(puts).toEqual([])
  })

  await step('a report whose answer is lost still ends well', async () => {
    await loseAnswer(page, 'reportVideoUpload')
    await shareOnTikTok()
    await page.getByText('Video gizli yüklendi.').waitFor()
    await page.getByRole('link', { name: 'TikTok gönderisini aç' }).waitFor()
    // Two platforms make two uploads, one with a range and one without. Counting starts at 0, so
    // the last of 3,100,000 bytes is 3,099,999; a repeated upload after the lost answer would add
    // a third entry.
    expect(puts).toEqual(['bytes 0-3099999/3100000', 'whole'])
    expect(await inSandbox(app, 'Fırından video')).toEqual(['TikTok', 'YouTube'])
  })

  await step('once its owner opens it to everybody there, it is no longer told as hidden', async () => {
    // Until then the outcome of the share says it.
    await page.reload()
    const note = page.getByRole('note').filter({ hasText: 'Herkese açmak için TikTok’ta' })
    await note.waitFor()
    const platform = await page.context().newPage()
    const link = page.getByRole('link', { name: 'TikTok gönderisini aç' })
    await platform.goto((await link.getAttribute('href'))!)
    await press(platform, 'Herkese aç')
    await expect.poll(() => button(platform, 'Herkese aç').count()).toBe(0)
    await platform.close()
    // The change was made in another tab, so this page can only learn of it by reading again when
    // it is returned to.
    await returnToTab(page)
    await note.waitFor({ state: 'detached' })
  })

  await step('out of reach, TikTok gets it through the site; Instagram from the stored file', async () => {
    await blockAddress(page, app.url('/uploads/*', 'sandbox'))
    // The wait is set up before the upload can start and awaited afterwards; set up later, it
    // could miss the request.
    const relayed = page.waitForRequest('**/api/video/relay')
    await openVideoPost(['tiktok', 'instagram'], 'Aktarılan video')
    await press(page, 'Paylaş')
    await shareOnTikTok()
    await relayed
    for (const name of ['Instagram', 'TikTok'])
      await page.getByRole('link', { name: `${name} gönderisini aç` }).waitFor()
    expect(await inSandbox(app, 'Aktarılan video')).toEqual(['Instagram', 'TikTok'])
  })

  await step('of a member, YouTube gets the file that the owner has approved', async () => {
    const setRule = (on: boolean) => app.call('POST', 'setTeamApproval', { as: 'shop', data: { on } })
    await setRule(true)
    const member = await visitor({ app, as: 'member', viewport: PHONE })
    const postId = await openVideoPost(['youtube'], 'Onaylanan video', member)
    await press(member, 'Onaya gönder')
    await sees(member, 'YouTube: Onaya gönderildi.')
    await app.call('POST', 'reviewPost', { as: 'shop', data: { postId, approve: true } })
    // A reading that was under way may have missed the approval.
    await expect.poll(() => returnToTab(member).then(() => button(member, 'Paylaş').isVisible())).toBe(true)
    // The list is emptied in place because `noteUpload` keeps writing to this same array, now for
    // the member's page too.
    puts.length = 0
    member.on('request', noteUpload)
    await press(member, 'Paylaş')
    await member.getByRole('link', { name: 'YouTube gönderisini aç' }).waitFor()
    // Sharing after the approval sends nothing from the member's browser, so the video that goes
    // out is the one already handed in.
    expect(puts).toEqual([])
    // The rule holds for the whole shop, so it is switched off again.
    await setRule(false)
  })

  const slice = { 'x-pelora-post': 'none', 'x-pelora-start': '0', 'x-pelora-end': '0' }
  const relay = (as?: 'shop', headers = slice) => app.request('/api/video/relay', { as, body: '.', headers })
  const refused = [
    await relay(),
    await relay('shop'),
    await relay('shop', { ...slice, 'x-pelora-end': '-1' }),
  ]
  // Without a session the answer is 401, and with one the unknown post gives 404. The third
  // request names the same unknown post but ends at -1, before its start; its 400 shows that the
  // range is judged before the post is looked up.
  expect(refused.map(({ status }) => status)).toEqual([401, 404, 400])
})
