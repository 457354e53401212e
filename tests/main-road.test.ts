/*
 * Follows one newcomer from signing in to sharing a post that missed its hour, on two sites and
 * two screen sizes. The steps share one page and one app of their own and must run in order:
 * accounts connected first are used later, and the post planned in the second step goes out in the
 * sixth. What reached the platforms is looked up in the sandbox by caption, so each post carries
 * words of its own.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import { loseAnswer } from './kit/calls.ts'
import { nameField, pickPhoto, share } from './kit/composer.ts'
import { button, field, sees } from './kit/controls.ts'
import { ownApp, step, visitor } from './kit/journey.ts'
import { addDraft, captionField, inSandbox } from './kit/post-page.ts'
import { signInThroughForm } from './kit/sign-in.ts'
import { DESK, open, PHONE, settled } from './kit/visitor.ts'

const BOTH = ['Instagram', 'X']

/**
 * The final message is awaited, so a second connection cannot start while the first is still under
 * way.
 */
async function connect(page: Page, account: string): Promise<void> {
  await page.getByRole('group', { name: account }).getByRole('button', { name: 'Bağla' }).click()
  await button(page, 'İzin ver').click()
  await sees(page, 'bağlandı. Paylaşım artık doğrudan gider.')
}

async function plan(page: Page, when: string): Promise<void> {
  await button(page, 'Planla').click()
  await button(page, when).click()
  await button(page, 'Planı Kaydet & Zamanla').click()
  await page.waitForURL('**/calendar')
}

/**
 * Returns only when both platforms offer a link to the finished post, so the sandbox can be read
 * right after it.
 */
async function publish(page: Page): Promise<void> {
  await button(page, 'Paylaş').click()
  for (const name of BOTH) await page.getByRole('link', { name: `${name} gönderisini aç` }).waitFor()
}

/**
 * A tab in the same context shares the cookies and so the session.
 */
async function secondTab(page: Page, address: string): Promise<Page> {
  const tab = await page.context().newPage()
  await open(tab, address)
  return tab
}

test.for([
  { site: 'pelora', viewport: PHONE },
  { site: 'tarvik', viewport: DESK },
] as const)('on $site a newcomer gets each post to each platform once', async (where) => {
  // The app is restarted at another time further down, which a shared app would carry into other
  // tests.
  const app = await ownApp()
  const page = await visitor({ app, inOldBrowser: true, isHosted: true, reducedMotion: 'reduce', ...where })

  // Creates the draft through the app, not the composer, then rewords it on the page. The new
  // words are what the sandbox is searched for afterwards.
  async function draft(words: string): Promise<void> {
    const id = await addDraft(app, { platforms: ['instagram', 'x'], readyCaption: 'Fincan' }, 'newcomer')
    await open(page, `/posts/${id}`)
    await captionField(page).fill(words)
  }

  await step('she signs in and connects two accounts', async () => {
    await page.goto('/connect')
    await signInThroughForm(page, app.credentials('newcomer'))
    await connect(page, 'Instagram')
    await connect(page, 'X/Twitter')
    expect(page.url()).toBe(app.url('/connect?connected=x', where.site))
  })

  await step('a photo becomes a draft, which she rewords and plans', async () => {
    await open(page, '/create')
    await pickPhoto(page, 'quarters.jpg')
    await nameField(page).fill('Mavi fincan')
    await button(page, 'X').click()
    await share(page)
    await page.waitForURL('**/posts/*')
    // The caption is filled in under each platform's tab, so that the later search by these words
    // finds both.
    for (const name of BOTH) {
      await page.getByRole('tab', { name }).click()
      await captionField(page).fill('Akşamın fincanı')
    }
    await plan(page, 'Yarın 19:00')
  })

  await step('another is published', async () => {
    await draft('Şimdinin fincanı')
    await publish(page)
    expect(await inSandbox(app, 'Şimdinin fincanı')).toEqual(BOTH)
    // The planned post must not slip out along with the one published now.
    expect(await inSandbox(app, 'Akşamın fincanı')).toEqual([])
  })

  await step('an answer is lost, and a second tab presses too', async () => {
    await draft('Yanıtı kaybolan fincan')
    // Opened before anything is published, so this tab goes on showing the draft as it was and
    // presses with outdated knowledge.
    const tab = await secondTab(page, page.url())
    await captionField(tab).fill('Geç kalan fincan')
    await loseAnswer(page, 'publishPostDirect')
    // The answer to this press is lost, yet the page must still find its way to both links.
    await publish(page)
    await button(tab, 'Paylaş').click()
    await sees(tab, 'Buradaki değişiklik kaydedilmedi')
    await tab.close()
    expect(await page.getByText('Buradaki değişiklik kaydedilmedi').count()).toBe(0)
    // The whole list is compared, so an extra entry from a repeated delivery would fail just like
    // a lacking one.
    expect(await inSandbox(app, 'Yanıtı kaybolan fincan')).toEqual(BOTH)
    expect(await inSandbox(app, 'Geç kalan fincan')).toEqual([])
  })

  await step('a draft deleted in another tab goes nowhere, and its text can be copied', async () => {
    await draft('Silinen fincan')
    const tab = await secondTab(page, '/posts?filtre=drafts')
    // The post is found by the path of the page that still has it open in the first tab.
    await tab.locator(`a[href="${new URL(page.url()).pathname}"]`).click({ button: 'right' })
    await button(tab.getByRole('dialog'), 'Sil').click()
    await sees(tab, 'Paylaşım silindi')
    await tab.close()
    await button(page, 'Paylaş').click()
    // The unsaved words exist only on this page now, so they must be offered for copying.
    await expect.poll(() => field(page, 'Yazdığın metin').inputValue()).toBe('Silinen fincan')
    expect(await inSandbox(app, 'Silinen fincan')).toEqual([])
    expect(await page.getByText('yeniden denenebilir').count()).toBe(0)
  })

  await step('the service is back at 19:00, too late for a plan of the morning', async () => {
    await draft('Sabahın fincanı')
    // LinkedIn was not connected in the first step, so this post also carries a platform it cannot
    // reach.
    await page.getByRole('checkbox', { name: /^LinkedIn/ }).click()
    await plan(page, 'Yarın 10:00')
    const posts = await app.call<Post[]>('GET', 'listPosts', { as: 'newcomer' })
    // Lets the page come to rest before the app goes down under it.
    await settled(page)
    // The clock is set to the hour planned in the second step. At 19:00 that post is due, while
    // the one for 10:00 is nine hours late: the first must go out, the second must wait for her.
    await app.restartAt(posts.find(({ caption }) => caption === 'Akşamın fincanı')!.scheduledAt!)
    await expect.poll(() => inSandbox(app, 'Akşamın fincanı')).toEqual(BOTH)
  })

  await step('the bell leads to the one that was missed, which she shares after all', async () => {
    await open(page, '/posts?filtre=shared')
    await page.getByTestId('inbox-bell').click()
    await page.getByTestId('inbox-item').filter({ hasText: 'planlanan saatte hizmet çalışmıyordu' }).click()
    await sees(page, 'Planlanan saat geçti')
    expect(await inSandbox(app, 'Sabahın fincanı')).toEqual([])
    await publish(page)
    await sees(page, 'LinkedIn Yayında değil')
    // The wait for the new tab begins before the click, since the event could otherwise pass
    // unheard.
    const opened = page.context().waitForEvent('page')
    await page.getByRole('link', { name: 'X gönderisini aç' }).click()
    await sees(await opened, 'Sabahın fincanı')
  })
})
