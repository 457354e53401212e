// npm run engines: the main ways, as a person walks them, in Safari's engine and in Firefox where they are installed.
import { globSync, mkdirSync, writeFileSync } from 'node:fs'
import { buildApp, type OwnApp, startApp } from '../tests/kit/app.ts'
import { photoPath } from '../tests/kit/photos.ts'
import type { Engine } from './engines/engine.ts'
import { FIREFOX } from './engines/firefox.ts'
import { SAFARI } from './engines/safari.ts'
import { Tab } from './engines/tab.ts'

/**
 * Walked in this order in one tab, so each way starts from what the last one left, such as the
 * session from signing in. The keys are printed as progress, behind the engine's name.
 */
const WAYS: Record<string, (tab: Tab, app: OwnApp) => Promise<unknown>> = {
  async 'visits a shop as its customer'(tab, app) {
    await tab.open(app.url('/@tasfirin?lang=tr'))
    await tab.press('Reddet')
    await tab.sees('WhatsApp ile sipariş ver')
    await tab.sees('Susamlı simit')
  },
  async 'signs in'(tab, app) {
    const { email, password } = app.credentials('shop')
    await tab.open(app.url('/login?lang=tr'))
    await tab.fill('E-posta', email)
    await tab.fill('Şifre', password)
    await tab.press('E-posta ile gir')
    await tab.isAt('/bugun')
    await tab.sees('Onayını bekleyenler')
  },
  async 'publishes a photo'(tab, app) {
    await tab.open(app.url('/create'))
    await tab.pick(photoPath('quarters.jpg'))
    await tab.fill('Ürün Adı', 'Mavi fincan')
    await tab.press('Oluştur')
    await tab.press('Hazırla')
    await tab.isAt('/posts/')
    await tab.press('Paylaş')
    await tab.sees('Instagram gönderisini aç')
  },
  async 'looks at the month'(tab, app) {
    await tab.open(app.url('/calendar'))
    await tab.press('Ay')
    await tab.press('Sonraki')
    await tab.press('Bugün')
    await tab.sees('Ekşi mayalı ekmek')
  },
  async 'is asked a question that frames no button'(tab, app) {
    await tab.open(app.url('/posts/spinach-borek-review'))
    await tab.press('Reddet')
    // Called without an argument it looks at the page's own `document`. The text is compared
    // first, so with nothing focused it gives false before any style is read.
    const isPlain = ({ activeElement: first } = document) =>
      first?.textContent.trim() === 'Vazgeç' && getComputedStyle(first).outlineStyle === 'none'
    await tab.until('“Vazgeç” without a frame', isPlain)
  },
}

/**
 * Walks all ways in one window. The first that fails ends the round, as later ones build on it.
 */
async function play(engine: Engine, app: OwnApp): Promise<void> {
  const driver = await engine.launch()
  const tab = new Tab(driver)
  try {
    for (const [way, walk] of Object.entries(WAYS)) {
      await walk(tab, app)
      console.log(`${engine.name} ${way}`)
    }
  } catch (error) {
    // The name up to its first sign that is no letter, digit or underscore: an engine called
    // `Safari (WebKit)` would give `screenshots/Safari.png`.
    const picture = `screenshots/${engine.name.split(/\W/, 1)[0]}.png`
    mkdirSync('screenshots', { recursive: true })
    writeFileSync(picture, await driver.takePicture(), 'base64')
    // The picture is taken before `finally` closes the window, and the first error stays attached
    // as the cause.
    throw new Error(`${engine.name}, see ${picture}`, { cause: error })
  } finally {
    await driver.close()
  }
}

const installed = [SAFARI, FIREFOX].filter(({ name, packages }) => {
  // A package counts as lacking when its file pattern matches nothing on this machine. One lacking
  // package is enough to leave the engine out, with a note instead of a failure.
  const lacking = Object.keys(packages).filter((it) => globSync(packages[it]!).length === 0)
  if (lacking.length) console.log(`${name} is not played. On Debian, install: ${lacking.join(' ')}`)
  return lacking.length === 0
})

// One engine after the other, each with an app started for it. The app is stopped even when a way
// fails; the error then ends the script, and a remaining engine is not played. With no engine
// installed nothing is built.
for (const engine of installed) {
  await buildApp()
  const app = await startApp()
  await play(engine, app).finally(() => app.stop())
}
