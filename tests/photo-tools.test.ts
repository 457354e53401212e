/*
 * Drives the composer's photo tools, from cutting out to editing, logos, layouts and boosts,
 * through the screen and judges them by the pixels of the result. The photos are drawn in the page
 * as a disc on a plain ground, so a point inside or outside the disc has a known colour.
 * `changePhoto` wraps an action that alters the photo and returns once the preview has a new
 * address, which keeps later measurements off the old picture. Most tests take their page from
 * `atDesk` or `onPhone`, and all of them share one server.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, it } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, catchCall, failCall } from './kit/calls.ts'
import { fileField, finishedPreview, madePost, measure, nameField, share } from './kit/composer.ts'
import { button, sees } from './kit/controls.ts'
import { emptiedTab, step, visitor } from './kit/journey.ts'
import { colourDistance, photoDataUrl, QUARTERS } from './kit/photos.ts'
import { signInThroughForm } from './kit/sign-in.ts'
import { open, SMALL_PHONE } from './kit/visitor.ts'

/**
 * Started while the module loads and not in a hook, because `SHOP` and the two tabs below need the
 * app itself at once.
 */
const app = await startApp()
afterAll(() => app.stop())

/** What moves while a photo is worked on is drawn anew sixty times a second. */
const SHOP = { app, as: 'shop', reducedMotion: 'reduce' } as const
const atDesk = emptiedTab(SHOP)
const onPhone = emptiedTab({ ...SHOP, viewport: SMALL_PHONE })

/**
 * The file input of an open dialog, as opposed to the composer's own, which `fileField` finds.
 */
const sheetField = (page: Page) => page.locator('dialog input[type=file]')
const finished = async (page: Page) => (await finishedPreview(page).getAttribute('src'))!

const UPRIGHT = { width: 800, height: 1000 }
/** Its post is less than half as large, and so is the work for each change. */
const BROAD = { width: 800, height: 420 }

/** A PNG: a disc on a ground. */
async function discOn(page: Page, ground: string, disc: string, size = UPRIGHT) {
  const address = await page.evaluate(
    ({ ground, disc, width, height }) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      const ctx = canvas.getContext('2d')!
      // With 'transparent' as the ground this paints nothing, and the PNG keeps a clear background
      // around the disc.
      ctx.fillStyle = ground
      ctx.fillRect(0, 0, width, height)
      ctx.fillStyle = disc
      // The radius follows the height alone: 240 pixels in the upright photo, about 101 in the
      // broad one.
      ctx.arc(width / 2, height / 2, 0.24 * height, 0, 2 * Math.PI)
      ctx.fill()
      return canvas.toDataURL()
    },
    { ground, disc, ...size },
  )
  // What follows the comma of a data address is the picture itself in base64.
  return { name: 'disc.png', mimeType: 'image/png', buffer: Buffer.from(address.split(',')[1]!, 'base64') }
}

/** The ground #7a9 under the filter "Sıcak". */
const WARM_GROUND = [142, 182, 155]

/** Opening the net and looking through it takes a busy machine half a minute. */
const CUT = { timeout: 90_000 }

/** Does something that changes the photo, and waits until the preview shows the new one. */
async function changePhoto(page: Page, change: () => Promise<unknown>, wait?: typeof CUT): Promise<void> {
  // Null stands for a composer without a photo, so the first preview counts as a change as well.
  // The old address has to be read before the action, or a quick change would go unnoticed and the
  // wait would run out.
  const before = (await finishedPreview(page).count()) ? await finished(page) : null
  await change()
  await expect.poll(() => finished(page), wait).not.toBe(before)
}

/**
 * The first argument is the page, and the same arguments are passed on whole to draw the disc.
 */
const pickDisc = (...disc: Parameters<typeof discOn>) =>
  changePhoto(disc[0], async () => fileField(disc[0]).setInputFiles(await discOn(...disc)))

/** The photo itself, unframed, as the formats show it. */
async function plainPhoto(page: Page, points: [number, number][]) {
  return measure(
    page,
    (await page.getByTestId('ig-format-square').locator('img').getAttribute('src'))!,
    points,
  )
}

async function askForBoost(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Görsel skor \d+/ }).click()
  await button(page, 'Görsel puanını artır').click()
  await page.getByRole('dialog', { name: 'Görsel İyileştirme Önizlemesi' }).waitFor()
}

it('on a small phone, cuts a product out of its photo, and posts one on white', async () => {
  const page = await onPhone('/create')
  await step('the design, with the name field still in view', async () => {
    await button(page, 'Diğer araçlar').click()
    await page.getByRole('button', { name: /^Canva/ }).click()
    await changePhoto(page, async () => sheetField(page).setInputFiles(await discOn(page, '#7a9', '#223')))
    await button(page, 'Düzenle').waitFor()
    const field = (await nameField(page).boundingBox())!
    // The lower edge of the field must lie above the upper edge of the bar, or the bar would cover
    // it on a small screen.
    expect(field.y + field.height).toBeLessThan(
      (await page.locator('.ui-bottom-bar').first().boundingBox())!.y,
    )
  })
  const cut = () => button(page, 'Arka Planı Kaldır').click()
  await step('without a connection it says what the first cut needs', async () => {
    await page.context().route(/\.onnx$/, (route) => route.abort())
    await cut()
    await sees(page, 'İlk kullanımda 7,4 MB iner.')
    // Lifted again here, or the cuts in the later steps could not load the model either.
    await page.context().unroute(/\.onnx$/)
  })
  /** The disc fills what the layout leaves. The second point lies outside it, in the corner of its square. */
  async function seesDarkDiscOnWhite(picture: string) {
    const { colours } = await measure(page, picture, [
      [0.5, 0.45],
      [0.12, 0.1],
    ])
    // The disc's #223 is 34, 34, 51, so its brightest channel stays below 70. The old ground #7a9
    // is 119, 170, 153 and would fail the demand for more than 240 in each channel.
    expect(Math.max(...colours[0]!)).toBeLessThan(70)
    expect(Math.min(...colours[1]!)).toBeGreaterThan(240)
  }
  await step(
    'a second cut leaves a dark product whole, and both are taken back after an edit, which stays',
    async () => {
      await pickDisc(page, '#7a9', '#223', BROAD)
      await changePhoto(page, cut, CUT)
      await sees(page, 'Arka plan kaldırıldı!')
      await cut()
      await button(page, 'Düzenle').click()
      await page.getByRole('tab', { name: 'Filtre' }).click()
      await page.getByRole('dialog').getByRole('radio', { name: 'Sıcak' }).click()
      await changePhoto(page, () => button(page, 'Bu fotoğrafı kullan').click())
      await seesDarkDiscOnWhite(await finished(page))
      // Taking back the cuts must bring back the ground in its filtered colour, not as plain #7a9:
      // the filter was chosen after them and has to outlast them.
      await changePhoto(page, () => button(page, 'Arka Planı Geri Al').click())
      const ground = async () => (await plainPhoto(page, [[0.1, 0.1]])).colours
      // `changePhoto` has waited for the preview only. The square format is another picture and
      // may follow a little later, hence the polling.
      await expect.poll(async () => colourDistance(await ground(), [WARM_GROUND])).toBeLessThan(6)
    },
  )
  await step('a product that was cut out elsewhere is left as it is, too', async () => {
    // The ground is clear from the start, so there is nothing left to remove, and the dark disc
    // must not be taken for background.
    await pickDisc(page, 'transparent', '#223', BROAD)
    await cut()
    await sees(page, 'Arka plan kaldırıldı!')
    await nameField(page).fill('Kara tabak')
    await share(page)
    await seesDarkDiscOnWhite((await madePost(page, app)).processedImage!)
  })
})

it('edits: each filter comes out as it was shown, and crop and a white ground are in the photo', async () => {
  const page = await atDesk('/create')
  const use = () => changePhoto(page, () => button(page, 'Bu fotoğrafı kullan').click())
  const choose = async (tab: string, choice?: string) => {
    await page.getByRole('tab', { name: tab }).click()
    if (choice) await page.getByRole('dialog').getByRole('radio', { name: choice }).click()
  }

  // Zoomed and shifted, the disc lies at the upper right.
  const points: [number, number][] = [
    [0.75, 0.25],
    [0.5, 0.25],
    [0.75, 0.8],
    [0.6, 0.25],
  ]
  await pickDisc(page, '#7a9', '#c83c32', BROAD)
  // The disc is picked once and edited three times, so each round sets zoom, shift and filter
  // anew.
  for (const filter of ['Sıcak', 'Serin', 'Siyah beyaz']) {
    await button(page, 'Düzenle').click()
    await page.getByRole('slider', { name: 'Yakınlaş' }).fill('1.5')
    await page.getByRole('slider', { name: 'Sol–sağ' }).fill('-1')
    await page.getByRole('slider', { name: 'Yukarı–aşağı' }).fill('1')
    await choose('Filtre', filter)
    const shot = await page.locator('.editor-preview').screenshot()
    // The screenshot is turned into a data address so that the same function measures the editor
    // and the finished photo. No table of filter colours is needed: what was shown is the standard
    // for what comes out.
    const shown = await measure(page, `data:image/png;base64,${shot.toString('base64')}`, points)
    await use()
    expect(colourDistance((await plainPhoto(page, points)).colours, shown.colours), filter).toBeLessThan(4)
  }

  await pickDisc(page, 'transparent', '#c83c32', BROAD)
  await button(page, 'Düzenle').click()
  await choose('Kırp', 'Kare 1:1')
  await choose('Logo ve filigran')
  // Name and type claim a PNG but the bytes are none. The editor has to say so and still let the
  // photo be used without a logo.
  await sheetField(page).setInputFiles({
    name: 'logo.png',
    mimeType: 'image/png',
    buffer: Buffer.from('no picture'),
  })
  await sees(page, 'Logo açılamadı.')
  expect(await accessibilityFaults(page)).toEqual([])
  await use()
  const { size, colours } = await plainPhoto(page, [
    [0.5, 0.5],
    [0.9, 0.9],
  ])
  expect(size[0]).toBe(size[1])
  // The disc has the colour of the first quarter, and the clear ground must have become white.
  expect(colourDistance(colours, [QUARTERS[0]!, [255, 255, 255]])).toBeLessThan(5)
})

/** Where the blue of a picture begins and ends, in per cent: left, top, right, bottom. */
function blueIn(page: Page, address: string): Promise<number[]> {
  return page.evaluate(async (address) => {
    const picture = await createImageBitmap(await (await fetch(address)).blob())
    const ctx = new OffscreenCanvas(100, 100).getContext('2d')!
    // Squeezed to 100 × 100, a pixel's position is its percentage: index 4250 lies at 50 across
    // and 42 down.
    ctx.drawImage(picture, 0, 0, 100, 100)
    const { data } = ctx.getImageData(0, 0, 100, 100)
    // Neither the ground #ca9, with 153 of blue, nor the disc #c83c32, with 50, reaches 180, so
    // the photo itself is not counted.
    const blue = Array.from({ length: 10_000 }, (_, at) => at).filter(
      (at) => data[at * 4 + 2]! > 180 && data[at * 4]! < 90,
    )
    // Without this, the minimum and maximum of nothing would come back as infinities.
    if (blue.length === 0) return []
    const [across, down] = [blue.map((at) => at % 100), blue.map((at) => Math.floor(at / 100))]
    return [Math.min(...across), Math.min(...down), Math.max(...across), Math.max(...down)]
  }, address)
}

it('keeps logo and words clear of the layout, as the editor showed them, and lets them be changed again', async () => {
  const page = await onPhone('/create')
  const blueNow = async () => blueIn(page, await finished(page))
  const use = () => changePhoto(page, () => button(page, 'Bu fotoğrafı kullan').click())
  async function chooseLayout(name: string) {
    await button(page, 'Görsel düzeni').click()
    await changePhoto(page, () => page.getByRole('dialog').getByRole('button', { name }).click())
    await button(page, 'Bitti').click()
  }
  await pickDisc(page, '#ca9', '#c83c32')
  await chooseLayout('İnce çerçeve')

  const printed = await step('in the editor as in the preview', async () => {
    await button(page, 'Düzenle').click()
    await page.getByRole('tab', { name: 'Logo ve filigran' }).click()
    // Disc and ground are the same blue, which makes the logo one full rectangle whose edges are
    // easy to find.
    await sheetField(page).setInputFiles(await discOn(page, '#00f', '#00f'))
    await button(page, 'Logoyu değiştir').waitFor()
    await page.getByRole('tab', { name: 'Yazı' }).click()
    await page.getByRole('textbox', { name: 'Yazı' }).fill('Bu hafta %20 indirim')
    const shot = async () =>
      blueIn(
        page,
        `data:image/png;base64,${(await page.locator('.editor-preview').screenshot()).toString('base64')}`,
      )
    // The logo has the whole picture until the layout is drawn.
    await expect.poll(async () => (await shot())[3]).toBeLessThan(88)
    const shown = await shot()
    await use()
    const printed = await blueNow()
    // Each edge may differ by less than three points. An empty list would slip through this loop,
    // but then the check of the lower edge fails.
    printed.forEach((edge, index) => expect(Math.abs(edge - shown[index]!)).toBeLessThan(3))
    expect(printed[3]).toBeLessThan(88)
    return printed
  })
  await step('under another layout', async () => {
    await chooseLayout('Panel')
    // The other layout takes more room below, so the lower edge of the blue has to move up by more
    // than five points.
    expect((await blueNow())[3]).toBeLessThan(printed[3]! - 5)
  })
  await step('after another tool and a reload, once and elsewhere', async () => {
    await askForBoost(page)
    await changePhoto(page, () => button(page, 'İyileştirmeyi Uygula').click())
    await page.reload()
    await finishedPreview(page).waitFor()
    await button(page, 'Düzenle').click()
    await page.getByRole('tab', { name: 'Yazı' }).click()
    const text = page.getByRole('textbox', { name: 'Yazı' })
    await expect.poll(() => text.inputValue()).toBe('Bu hafta %20 indirim')
    await text.fill('')
    await page.getByRole('tab', { name: 'Logo ve filigran' }).click()
    await page.getByRole('radio', { name: 'Sol üst' }).click()
    await use()
    const [left, top, right, bottom] = await blueNow()
    // One logo at the upper left ends before 25 in both directions. Had the boost fixed an earlier
    // logo or the words into the photo, blue at the old place would push these edges outwards.
    expect([left! < 6, top! < 6, right! < 25, bottom! < 25]).toEqual([true, true, true, true])
  })
  await nameField(page).fill('Tabak')
  // Measured before sharing, as the standard for the post that is made.
  const promised = await blueNow()
  await share(page)
  expect(await blueIn(page, (await madePost(page, app)).processedImage!)).toEqual(promised)
})

it('keeps the logo that an earlier release has left for its shop alone, whoever signs in next', async () => {
  // A visitor of its own, because this test plants an entry in the browser's storage and changes
  // who is signed in.
  const page = await visitor(SHOP)
  async function logoButton() {
    await open(page, '/create')
    await pickDisc(page, '#7a9', '#c83c32', BROAD)
    await button(page, 'Düzenle').click()
    await page.getByRole('tab', { name: 'Logo ve filigran' }).click()
    return page.getByRole('tabpanel').getByRole('button').first().innerText()
  }
  // The storage belongs to the site's origin, so a page of the site has to be open before the logo
  // can be put there.
  await open(page, '/login')
  await page.evaluate(
    (logo) => localStorage.setItem('pelora-editor-logo', logo),
    photoDataUrl('quarters.jpg'),
  )
  expect(await logoButton()).toBe('Logoyu değiştir')

  // Only the session goes; the browser's storage stays, and the next person to sign in comes upon
  // whatever the first has left.
  await page.context().clearCookies({ name: /session/ })
  await open(page, '/login')
  await signInThroughForm(page, app.credentials('owner'))
  expect(await logoButton()).toBe('Logo ekle')
})

it('without a key, a boost darkens an overexposed photo, keeps its crop and sends nothing', async () => {
  const page = await atDesk('/create')
  let analyses = 0
  // The comma counts the call and then returns the abort, so an analysis that is attempted leaves
  // a trace and still gets no answer.
  await catchCall(page, 'analyzePostImage', (route) => (analyses++, route.abort()))
  await pickDisc(page, '#d8d8d8', '#a88', BROAD)
  await button(page, 'Kadrajı ayarla').click()
  await changePhoto(page, () => button(page, 'Yakınlaştır').click())
  await button(page, 'Bitti').click()
  // Searches the joined values of the session's storage and takes the crop as text, up to its
  // first closing brace.
  const keptCrop = () => page.evaluate(() => /"crop":{[^}]+}/.exec(Object.values(sessionStorage).join())?.[0])
  const crop = await keptCrop()
  // Guards the comparison at the end: if no crop were found, undefined would equal undefined
  // there.
  expect(crop).toContain('scale')

  await askForBoost(page)
  // The text starts with the gain, such as a plus and a number; the digits at its very end are the
  // score that is promised.
  const promised = /(\d+)$/.exec(await page.getByText(/^\+\d+/).innerText())![1]
  await changePhoto(page, () => button(page, 'İyileştirmeyi Uygula').click())
  await button(page, `Görsel skor ${promised}`).waitFor()
  // The disc's #a88 has a green of 136, so anything below 131 shows that the photo was really
  // darkened.
  expect((await plainPhoto(page, [[0.5, 0.5]])).colours[0]![1]).toBeLessThan(0x88 - 5)
  expect({ crop: await keptCrop(), analyses }).toEqual({ crop, analyses: 0 })
})

it('with a server that sees, a boost shows and keeps only the scores that it gave', async () => {
  // No address is given yet: the answers below have to be in place before the composer opens and
  // asks.
  const page = await atDesk()
  const hints = { light: '', contrast: '', color: '', sharpness: '', framing: '' }
  const bands = { light: 60, contrast: 60, color: 60, sharpness: 60, framing: 60, hints, verdict: '' }
  const scoreNext = (overall: number) =>
    answerCall(page, 'analyzePostImage', { analysis: { ...bands, overall } }, { times: 1 })
  await answerCall(page, 'getUploadConfig', { blob: false, vision: true })
  // The failure is the standing answer and the 60 is good for one request. The fresh photo uses up
  // the 60, so the request for the boosted one fails.
  await failCall(page, 'analyzePostImage')
  await scoreNext(60)
  await open(page, '/create')
  await pickDisc(page, '#7a9', '#c83c32', BROAD)

  await askForBoost(page)
  await sees(page, 'Yeni puan alınamadı.')
  await button(page, 'Fotoğrafı böyle bırak').click()
  // Lower than the 60 that the photo already has, so the dialog must not claim a gain.
  await scoreNext(58)
  await button(page, 'Görsel puanını artır').click()
  await sees(page, 'Puan yükselmedi.')
  await changePhoto(page, () => button(page, 'İyileştirmeyi Uygula').click())
  // Applied all the same, the photo must show the 58 that the server gave and not keep the better,
  // older score.
  await button(page, 'Görsel skor 58').waitFor()
  expect(await page.getByText('Puan yükseltildi').count()).toBe(0)
})
