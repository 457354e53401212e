/*
 * Checks what the pages ask of outside services before and after a visitor answers the cookie
 * banner, and where the banner and the support widget stand on the screen. A recorder attached to
 * the page notes its requests; a visit then gives late scripts their chance to load, and the
 * record is compared with the list allowed for that answer. Recorders are attached before the
 * loads they judge, and the fake clock is installed before time is moved. The last journeys cover
 * misbehaving scripts, the translator, and a preview frame steered by messages.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { SUPPORT_CONFIG_PATH } from '#core/config/support-widget.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { isCallOf } from './kit/calls.ts'
import { ownApp, sharedApp, step, visit, visitor } from './kit/journey.ts'
import { answerBanner, cookieBanner, recordRequests, setStaffSettings } from './kit/outside.ts'
import { open, PHONE, settled } from './kit/visitor.ts'

const ARTICLE = '/rehber/instagram-hashtag-secimi'
const AD_LIBRARY = '/pagead/js/adsbygoogle.js'
/**
 * Compared as a list, so the order counts as well as the members. Its length, five, also serves as
 * the number of errors expected when each of these scripts throws.
 */
const AFTER_A_YES = [
  '/beacons/speed.js',
  '/beacons/visits.js',
  '/gtm.js',
  AD_LIBRARY,
  '/translate/element.js',
]

/**
 * Without a box, as for a hidden element, both edges are NaN. Any comparison with NaN fails, so a
 * polled gap keeps waiting instead of passing by accident. With y 700 and height 60 the bottom is
 * 760.
 */
async function edges(element: Locator) {
  const { y = NaN, height = NaN } = (await element.boundingBox()) ?? {}
  return { top: y, bottom: y + height }
}

/** Does all that a waiting script could be waiting for: the idle time, an input, a minute. */
async function linger(page: Page, path: string): Promise<void> {
  // Last of all, once it is idle, a page asks for the support chat.
  const lastCall = page.waitForRequest(`**${SUPPORT_CONFIG_PATH}*`)
  // The wait for that call was begun first, since waitForRequest hears only what is sent after it.
  await open(page, path)
  await lastCall
  await page.keyboard.press('Shift')
  // Works only if the caller has installed the page's clock before the page was opened.
  await page.clock.fastForward(60_000)
  // A round trip to the site's own server gives requests just set off by the clock time to show up
  // in the record. The empty then() keeps the response itself from being handed back to the test.
  await page.evaluate(() => fetch('/robots.txt').then(() => {}))
  // Such hints open connections or look up names without a request that a recorder could see, so
  // they are counted in the document instead.
  expect(await page.locator('link[rel~=preconnect], link[rel~=dns-prefetch]').count()).toBe(0)
}

test.for([
  { consent: 'undecided', standIns: [] },
  { consent: 'denied', standIns: [] },
  { consent: 'granted', standIns: AFTER_A_YES },
] as const)('other firms are asked only after a yes: $consent', async ({ consent, standIns }) => {
  const page = await visitor({ consent })
  const requests = recordRequests(page)
  await page.clock.install()
  for (const path of ['/', '/login', ARTICLE]) await linger(page, path)
  // The last of them comes at the first input after the answer that allows it.
  const readOn = () => page.keyboard.press('Shift').then(requests.standIns)
  // Each try presses a key again, because a script may start waiting for input after an earlier
  // press. For the two cases without a yes, the list is empty and must stay so until the check at
  // the end.
  await expect.poll(readOn).toEqual(standIns)
  // Takes "name=value" from before the first semicolon and splits it at the first equals sign
  // only: "sid=a=b; Path=/" gives "sid" and "a=b". A plain split would cut such a value short.
  const [name = '', value = ''] = (await sharedApp.signInAs('shop')).split(';')[0]?.split(/=(.*)/) ?? []
  // Signs in the same browser context, so the recorder and the consent carry over to the pages for
  // members.
  await page.context().addCookies([{ name, value, url: sharedApp.url('/') }])
  for (const path of ['/create', '/mesajlar']) await linger(page, path)

  // Holds for a yes too: what the yes allows is listed under standIns, and nothing else may go
  // out.
  expect(requests.foreign()).toEqual([])
  await expect.poll(requests.standIns).toEqual(standIns)
  await expect.poll(() => cookieBanner(page).count()).toBe(consent === 'undecided' ? 1 : 0)
})

test('no script that counts visits comes to a page whose address holds a mailed key', async () => {
  const page = await visitor({ consent: 'granted' })
  const requests = recordRequests(page)
  await page.clock.install()
  // Consent is given here, so the address alone can be what holds the scripts back.
  await linger(page, '/login?reset=1&token=abcdefghijklmnopqrst')
  // The translator counts nobody, and whoever needs it needs it here too.
  expect(requests.standIns().filter((path) => !path.startsWith('/translate/'))).toEqual([])
})

test('the banner works while the page’s script comes, and a no on one site ends a yes on the other', async () => {
  const page = await visitor({ consent: 'undecided' })
  const requests = recordRequests(page)
  // The framework is there, and waits for the screen.
  await page.route('**/assets/*.route-*.js', () => {})

  await step('it leaves the end of a page in reach', async () => {
    // Returns once the document begins to arrive. Waiting for a full load could hang on the
    // scripts held back above.
    await page.goto('/sss', { waitUntil: 'commit' })
    const footer = page.getByRole('contentinfo')
    const gap = async () => {
      // Scrolls again at each try, since the page may still grow while it loads. A footer ending
      // at 600 and a banner starting at 620 give a gap of 20.
      await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
      return (await edges(cookieBanner(page))).top - (await edges(footer)).bottom
    }
    await expect.poll(gap).toBeGreaterThan(0)
  })

  await step('a yes loads the tag manager at once, and its second press opens nothing beneath', async () => {
    // React puts a key with this prefix on the node it renders into, here the document. Waiting
    // for it places the press where React has taken over but the route's code has not come.
    const hasFramework = () => Object.keys(document).some((key) => key.startsWith('__reactContainer'))
    await expect.poll(() => page.evaluate(hasFramework)).toBe(true)
    await page.evaluate(() => {
      // A link over the whole window lies in wait under the banner. If the first press removed the
      // banner at once, the second would hit the link and lead to /login; the path checked below
      // must still be /sss.
      const beneath = Object.assign(document.createElement('a'), { href: '/login' })
      beneath.style.cssText = 'position: fixed; inset: 0'
      document.body.append(beneath)
    })
    await cookieBanner(page).getByRole('button', { name: 'Kabul et' }).dblclick()
    await cookieBanner(page).waitFor({ state: 'hidden' })
    await expect.poll(requests.standIns).toEqual(['/gtm.js'])
    expect(new URL(page.url()).pathname).toBe('/sss')
  })

  await step('when the cookie has run out, the other site asks again and gets a no', async () => {
    // Clears the cookies of both sites but not their local storage, so the first site still has
    // its own memory of the yes when the other one records a no.
    await page.context().clearCookies()
    await page.goto(sharedApp.url('/sss', 'tarvik'), { waitUntil: 'commit' })
    await answerBanner(page, 'Reddet')
  })

  await step('the first site takes it over, and keeps it beyond the cookie', async () => {
    await page.goto('/sss', { waitUntil: 'commit' })
    // The banner's element has to be in the document first. Counting none before that would show
    // just that the page had not arrived.
    await page.locator('[data-cookie-banner]').waitFor({ state: 'attached' })
    expect(await cookieBanner(page).count()).toBe(0)
    await page.context().clearCookies()
    // Lets the route scripts through again, and ignores errors from handlers still holding a
    // request.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    // Emptied in place, because the recorder goes on filling this same array. Otherwise the tag
    // manager loaded after the earlier yes would still be counted.
    requests.all.length = 0
    await open(page, '/sss')
    await settled(page)
    expect(requests.standIns()).toEqual([])
    expect(await cookieBanner(page).count()).toBe(0)
  })
})

test('on a phone the banner stands above the share bar, and speaks the device’s language', async () => {
  const page = await visit('/create', {
    as: 'shop',
    consent: 'undecided',
    viewport: PHONE,
    deviceLanguage: 'en-GB',
  })
  const reject = cookieBanner(page).getByRole('button', { name: 'Reject' })
  const accept = cookieBanner(page).getByRole('button', { name: 'Accept' })
  await reject.waitFor()
  const gap = async () =>
    (await edges(page.locator('.ui-bottom-bar'))).top - (await edges(cookieBanner(page))).bottom
  await expect.poll(gap).toBeGreaterThan(0)
  // Equal widths, so neither answer is given more weight than the other.
  expect((await reject.boundingBox())?.width).toBe((await accept.boundingBox())?.width)
  expect(await accessibilityFaults(page)).toEqual([])
  await reject.click()
  await cookieBanner(page).waitFor({ state: 'detached' })
})

test('the banner leaves a conversation on a phone alone, and comes back with the list', async () => {
  const page = await visit('/mesajlar', { as: 'shop', consent: 'undecided', viewport: PHONE })
  await page.getByRole('button', { name: /^Elif Sarı/ }).click()
  // Hidden without an answer: nobody has pressed a button in it, which is why it must return with
  // the list.
  await cookieBanner(page).waitFor({ state: 'hidden' })
  await page.getByRole('button', { name: 'Mesajlara dön' }).click()
  await cookieBanner(page).waitFor()
})

test('a yes can be taken back in the settings', async () => {
  const page = await visit('/settings?lang=de', { as: 'shop', consent: 'granted' })
  const translatedTo = () => page.locator('.goog-te-combo').inputValue()
  await expect.poll(translatedTo).toBe('de')
  await page
    .getByRole('main')
    .getByRole('button', { name: /^Gizlilik/ })
    .click()
  await page.getByRole('button', { name: 'Gizlilik ve reklam' }).last().click()
  // Found only while it is not pressed, so the click also proves that the personal choice was
  // active before. The next line waits for that one to be released.
  await page.getByRole('button', { name: 'Genel reklam', pressed: false }).click()
  await page.getByRole('button', { name: 'Kişiselleştir', pressed: false }).waitFor()
  // Taking back the yes must also return the page from German to Turkish.
  await expect.poll(translatedTo).toBe('tr')

  const requests = recordRequests(page)
  // Opens the other site, with a recorder started after the change, so a tag manager request here
  // would mean that the refusal had not carried over.
  await open(page, sharedApp.url('/bugun', 'tarvik'))
  await settled(page)
  expect(requests.standIns()).not.toContain('/gtm.js')
  await expect.poll(() => page.evaluate(() => window.__dovrelworksConsent)).toBe('denied')
})

test('outside scripts that throw or are blocked leave the page as it is', async () => {
  const page = await visitor({ consent: 'granted', allowErrors: true })
  const requests = recordRequests(page)
  const headers = { 'access-control-allow-origin': '*' }
  await page.route(/\/\/sandbox\./, (route) =>
    route.fulfill({ headers, contentType: 'text/javascript', body: 'throw new Error("Not ours")' }),
  )
  await page.route('**/web-vitals.js', (route) => route.abort())
  let thrown = 0
  page.on('pageerror', () => thrown++)
  await open(page, ARTICLE)
  // Counts one error per script, five in all. Scripts that wait for input are woken by the
  // repeated key press.
  await expect.poll(() => page.keyboard.press('Shift').then(() => thrown)).toBe(AFTER_A_YES.length)

  await page.getByRole('banner').getByRole('link', { name: 'Özellikler' }).click()
  await page.waitForURL('**/ozellikler')
  expect(requests.all.filter(isCallOf('/api/errors'))).toEqual([])
  // The article was requested once, so the errors did not make the page load itself again.
  expect(requests.all.filter(({ pathname }) => pathname === ARTICLE)).toHaveLength(1)
})

test('after a yes the translator follows the language, and the page survives the text that it moves', async () => {
  const page = await visit('/login?lang=de', { consent: 'granted' })
  await expect.poll(() => page.locator('.goog-te-combo').inputValue()).toBe('de')
  await page.evaluate(() => {
    // Wraps each text in a font element, as browser translators do, so React's text nodes no
    // longer sit under the parents it gave them. The nodes are gathered first, so the moves cannot
    // disturb the walk. insertBefore returns the new element, and append moves the text into it.
    const texts = document.createTreeWalker(document.querySelector('.frame')!, NodeFilter.SHOW_TEXT)
    const found: Node[] = []
    while (texts.nextNode()) found.push(texts.currentNode)
    for (const text of found) text.parentNode?.insertBefore(document.createElement('font'), text).append(text)
  })
  // Makes React replace part of the form whose texts were just moved; the nickname field appears
  // only if it gets through that.
  await page.getByRole('button', { name: 'Hesabın yok mu? Oluştur' }).click()
  await page.locator('input[name=nickname]').waitFor()

  await page.evaluate(() => dispatchEvent(new CustomEvent('dovrelworks_lang_change', { detail: 'tr' })))
  await expect.poll(() => page.locator('.goog-te-combo').inputValue()).toBe('tr')
})

test('the support widget comes once the staff turn it on, and covers no bar', async () => {
  // Has an app to itself, since the staff setting changed next would otherwise reach the other
  // journeys.
  const app = await ownApp()
  setStaffSettings(app, { supportWidget: true })
  const page = await visit('/posts', { app, as: 'shop', viewport: PHONE })
  const launcher = page.getByRole('link', { name: 'Destek' })
  await launcher.waitFor()
  const gapTo = (bar: string) => async () =>
    (await edges(page.locator(bar))).top - (await edges(launcher)).bottom
  await expect.poll(gapTo('[data-phone-tab-bar]')).toBe(12)

  await page.locator('[data-phone-tab-bar]').getByRole('link', { name: 'Paylaş' }).click()
  await expect.poll(gapTo('.ui-bottom-bar')).toBeGreaterThan(0)
})

test('the preview bridge follows the builder’s frame, and never leaves the site', async () => {
  const page = await visitor()
  const editor = `http://localhost:${sharedApp.facts.port}/editor`
  // Notes a message's path, or its type if it has none. The listener stands before the frame, so
  // the first message is not missed.
  const body = `<script>heard = []; onmessage = ({ data }) => heard.push(data.path ?? data.type)</script>
    <iframe src="${sharedApp.url('/sss')}"></iframe>`
  await page.route(editor, (route) => route.fulfill({ contentType: 'text/html', body }))
  await page.context().grantPermissions(['local-network-access'])
  await page.goto(editor)
  const heard = () => page.evaluate(() => (window as unknown as { heard: string[] }).heard)
  // The given fields are spread last, so a message can replace the default version, as the first
  // one below does.
  const tell = (fields: object) =>
    page.evaluate(
      (message) => frames[0]?.postMessage({ channel: 'duda-preview-bridge', version: 1, ...message }, '*'),
      fields,
    )

  await expect.poll(heard).toEqual(['/sss', 'routes', 'ready'])
  await tell({ type: 'navigate', path: '/ozellikler', version: 2 })
  for (const path of ['//example.com', '/\t/example.com']) await tell({ type: 'navigate', path })
  // Just two entries are added. The message with version 2 gets no answer; "//example.com" and the
  // form with a tab, which URL parsing drops, are answered with the path where the frame still is.
  await expect.poll(heard).toEqual(['/sss', 'routes', 'ready', '/sss', '/sss'])
  await tell({ type: 'navigate', path: '/araclar' })
  await expect.poll(async () => (await heard()).at(-1)).toBe('/araclar')
  await tell({ type: 'history', delta: -1 })
  await expect.poll(async () => (await heard()).at(-1)).toBe('/sss')

  const site = page.frameLocator('iframe')
  const legalText = site.getByRole('dialog')
  await site.getByRole('contentinfo').getByRole('link', { name: 'Gizlilik' }).press('Enter')
  await legalText.waitFor()
  // The first step back closes the dialog. The second has nothing left to close, and the heading
  // awaited afterwards shows that the frame still holds the questions page.
  for (const _press of ['closes the text', 'stays in the frame']) {
    await tell({ type: 'history', delta: -1 })
    await legalText.waitFor({ state: 'hidden' })
  }
  await site.getByRole('heading', { name: 'Sık sorulan sorular' }).waitFor()
})
