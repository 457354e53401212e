/*
 * Types into forms without saving, interrupts the person by a new sign-in or a change of language,
 * and checks that the text is back for the same person and gone for another. The tests lean on the
 * page that is open when the session ends, since the sign-in is expected to return there.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { button, press, sees } from './kit/controls.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { photoPath } from './kit/photos.ts'
import { endSession, signInThroughForm } from './kit/sign-in.ts'
import { hydrated, open, SMALL_PHONE } from './kit/visitor.ts'

/**
 * The order matters. The last page is the one that is open when the session ends, and the first,
 * which also gets a photo, is reached last on the way back.
 */
const PLACES = [
  ['/x', 'Tweet'],
  ['/chat', 'Bir ürün ya da paylaşım sor'],
  ['/koleksiyonlar', 'Koleksiyon adı'],
  ['/siparisler', 'Ürün veya sipariş adı'],
  ['/settings#isletme', 'Şehir / semt'],
] as const

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true })

async function signInAs(page: Page, person: 'shop' | 'member'): Promise<void> {
  await endSession(page)
  // The page learns of the ended session by loading anew, which brings up the sign-in form for the
  // next line.
  await page.reload()
  await signInThroughForm(page, sharedApp.credentials(person))
}

test('what is half typed stands again after signing in anew, for nobody else', async () => {
  const page = await visitor({ as: 'shop', viewport: SMALL_PHONE })
  let stored = ''
  for (const [path, label] of PLACES) {
    await open(page, path)
    if (path === '/x') {
      await page.locator('input[type=file]').setInputFiles(photoPath('quarters.jpg'))
      await sees(page, '1/4')
    }
    if (path === '/siparisler') await press(page, 'Yeni sipariş')
    // Overwritten in each round, so after the loop it holds the saved value of the last place, the
    // city. The step after the sign-in compares against it.
    stored = await field(page, label).inputValue()
    await field(page, label).fill(`Yarım: ${label}`)
  }

  await signInAs(page, 'shop')
  await step('a stored value is a press away from what was typed over it', async () => {
    await sees(page, 'Kaydedilmedi')
    expect(await accessibilityFaults(page)).toEqual([])
    await press(page, /Kayıtlıya dön.*Şehir/)
    await expect.poll(() => field(page, 'Şehir / semt').inputValue()).toBe(stored)
  })
  // The page for X comes last, to be the one that the next person opens.
  for (const [path, label] of PLACES.slice(0, -1).toReversed()) {
    await open(page, path)
    await expect.poll(() => field(page, label).inputValue()).toBe(`Yarım: ${label}`)
  }
  await sees(page, '1/4')

  await signInAs(page, 'member')
  await sees(page, '0/4')
  await expect.poll(() => field(page, 'Tweet').inputValue()).toBe('')
})

test('a profile photo that could not be saved any more waits behind the sign-in', async () => {
  const page = await visit('/profil', { as: 'shop', viewport: SMALL_PHONE, allowErrors: true })
  // The page has to stand signed in before the session ends. Otherwise it would ask for a sign-in
  // at once, and no photo could be picked.
  await button(page, 'Profil fotoğrafı seç').waitFor()
  await endSession(page)
  await page.locator('main input[type=file]').setInputFiles(photoPath('quarters.jpg'))
  await press(page, 'Yeniden giriş yap')
  await signInThroughForm(page, sharedApp.credentials('shop'))
  await button(page, 'Fotoğrafı kaydet').waitFor()
  await press(page, /Kayıtlıya dön.*Profil fotoğrafı/)
  // Going back to the stored photo leaves nothing to save, so the button has to disappear.
  await button(page, 'Fotoğrafı kaydet').waitFor({ state: 'detached' })
})

test('a message to the team is still there in the other language', async () => {
  const page = await visit('/iletisim')
  await field(page, 'Mesaj / Message').fill('Merhaba')
  await page.getByTestId('lang-switch-en').click()
  await page.waitForURL('**/contact')
  // Waits until the new page's scripts have taken over, as the text is put back in the browser and
  // is not part of the address.
  await hydrated(page)
  await expect.poll(() => field(page, 'Message').inputValue()).toBe('Merhaba')
})
