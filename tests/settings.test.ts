/*
 * Changes settings through the popups and checks that they reach the stored profile, the composer
 * and the published copies. Saves are made to fail, lose their answer or overlap with changes from
 * elsewhere, because a form may only write what was changed in it. Direct calls to the app play
 * the other tab or the colleague and read back what was stored. Within the long first journey each
 * step relies on what the earlier ones saved.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { type BrandProfileList, DEFAULT_BRAND_ID } from '#business/brand.ts'
import type { ProfileRead } from '#business/business-profile.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { dropCall, failCall, holdCall, loseAnswer } from './kit/calls.ts'
import { madePost, nameField, pickPhoto, share } from './kit/composer.ts'
import { button, field } from './kit/controls.ts'
import { step, visit } from './kit/journey.ts'
import { photoPath } from './kit/photos.ts'
import { accountButton } from './kit/shell.ts'
import { open } from './kit/visitor.ts'

// One app for all that is saved: each journey has a shop of its own.
const app = await startApp()
afterAll(() => app.stop())

const popup = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })

/**
 * Several links may lead to the same path, some of them hidden at this width, so the first visible
 * one is taken.
 */
const goTo = (page: Page, path: string) => page.locator(`a[href="${path}"]:visible`).first().click()

/**
 * Checks accessibility while the popup is still open, then waits until it is gone so that the next
 * step does not meet a closing dialog.
 */
async function close(page: Page, name: string): Promise<void> {
  expect(await accessibilityFaults(page), name).toEqual([])
  await button(popup(page, name), 'Kapat').click()
  await popup(page, name).waitFor({ state: 'hidden' })
}

test('what is set shows in the next post, and on its copy', async () => {
  // The composer is visited before anything is set, so it must later show values that were saved
  // after its first opening.
  const page = await visit('/create', { app, as: 'shop' })
  await goTo(page, '/settings')

  await step('the place and a set are saved at once; a pinned tag waits in the form', async () => {
    await page.getByRole('link', { name: 'İşletme bilgileri' }).click()
    // Nothing saves this tag here; the button of another popup does so in the next step.
    await field(page, 'Sabit etiket 1').fill('#mahallefırını')
    const link = field(page, 'Paylaşım konumu (Instagram ve Facebook)')
    await link.fill('facebook.com/yok')
    await link.press('Enter')
    await page.getByText('Bu bağlantıda bir konum bulunamadı.').waitFor()
    await link.fill('facebook.com/moda')
    await link.press('Enter')
    await page.getByText('Konum kaydedildi: Moda').waitFor()
    await field(page, 'Ad, örn. Kahve').fill('Sabah')
    await field(page, 'Setin etiketleri').fill('#günaydın')
    await page.keyboard.press('Enter')
    await page.getByText('Henüz kullanılmadı').waitFor()
    await close(page, 'İşletme bilgileri')
    // Closing the popup has to clear its hash too, or a reload would open it again.
    expect(new URL(page.url()).hash).toBe('')
  })

  await step('another popup saves it, without undoing what another tab has saved', async () => {
    await button(page, 'Bağlı hesaplar').click()
    await page.getByRole('checkbox', { name: 'Etiketleri ilk yoruma yaz' }).click()
    // The page gets no answer to this save and still has to end with the message that it was
    // saved.
    await loseAnswer(page, 'saveShareCredit')
    await page.getByTestId('share-credit-toggle').click()
    await page.getByText('Kaydedildi', { exact: true }).waitFor()
    await page.getByRole('checkbox', { name: 'Yorumları kapat' }).check()
    // With two calls dropped the press ends in an error, and the form has to keep its changes for
    // the second press.
    await dropCall(page, 'updateProfileSettings', { times: 2 })
    await button(page, 'Ayarları kaydet').click()
    await page.locator('[data-sonner-toast][data-type=error]').waitFor()
    // This lands between the failed save and the repeated one. If the form sent its whole profile,
    // it would overwrite this value with the one it had read earlier.
    await app.call('POST', 'updateProfileSettings', { as: 'shop', data: { hashtagTopics: 'başka sekme' } })
    await button(page, 'Ayarları kaydet').click()
    await page.getByText('Ayarlar kaydedildi').waitFor()
    // All three changes must stand side by side: the topic from elsewhere, the tag from the other
    // popup and the switch from this one. The tag is stored without the `#` it was typed with.
    expect((await app.call<ProfileRead>('GET', 'getProfile', { as: 'shop' })).profile).toMatchObject({
      hashtagTopics: 'başka sekme',
      pinnedHashtags: ['mahallefırını'],
      closeComments: true,
    })
    await close(page, 'Bağlı hesaplar')
  })

  await step('a brand gets its tone when the field is left', async () => {
    await button(page, 'Yazım').click()
    await field(page, 'Yeni marka').fill('Nermin Usta')
    await button(page, 'Ekle').click()
    await field(page, 'Ton: Nermin Usta').fill('resmi')
    // Leaving the field is what saves the tone, as no button is pressed for it.
    await page.keyboard.press('Tab')
    await page.getByText('Ton kaydedildi').waitFor()
    await page.getByLabel('Aktif marka').selectOption({ label: 'Nermin Usta' })
    await close(page, 'Yazım')
  })

  await step('a template is made from a layout, and another is uploaded', async () => {
    await button(page, 'Şablonlar').click()
    await button(page, '16. Lüks').click()
    await button(page, 'Seçili Düzeni Şablon Olarak Oluştur').click()
    await button(page, 'Lüks · varsayılan').waitFor()
    await page.getByText('Kendi görselini yükle').click()
    const file = page.locator('dialog input[type=file]')
    // Name and type claim a PNG while the content is plain text, so the refusal has to come from
    // reading the file itself.
    await file.setInputFiles({ name: 'logo.png', mimeType: 'image/png', buffer: Buffer.from('no picture') })
    await page.getByText('Bu dosya görsel olarak okunamadı.').waitFor()
    await file.setInputFiles(photoPath('quarters.png'))
    await button(page, 'Yükle').click()
    // The upload takes over as the default from "Lüks". Deleting it hands the mark back, which is
    // why "Lüks · varsayılan" is awaited again below.
    await button(page, 'Varsayılan · varsayılan').waitFor()
    await button(page, 'Varsayılan şablonunu sil').click()
    await button(page, 'Sil').click()
    await button(page, 'Lüks · varsayılan').waitFor()
    await close(page, 'Şablonlar')
  })

  await step('the composer starts with the default template', async () => {
    await goTo(page, '/create')
    await pickPhoto(page, 'quarters.jpg')
    await page.getByTestId('ig-format-portrait').click()
    await button(page, 'Görsel düzeni').click()
    await page.getByRole('button', { name: 'Lüks', exact: true, pressed: true }).waitFor()
    await button(page, 'Bitti').click()
    await nameField(page).fill('Susamlı simit')
    await page.getByText('Aktif marka: Nermin Usta').waitFor()
    await page.getByText('Yazım tarzı, konum').click()
    await page.getByText('Konum: Moda').waitFor()
  })

  await step('the question names the brand, which a colleague may have changed meanwhile', async () => {
    // The active brand is remembered so that it can be put back before the post is shared; its
    // name is expected in the caption.
    const { active } = await app.call<BrandProfileList>('GET', 'listBrandProfiles', { as: 'shop' })
    const choose = (data?: { id: string }) => app.call('POST', 'setActiveBrandProfile', { as: 'shop', data })
    // The brand changes behind the page's back, so the question must name the current one and not
    // the one the composer showed on opening.
    await choose({ id: DEFAULT_BRAND_ID })
    await button(page, 'Oluştur').click()
    await page.getByText('Taslak “Taş Fırın” adıyla hazırlanır').waitFor()
    await button(page, 'Vazgeç').click()
    await choose(active)
    await share(page)
  })

  const post = await madePost(page, app)
  // The anchor and the space after the tag demand that the pinned tag comes first and that others
  // follow it.
  expect(post.hashtags).toMatch(/^#mahallefırını /)
  expect(post.caption).toContain('Nermin Usta')

  await step('the post takes a set and a place of its own', async () => {
    await button(page, 'Sabah').click()
    // The set is added behind the tags the post already has and replaces none of them.
    await expect.poll(() => field(page, 'Etiketler').inputValue()).toBe(`${post.hashtags} #günaydın`)
    await page.getByText('Konum Moda').click()
    await field(page, 'Yer ara, örn. Kadıköy').fill('kuzg')
    await page.keyboard.press('Enter')
    await page.getByRole('button', { name: 'Kuzguncuk' }).click()
    // No save button is pressed, so choosing a place has to store it by itself.
    await expect
      .poll(() => app.call('GET', 'getPost', { as: 'shop', data: post.id }))
      .toMatchObject({ location: 'Kuzguncuk' })
  })

  const data = { id: post.id, platforms: ['instagram', 'facebook'] }
  await app.call('POST', 'publishPostNow', { as: 'shop', data })
  // Each piece after a split holds one copy, and the brand's name picks out those of this post.
  const copies = (await app.request('/', { site: 'sandbox' })).text
    .split('<article>')
    .filter((copy) => copy.includes('Nermin Usta'))
  // The `s` flag lets the dots run across lines, so the pattern also fixes the order: place,
  // closed comments, then the tags inside the first comment. A missing copy gives undefined, which
  // fails the match.
  expect(copies.find((copy) => copy.includes('Instagram ·'))).toMatch(
    /Kuzguncuk · Yorumlar kapalı.*İlk yorum.*#mahallefırını/s,
  )
  // On Facebook the tags are followed by the share credit that was switched on earlier.
  expect(copies.find((copy) => copy.includes('Facebook ·'))).toMatch(
    /Kuzguncuk.*#mahallefırını.*Pelora ile paylaşıldı/s,
  )
})

test('the popup’s big button also saves the bio page, and claims nothing where that is refused', async () => {
  const page = await visit('/settings#bio', { app, as: 'newcomer' })
  const name = page.getByRole('textbox', { name: 'Bio bağlantı sayfası' })

  await name.fill('tasfirin')
  await button(page, 'Ayarları kaydet').click()
  await page.getByRole('alert').getByText('Bu ad alınmış').waitFor()
  // Counting does not wait, so the save must have finished first; otherwise a success message
  // could still appear after the check.
  await page.locator('dialog [aria-busy=true]').first().waitFor({ state: 'detached' })
  expect(await page.getByText('Ayarlar kaydedildi').count()).toBe(0)

  await name.fill('elifseramik')
  await button(page, 'Ayarları kaydet').click()
  await page.getByText('Bağlantı sayfası kaydedildi.').waitFor()
  expect((await app.request('/@elifseramik')).status).toBe(200)
})

test('an old screen’s save brings no old value back, and a picked layout still reaches the shop', async () => {
  // This page stays open throughout, so the values it read at the start grow old while `elsewhere`
  // changes the stored ones.
  const page = await visit('/settings', { app, as: 'owner' })
  const elsewhere = (data: object) => app.call('POST', 'updateProfileSettings', { as: 'owner', data })
  const stored = async () => (await app.call<ProfileRead>('GET', 'getProfile', { as: 'owner' })).profile
  // Waits for the stored value before closing the popup, so that the next change cannot overtake
  // this save.
  async function save(closeComments: boolean): Promise<void> {
    await button(page, 'Bağlı hesaplar').click()
    await page.getByRole('checkbox', { name: 'Yorumları kapat' }).setChecked(closeComments)
    await button(page, 'Ayarları kaydet').click()
    await expect.poll(stored).toMatchObject({ closeComments })
    await page.locator('dialog [aria-busy=true]').waitFor({ state: 'detached' })
    await page.keyboard.press('Escape')
  }

  await save(true)
  const look = { selectedTemplateLayout: 7, templateBandColor: '#112233' }
  await elsewhere(look)
  await save(false)
  // The page never saw this look. A save of everything it holds would have brought back the
  // earlier layout and colour.
  expect(await stored()).toMatchObject(look)

  await button(page, 'Şablonlar').click()
  await button(page, '16. Lüks').click()
  // The picture on the layout shows that the pick was taken; the popup is then left without
  // pressing any save button.
  await button(page, '16. Lüks').locator('img').waitFor()
  await page.keyboard.press('Escape')
  await save(true)
  // Only the layout moves from 7 to 16, while the colour set elsewhere stays.
  expect(await stored()).toMatchObject({ ...look, selectedTemplateLayout: 16 })

  await goTo(page, '/account')
  await field(page, 'Ad soyad').fill('Nermin Usta')
  // The account form is already open with the former business name, yet its save may only carry
  // the person's name.
  await elsewhere({ businessName: 'Yeni Fırın' })
  await button(page, 'Kaydet').click()
  await page.getByText('Profil kaydedildi').waitFor()
  expect(await stored()).toMatchObject({ businessName: 'Yeni Fırın' })
})

test('each switch that is pressed counts, also while another is saved', async () => {
  const page = await visit('/settings', { app, as: 'shop' })
  await button(page.getByRole('main'), 'Bildirimler').click()
  // While the first save is held back, the second switch is pressed. Both have to show their new
  // state at once and both have to be stored after the release, with `new_order` left as it was.
  const deliver = await holdCall(page, 'saveNotifyPreferences')
  for (const name of ['Paylaşım sonucu', 'Ekip daveti']) {
    await page.getByRole('switch', { name, checked: true }).click()
    await page.getByRole('switch', { name, checked: false }).waitFor()
  }
  deliver()
  await expect
    .poll(() => app.call('GET', 'getNotifyPreferences', { as: 'shop' }))
    .toMatchObject({ prefs: { share_result: false, team_invite: false, new_order: true } })
})

test('popups open from the address and stack, and a failed reading leaves no form to save', async () => {
  const page = await visit('/settings#gorunum', { as: 'member', site: 'tarvik' })
  await popup(page, 'Görünüm, dil, bildirim').waitFor()
  await close(page, 'Görünüm, dil, bildirim')
  // A count does not wait, but the popup has been opened and closed by now, so the page has long
  // been drawn.
  expect(await button(page, 'Kendi AI anahtarın').count(), 'a member has no keys').toBe(0)

  await button(page, 'Gizlilik').click()
  await button(page, 'Gizlilik ve reklam').click()
  await popup(page, 'Gizlilik ve reklam').waitFor()
  await page.keyboard.press('Escape')
  await button(page, 'Koşullar').click()
  await popup(page, 'Koşullar').waitFor()
  await page.keyboard.press('Escape')
  // Escape may close only the upper popup. The check that follows needs it gone, and it finds
  // "Gizlilik" still open underneath.
  await popup(page, 'Koşullar').waitFor({ state: 'hidden' })
  await close(page, 'Gizlilik')

  const shop = await visit('/posts', { as: 'shop' })
  await step('a link in a popup of the drawer leads out of both', async () => {
    await accountButton(shop).click()
    await button(shop, 'Bağlı hesaplar').click()
    await shop.getByRole('link', { name: 'Hesap bağla' }).click()
    await shop.waitForURL('**/connect')
    // Both the popup and the drawer beneath it are dialogs, so a count of zero covers the two.
    await expect.poll(() => shop.getByRole('dialog').count()).toBe(0)
  })

  // Only the way to mend the profile call is kept; the connections call goes on failing until the
  // end.
  const mend = await failCall(shop, 'getProfile')
  await failCall(shop, 'listConnections')
  await open(shop, '/settings#isletme')
  await shop.getByText('Ayarlar yüklenemedi. Boş form kaydedilmedi.').waitFor()
  // Although the address asks for a popup, none may open without a profile, since an empty form
  // could be saved over the real values.
  await expect.poll(() => shop.getByRole('dialog').count()).toBe(0)
  await mend()
  await button(shop, 'Yeniden dene').click()
  await field(shop, 'İşletme adı').waitFor()
  // After the retry the form opens with the profile, and the connections that still fail are
  // reported without blocking it.
  await shop.getByText('Hesaplar eşitlenemedi.').waitFor()
})
