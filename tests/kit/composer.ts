import type { Page } from 'playwright-core'
import type { Post } from '#posts/post.ts'
import type { PersonName } from '#service/accounts/people.ts'
import type { App } from './app-client.ts'
import { button } from './controls.ts'
import { photoPath } from './photos.ts'

export const nameField = (page: Page) => page.locator('#product')
export const fileField = (page: Page) => page.locator('[data-step="1"] input[type=file]')
export const preview = (page: Page) => page.locator('#composer-preview')

/** The photo in its frame with its finished colours. */
export const finishedPreview = (page: Page) => preview(page).locator('.preview-frame img[src^="data:"]')

export async function pickPhoto(page: Page, fixture: string): Promise<void> {
  await fileField(page).setInputFiles(photoPath(fixture))
  await finishedPreview(page).waitFor()
}

/** Presses one of the share bar's buttons and says yes. */
export async function share(page: Page, label = 'Oluştur'): Promise<void> {
  await button(page, label).click()
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Hazırla|Prepare)$/ })
    .click()
}

/** Waits for the new post's page, and reads the post from the service. */
export async function madePost(page: Page, app: App, as: PersonName = 'shop'): Promise<Post> {
  await page.waitForURL('**/posts/*')
  return app.call<Post>('GET', 'getPost', { as, data: page.url().split('/').at(-1) })
}

/** A picture's size, and its colours at points given as fractions. */
export function measure(page: Page, address: string, points: [x: number, y: number][] = []) {
  return page.evaluate(
    async ({ address, points }) => {
      const picture = await createImageBitmap(await (await fetch(address)).blob())
      const { width, height } = picture
      const context = new OffscreenCanvas(width, height).getContext('2d')!
      context.drawImage(picture, 0, 0)
      const colours = points.map(([x, y]) =>
        Array.from(context.getImageData(x * width, y * height, 1, 1).data.slice(0, 3)),
      )
      return { size: [width, height], colours }
    },
    { address, points },
  )
}
