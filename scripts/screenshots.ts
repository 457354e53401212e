// npm run screenshots -- /sss /bugun [--as shop] [--site tarvik] [--full]
// Each path at both widths, in both themes and both languages, into screenshots/.
import { parseArgs } from 'node:util'
import type { FamilySite } from '#core/config/hosts.ts'
import type { PersonName } from '#service/accounts/people.ts'
import { PRODUCT_PATH_PAIRS, twinLanguagePath } from '#site/meta/paths.ts'
import { buildApp, startApp, TEST_BUILD } from '../tests/kit/app.ts'
import { launchBrowser } from '../tests/kit/chromium.ts'
import { DESK, loaded, newVisitor, open, pageErrors, PHONE } from '../tests/kit/visitor.ts'
import { overBudget } from './build/budgets.ts'

/**
 * `parseArgs` is strict unless told otherwise, so a misspelt option throws here, before the slow
 * build starts.
 */
const { values, positionals: paths } = parseArgs({
  allowPositionals: true,
  options: { as: { type: 'string' }, site: { type: 'string', default: 'pelora' }, full: { type: 'boolean' } },
})
/**
 * The casts only quiet the type checker: neither the person nor the site is compared with a list
 * here.
 */
const who = { as: values.as as PersonName | undefined, site: values.site as FamilySite }

/**
 * Two languages, two themes and two widths make 8 views, so three paths give 24 pictures.
 */
const views = (['tr', 'en'] as const).flatMap((locale) =>
  (['light', 'dark'] as const).flatMap((colorScheme) =>
    [PHONE, DESK].map((viewport) => ({ locale, colorScheme, viewport })),
  ),
)

/** Also those further down, which else load when somebody scrolls there. */
async function everyPicture(): Promise<void> {
  // This function runs inside the page, so it can use nothing from this module's scope. Loading is
  // made eager first, because `decode()` waits for the picture's data. `allSettled` lets a broken
  // picture pass instead of ending the run.
  const pictures = [...document.images]
  for (const picture of pictures) picture.loading = 'eager'
  await Promise.allSettled(pictures.map((picture) => picture.decode()))
}

await buildApp()
for (const sentence of await overBudget(TEST_BUILD)) console.warn(sentence)
const app = await startApp()
const browser = await launchBrowser()
try {
  for (const view of views) {
    const page = await newVisitor(browser, app, { ...who, ...view })
    for (const given of paths) {
      // A path without a twin in the view's language is opened as it was given.
      await open(page, twinLanguagePath(PRODUCT_PATH_PAIRS, given, view.locale) ?? given)
      await loaded(page)
      await page.evaluate(everyPicture)
      // The name comes from the given path, not the translated one, so both languages of a page
      // differ only in the ending. '/sss' becomes '-sss' and then 'sss'; '/' becomes '-', then
      // nothing, and so 'home'.
      const name = [
        who.site,
        given.replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'home',
        view.viewport.width,
        view.colorScheme,
        view.locale,
      ]
      const path = `screenshots/${name.join('-')}.png`
      await page.screenshot({ path, fullPage: values.full, animations: 'disabled' })
      // `splice(0)` takes the errors out of the list as it prints them. The page is used again for
      // the next path, which would otherwise repeat them.
      console.log(path, ...pageErrors(page).splice(0))
    }
    await page.context().close()
  }
} finally {
  await browser.close()
  await app.stop()
}
