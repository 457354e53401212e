/*
 * Follows what a visitor makes with the free tools, a resized photo or a list of hashtags, until
 * it stands in a new post. The result waits in the browser's session storage while the visitor
 * signs up or signs in, and the composer then picks it up. The tests also cover the weak moments
 * on that way: unreadable files, input given before the scripts have arrived, and a storage that
 * is full.
 */
import { readFileSync } from 'node:fs'
import jpeg from 'jpeg-js'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { holdCall } from './kit/calls.ts'
import { press } from './kit/controls.ts'
import { ownApp, sharedApp, step, visit, visitor } from './kit/journey.ts'
import { colourDistance, firstHalf, photo, QUARTERS } from './kit/photos.ts'
import { accountButton } from './kit/shell.ts'
import { AYLA, fillSignUp, signInThroughForm } from './kit/sign-in.ts'
import { hydrated, PHONE } from './kit/visitor.ts'

const RESIZER = '/araclar/instagram-boyut-donusturucu'
const HASHTAGS = '/araclar/hashtag-uretici'

/**
 * The name and the bytes are separate, so a test can put broken content under a photo's name. With
 * a name alone, the sample photo of that name is used.
 */
function pick(page: Page, name: string, bytes: Uint8Array = photo(name)): Promise<void> {
  return page
    .locator('main input[type=file]')
    .setInputFiles({ name, mimeType: '', buffer: Buffer.from(bytes) })
}

/** Saves the picture, and reads the file: its size and the colour in the middle of each quarter. */
async function download(page: Page) {
  // The wait for the download starts together with the click, so a quick one is not missed.
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByTestId('resizer-download').click(),
  ])
  const { width, height, data } = jpeg.decode(readFileSync(await file.path()))
  // Goes row by row: top left, top right, bottom left, bottom right. Points at 40% and 60% of each
  // side keep clear of both the seams and the outer edges.
  const colours = [0.4, 0.6].flatMap((y) =>
    [0.4, 0.6].map((x) => {
      // Each pixel takes four bytes. In a picture of 1080 x 1920, the point at x 0.4 and y 0.6 is
      // (1152 * 1080 + 432) * 4 = 4,978,368.
      const at = (Math.round(y * height) * width + Math.round(x * width)) * 4
      // Leaves out the fourth byte, the opacity.
      return [...data.subarray(at, at + 3)]
    }),
  )
  return { name: file.suggestedFilename(), width, height, colours }
}

test('a phone’s photo goes home as a Story, outlasts bad files, and arrives in the post of a new account', async () => {
  const page = await visit(RESIZER, { app: await ownApp(), viewport: PHONE })
  const sent: string[] = []
  // Notes each request that carries a body. The list is checked before signing up, which has to
  // send one.
  page.on('request', (request) => request.postDataBuffer() && sent.push(request.url()))

  await step('the download comes into view by itself, and holds the chosen format', async () => {
    await pick(page, 'IMG_2041.HEIC', photo('quarters.heic'))
    // Measured in the page, because a click by Playwright would scroll the button into view and
    // hide a failure.
    await page.waitForFunction(() => {
      const box = document.querySelector('[data-testid=resizer-download]')?.getBoundingClientRect()
      return box && box.bottom <= innerHeight
    })
    await page.getByRole('radio', { name: 'Hikaye' }).click()
    await page.getByText(/^Sonuç: 1080 x 1920 · \d+ KB$/).waitFor()
    const { colours, ...file } = await download(page)
    expect(file).toEqual({ name: 'IMG_2041-1080x1920.jpg', width: 1080, height: 1920 })
    // JPEG changes colours slightly, so they are compared by distance and not for equality.
    expect(colourDistance(colours, QUARTERS)).toBeLessThan(12)
  })
  await step('a file that is no photo says so and takes nothing away', async () => {
    // An empty file, plain text, and a JPEG cut off halfway. After each of them the earlier result
    // must still be there to download.
    for (const bytes of [new Uint8Array(), Buffer.from('Fiyat listesi'), firstHalf(photo('quarters.jpg'))]) {
      await pick(page, 'bozuk.jpg', bytes)
      await page.getByRole('alert').getByText('Bu dosya açılamadı. Başka bir dosya dene.').waitFor()
    }
    expect((await download(page)).name).toBe('IMG_2041-1080x1920.jpg')
    expect(sent, 'the photo never leaves the device').toEqual([])
    expect(await accessibilityFaults(page)).toEqual([])
  })
  await step('one press, an account, and the picture waits in the composer', async () => {
    await press(page, 'Pelora ile paylaş')
    await page.waitForURL('**/login?next=%2Fcreate&hesap=yeni')
    await hydrated(page)
    await fillSignUp(page, AYLA)
    await press(page, 'Hesabı aç')
    await page.getByText('Ücretsiz araçtan aktarıldı.').waitFor()
    const size = await page
      .locator('#composer-preview img[src^="blob:"]')
      .first()
      .evaluate(async (image: HTMLImageElement) => {
        // The natural size is certain only once the picture has been decoded.
        await image.decode()
        return [image.naturalWidth, image.naturalHeight]
      })
    // 1080 x 1920 reduced to two thirds.
    expect(size, 'the Story, as its copy for the screen').toEqual([720, 1280])
  })
})

test('hashtags are suggested, copied, and arrive in a post after signing in', async () => {
  const page = await visit('/en/tools', {
    locale: 'en',
    colorScheme: 'dark',
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  expect(await accessibilityFaults(page)).toEqual([])
  await page.getByRole('link', { name: /^Use Tool ?: Hashtag generator$/ }).click()
  await page.waitForURL('**/en/tools/hashtag-generator')
  await hydrated(page)

  await page.getByLabel('Describe your product').fill('blue espresso cup')
  await page.getByLabel('Category').selectOption('Ceramics')
  await press(page, 'Suggest hashtags')
  await press(page, 'Copy')
  await page.getByText('Copied', { exact: true }).waitFor()
  // The first tag is the whole description run together, the second its first word.
  const tags = '#blueespressocup #blue #ceramics #handmadeceramics #kitchen'
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(tags)
  expect(await accessibilityFaults(page)).toEqual([])

  await press(page, 'Use in a Pelora post')
  await press(page, 'Have an account? Sign in')
  await signInThroughForm(page, sharedApp.credentials('shop'))
  await page.getByText('Brought over from the free tool.').waitFor()
  await expect.poll(() => page.locator('main textarea').first().inputValue()).toContain(tags)
})

test.for([
  {
    path: RESIZER,
    own: 'ResizerTool',
    other: /HashtagTool|photo-worker/,
    // Runs while the tool's own script is held back, so it can only use what the server's HTML
    // offers.
    begin: (page: Page) => pick(page, 'quarters.png'),
    finish: (page: Page) => page.locator('a[download^="quarters-1080x"]').waitFor(),
  },
  {
    path: HASHTAGS,
    own: 'HashtagTool',
    other: /ResizerTool/,
    async begin(page: Page) {
      await page.getByLabel('Kategori').selectOption('Mum')
      await page.getByLabel('Ürününü birkaç kelimeyle yaz').fill('lavanta')
      await page.keyboard.press('Enter')
    },
    async finish(page: Page) {
      await press(page, 'Etiket öner')
      await page.getByText('#lavanta #elyapımımum').waitFor()
    },
  },
])(
  'what is given to $own before its script and before the session’s answer is kept',
  async ({ path, own, other, begin, finish }) => {
    const page = await visitor({ as: 'shop' })
    const loaded: string[] = []
    page.on('request', (request) => loaded.push(request.url()))
    const script = Promise.withResolvers<void>()
    // Holds the script until the test resolves the promise, and then lets it through unchanged.
    await page.route(`**/assets/${own}-*.js`, (route) => script.promise.then(() => route.continue()))
    const answerSession = await holdCall(page, '/api/auth/get-session')

    const askedFor = page.waitForRequest(`**/assets/${own}-*.js`)
    // Does not wait for the load event, which the held script could delay.
    await page.goto(path, { waitUntil: 'commit' })
    await askedFor
    expect(loaded.filter((url) => other.test(url))).toEqual([])
    await begin(page)
    script.resolve()
    await hydrated(page)
    // The script comes first and the session's answer after it, so the input has to survive both
    // changes, one after the other.
    answerSession()
    await accountButton(page).waitFor()
    await finish(page)
  },
)

test('a result that the browser will not keep stays on screen, and no older one takes its place', async () => {
  const page = await visit(RESIZER)
  await page.evaluate(() => {
    // An older result is stored before the space is filled. If it stayed, the composer could bring
    // `eski` into the post in place of the new photo.
    sessionStorage.setItem('pelora.tool-handoff', JSON.stringify({ hashtags: ['eski'], at: Date.now() }))
    // Tries pieces from 4,194,304 characters down to 1, halving each time. A piece that does not
    // fit throws and is passed over, so hardly any room is left at the end.
    for (let size = 2 ** 22; size >= 1; size /= 2) {
      try {
        sessionStorage.setItem(`filler-${size}`, 'x'.repeat(size))
      } catch {
        // The smaller pieces fill what is left.
      }
    }
  })
  await pick(page, 'quarters.jpg')
  await press(page, 'Pelora ile paylaş')
  await page.getByText("Fotoğraf aktarılamadı. JPEG'i indirip gönderine ekle.").waitFor()
  expect(page.url()).toBe(sharedApp.url(RESIZER))
  await expect.poll(() => page.evaluate(() => sessionStorage.getItem('pelora.tool-handoff'))).toBeNull()
})
