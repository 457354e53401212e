import type { Locator, Page } from 'playwright-core'
import { afterAll, expect } from 'vitest'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import type { Post } from '#posts/post.ts'
import type { PersonName } from '#service/accounts/people.ts'
import type { App } from './app-client.ts'
import { startApp } from './app.ts'
import { button, field } from './controls.ts'
import { emptiedTab, visit, type VisitOptions } from './journey.ts'
import { makeWish } from './make-post.ts'
import { photoDataUrl } from './photos.ts'

const PHOTO = photoDataUrl('quarters.jpg')

export const target = (page: Page, name: string) =>
  page.getByRole('checkbox', { name: new RegExp(`^${name} (?:Bağlı|Yayında|Süresi)`) }).last()

export const captionField = (page: Page) => field(page, 'Gönderi açıklaması')

/** Opens the title's field, and types into it. */
export async function retitle(page: Page, title: string): Promise<void> {
  await button(page, 'Başlığı değiştir').click()
  await field(page, 'Başlık').fill(title)
}

/** Sends a plan at once, and says yes to the question. `from` is the page, or the dialog of the plan. */
export async function publishNow(page: Page, from: Page | Locator = page): Promise<void> {
  await button(from, 'Şimdi Yayınla').click()
  await button(page.getByRole('dialog', { name: 'Şimdi yayınlansın mı?' }), 'Şimdi Yayınla').click()
}

/** Makes a draft without the composer, and answers its id. */
export async function addDraft(
  app: App,
  wish: Partial<PostGenerationInput>,
  as: PersonName = 'shop',
): Promise<string> {
  const data = makeWish({ originalImage: PHOTO, processedImage: PHOTO, ...wish })
  const { jobId } = await app.call<{ jobId: string }>('POST', 'startPostGenerationJob', { as, data })
  await expect.poll(() => app.call('GET', 'getPost', { as, data: jobId })).toBeDefined()
  return jobId
}

/** The platforms whose copies in the sandbox hold this text, once for each copy. */
export async function inSandbox(app: App, text: string): Promise<string[]> {
  const { text: html } = await app.request('/', { site: 'sandbox' })
  const articles = html.split('<article>').filter((article) => article.includes(text))
  return articles.map((article) => /<h2>.*?>(\w+) ·/s.exec(article)?.[1] ?? '').toSorted()
}

/**
 * One app for a whole file of journeys, each of which works on a draft of its own. They share a tab too, emptied
 * before each post; whoever opens one with options, if only with `{}`, gets a visitor of their own.
 */
export async function bakeryWithDrafts() {
  const app = await startApp()
  afterAll(() => app.stop())
  const openInTab = emptiedTab({ app, as: 'shop' })

  const call = <T>(method: 'GET' | 'POST', name: string, data: unknown) =>
    app.call<T>(method, name, { as: 'shop', data })
  const stored = (id: string) => call<Post>('GET', 'getPost', id)

  async function openPost(id: string, options?: VisitOptions): Promise<Page> {
    const path = `/posts/${id}`
    const page = options ? await visit(path, { app, as: 'shop', ...options }) : await openInTab(path)
    await page.getByRole('heading', { level: 1 }).waitFor()
    return page
  }

  return {
    call,
    stored,
    openPost,

    async openDraft(wish: Partial<PostGenerationInput>, options?: VisitOptions) {
      const id = await addDraft(app, wish)
      return { id, page: await openPost(id, options) }
    },

    copiesOf: (text: string) => inSandbox(app, text),

    /** Goes the way of permission in a tab beside the page. */
    async connect(page: Page, platform: string): Promise<void> {
      const tab = await page.context().newPage()
      await tab.goto(`/api/connect/${platform}/start`)
      await button(tab, 'İzin ver').click()
      await tab.waitForURL(/connected=/, { waitUntil: 'commit' })
      await tab.close()
    },
  }
}

/** As when the person comes back from another tab. */
export async function returnToTab(page: Page): Promise<void> {
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })))
}
