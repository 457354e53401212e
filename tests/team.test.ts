/*
 * Follows the people of a shop through the browser: invitations, sign-up, approval of posts,
 * removal and leaving, and then referral codes, the profile and the setup guide. The tests share
 * one app and its accounts, and the long first journey has an owner and a member taking turns, so
 * its steps depend on their order. Calls are often lost, held or dropped on purpose, to show that
 * the page ends in the true state even when it did not hear the answer. Direct calls to the app
 * then confirm what was stored.
 */
import { readFile } from 'node:fs/promises'
import { afterAll, expect, test } from 'vitest'
import type { ReferralInfo } from '#accounts/invites/invite-code.ts'
import type { ProfileRead } from '#business/business-profile.ts'
import type { NotificationItem } from '#connections/notify/notification.ts'
import type { BioSettings } from '#site/bio/bio-settings.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { dropCall, failureOf, holdCall, isCallOf, loseAnswer } from './kit/calls.ts'
import { nameField } from './kit/composer.ts'
import { button, field, press, sees } from './kit/controls.ts'
import { sharedTab, step, visit, visitor } from './kit/journey.ts'
import { followMail } from './kit/mails.ts'
import { photoPath } from './kit/photos.ts'
import { captionField, inSandbox } from './kit/post-page.ts'
import { fillSignUp, signInThroughForm } from './kit/sign-in.ts'
import { loaded, open, PHONE } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())
/**
 * Reduced motion keeps animations from disturbing clicks and the accessibility checks.
 */
const AT_REST = { app, reducedMotion: 'reduce' } as const
const ON_PHONE = { ...AT_REST, viewport: PHONE } as const
const openAsOwner = sharedTab({ ...AT_REST, as: 'shop' })

/**
 * He has no account until he signs up in the first journey. The invitation goes to this e-mail
 * address, and the team page later finds him by his full name.
 */
const EMRE = {
  nickname: 'emrekaya',
  fullName: 'Emre Kaya',
  businessName: 'Emre Atölye',
  phone: '0532 111 22 33',
  email: 'emre@example.com',
  password: 'çok gizli şifre',
}

const profileOf = async (as: 'shop') => (await app.call<ProfileRead>('GET', 'getProfile', { as })).profile
/**
 * Returned in the order the app gives. The approval step reads the first item, so it relies on the
 * latest request standing at the top.
 */
const listNotified = async () =>
  (await app.call<{ items: NotificationItem[] }>('GET', 'listNotifications', { as: 'shop' })).items

test('a team’s road: invited, signed up, sent back, approved, shared, removed', async () => {
  const owner = await openAsOwner('/ekip')
  const member = await visitor(ON_PHONE)
  const post = '/posts/lemon-cake-review'

  await step('the owner switches the rule on and invites', async () => {
    // With approval switched on, a member's share becomes a request, which the steps after this
    // one build on.
    await owner.getByTestId('team-approval').click()
    await field(owner, 'Davet edilecek e-posta').fill('Yanlis@example.com')
    await press(owner, 'Davet gönder')
    await sees(owner, 'Davet e-postası gönderildi.')
    await press(owner, 'İptal')
    // The message of the cancelled invitation has to be gone first. The second one brings the same
    // sentence, and the check for it would otherwise pass on the old text.
    await owner.getByText('Davet e-postası gönderildi.').waitFor({ state: 'detached' })
    await field(owner, 'Davet edilecek e-posta').fill(EMRE.email)
    await loseAnswer(owner, 'inviteTeamMember')
    await press(owner, 'Davet gönder')
    await sees(owner, 'Davet e-postası gönderildi.')
    expect(await accessibilityFaults(owner)).toEqual([])
  })
  await step('the invitation outlives a sign-up that forgot where it began', async () => {
    await followMail(member, app, EMRE.email, 'Ekibe katıl')
    // Only the path is compared, so whatever the link adds behind it does not matter.
    await member.waitForURL(({ pathname }) => pathname === '/login')
    await sees(member, 'Davetin gönderildiği e-posta adresiyle')
    // Opening the bare address drops anything the mail link carried in its query. The invitation
    // must still be offered after the sign-up, so it has to be remembered elsewhere.
    await open(member, '/login')
    await fillSignUp(member, EMRE)
    await press(member, 'Hesabı aç')
    await sees(member, 'Taş Fırın')
    await loseAnswer(member, 'acceptTeamInvite')
    await press(member, 'Daveti kabul et')
    await member.waitForURL('**/bugun')
  })
  await step('setting up the business is left to its owner, and says so', async () => {
    await open(member, '/kurulum')
    await sees(member, 'Senin adımların')
    // count() does not wait. The text awaited just before makes sure that the page has been drawn,
    // or a count of 0 would prove nothing.
    expect(await member.getByRole('link', { name: 'Bir hesap bağla' }).count()).toBe(0)
    await open(member, '/onboarding')
    await sees(member, 'Kurulumu işletme sahibi yapar')
  })
  await step('a share waits, also when its answer is lost', async () => {
    await open(member, post)
    await loseAnswer(member, 'publishPostDirect')
    await press(member, 'Onaya gönder')
    await sees(member, 'Instagram: Onaya gönderildi.')
    expect(await member.getByRole('region', { name: 'Sıradaki adım' }).count()).toBe(0)
    // Nothing with the original caption has reached the sandbox: the request alone publishes
    // nothing.
    expect(await inSandbox(app, 'Limonlu kekimizi')).toEqual([])
  })
  await step('the owner sends it back with a note', async () => {
    await open(owner, post)
    // On the page itself, the request has been read.
    await expect.poll(async () => (await listNotified())[0]).toMatchObject({ readAt: expect.any(String) })
    await field(owner, 'Not').fill('Fiyat 75 oldu.')
    // The answer is held back so that the owner can type on while the note is being sent. Once it
    // is delivered, the part that was sent leaves the field and the rest stays: from "Fiyat 75
    // oldu. Etiketi de" remains "Etiketi de".
    const deliver = await holdCall(owner, 'addTeamNote')
    await press(owner, 'Gönder')
    await field(owner, 'Not').fill('Fiyat 75 oldu. Etiketi de')
    deliver()
    await owner.getByTestId('post-comment').waitFor()
    await expect.poll(() => field(owner, 'Not').inputValue()).toBe('Etiketi de')
    // Clears the unfinished rest, so that the post is sent back with no half-written note in the
    // field.
    await field(owner, 'Not').fill('')
    expect(await accessibilityFaults(owner)).toEqual([])
    await press(owner, 'Geri gönder')
    await sees(owner, 'Düzeltme için geri gönderildi.')
  })
  await step('corrected and approved, it goes out as it is', async () => {
    await open(member, post)
    await sees(member, 'Fiyat 75 oldu.')
    // The new caption differs from the first one, so the sandbox check at the end of this step can
    // tell which version went out.
    await captionField(member).fill('Limonlu kekin dilimi 75 TL.')
    await press(member, 'Onaya gönder')
    await sees(member, 'Onay bekliyor')
    await open(owner, post)
    await press(owner, 'Onayla')
    // Approval does not publish by itself. The post stays open for the owner or the team to share,
    // and here the member does it.
    await sees(owner, 'Henüz paylaşılmadı. Sen ya da ekibin şimdi paylaşabilir.')
    await open(owner, '/bugun')
    await owner.getByRole('link', { name: 'Limonlu kek Paylaşmak için aç' }).waitFor()
    await open(member, '/bugun')
    await member.getByTestId('inbox-bell').click()
    await member.getByTestId('inbox-item').filter({ hasText: 'Şimdi paylaş' }).click()
    await member.waitForURL(`**${post}`)
    await press(member, 'Paylaş')
    // The nudge appears after sharing, so waiting for it keeps the sandbox from being read too
    // early.
    await member.getByTestId('invite-nudge').waitFor()
    expect(await inSandbox(app, 'dilimi 75 TL')).toEqual(['Instagram'])
  })
  await step('removal holds for the form that is open', async () => {
    await open(member, '/create')
    // Left unsaved on purpose. The last step of this journey checks that this name does not turn
    // up in the member's own shop.
    await nameField(member).fill('Akşam simidi')
    await open(member, '/posts/spinach-borek-review')
    await captionField(member).fill('Son sözüm')
    // Pages of one context share their cookies, so these are two more tabs of the same signed-in
    // member. Each of the three tabs is left in a different state when he is removed.
    const [board, orders] = [await member.context().newPage(), await member.context().newPage()]
    await open(board, '/calendar')
    // The calendar has to show the shop's draft before the removal, or its later emptiness would
    // not prove a change.
    await button(board, 'Paylaşım taslağı').waitFor()
    await open(orders, '/siparisler')
    await press(orders, 'Yeni sipariş')
    await field(orders, 'Ürün veya sipariş adı').fill('200 simit')
    await open(owner, '/ekip')
    await button(owner.getByRole('group', { name: 'Emre Kaya' }), 'Çıkar').click()
    await button(owner.getByRole('dialog'), 'Çıkar').click()
    // Waiting for the row to go makes sure the removal is complete before the open form is sent.
    await owner.getByRole('group', { name: 'Emre Kaya' }).waitFor({ state: 'detached' })
    // The form still belongs to the old shop. It must not be stored in the new one, so a dialog
    // explains the change and leads on to the start page.
    await press(orders, 'Sipariş ekle')
    await press(orders.getByRole('dialog', { name: 'Artık ekipte değilsin' }), 'Devam')
    await orders.waitForURL('**/bugun')
    // In a window beside it, which has only to be looked at.
    await board.evaluate(() => window.dispatchEvent(new Event('focus')))
    await board.getByText('Henüz planlanmış bir paylaşım yok').waitFor()
    // The member now works in his own shop, where this post does not exist, so saving the caption
    // ends in "not found".
    await press(member, 'Metni kaydet')
    await sees(member, 'Paylaşım bulunamadı.')
    await Promise.all([board.close(), orders.close()])
  })
  await step('what they wrote there is not taken along into their own shop', async () => {
    await open(member, '/create')
    // Polled, since the field may be filled a moment after the page opens. The name typed before
    // the removal must not come back.
    await expect.poll(() => nameField(member).inputValue()).toBe('')
    expect(await member.getByRole('dialog').count()).toBe(0)
  })
})

test('whoever is invited and comes by Google meets the invitation first, and the team knows the name', async () => {
  // The owner's page is opened before the guest exists, which is why it is opened again once the
  // guest has joined.
  const [owner, guest] = [await openAsOwner('/ekip'), await visitor(ON_PHONE)]
  await field(owner, 'Davet edilecek e-posta').fill('ayse@google.example')
  await press(owner, 'Davet gönder')
  await sees(owner, 'Davet e-postası gönderildi.')
  await followMail(guest, app, 'ayse@google.example', 'Ekibe katıl')
  await press(guest, 'Google ile oturum aç')
  await press(guest, 'İzin ver')
  await press(guest, 'Daveti kabul et')
  await guest.waitForURL('**/bugun')

  await open(owner, '/ekip')
  // Only the e-mail address was typed in the invitation. The name of this group has to come from
  // the Google sign-in.
  await owner.getByRole('group', { name: 'Ayşe Yıldız' }).getByTestId('team-duty').selectOption('approver')
  await sees(owner, 'gönderileri yalnızca hesap sahibi onaylar')
  await open(guest, '/ekip')
  // The same sentence must reach the member too, so both sides read the same rule about who
  // approves.
  await sees(guest, 'gönderileri yalnızca hesap sahibi onaylar')
  expect(await accessibilityFaults(guest)).toEqual([])
})

test('a member who leaves has their own empty shop, also when the answer is lost', async () => {
  const page = await visit('/ekip', { ...ON_PHONE, as: 'member' })
  await loseAnswer(page, 'leaveTeam')
  await press(page, 'Ekipten ayrıl')
  // Starts listening before the click and is awaited after it, as a failure that came first would
  // be missed.
  const lost = failureOf(page, 'leaveTeam')
  await button(page.getByRole('dialog'), 'Ekipten ayrıl').click()
  await lost
  // The page hears of the new shop before the answer leads there, and does not load itself anew.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await page.waitForURL('**/bugun')
  // An empty list shows that the member is out of the team's shop, whose posts are no longer
  // theirs.
  expect(await app.call('GET', 'listPosts', { as: 'member' })).toEqual([])
})

test('what was typed for one shop does not reach another that was signed in to beside it', async () => {
  const NUMBER = 'WhatsApp numarası (isteğe bağlı)'
  const [page, florist] = [
    await visit('/bio', { ...AT_REST, as: 'shop' }),
    await visitor({ ...AT_REST, as: 'owner' }),
  ]
  // Each set of cookies is a session. Putting one into the open page later switches the account
  // under it, as signing in from another tab would.
  const [atBakery, atFlorist] = [await page.context().cookies(), await florist.context().cookies()]
  // Read before anything is typed, to compare with what is stored after the refused save.
  const before = await field(page, NUMBER).inputValue()
  await field(page, NUMBER).fill('0532 111 22 33')

  // From here the page still shows the bakery's form while its calls are made as the florist.
  // Saving must bring up the florist's page and not store the number there.
  await page.context().addCookies(atFlorist)
  await press(page, 'Kaydet')
  await page.getByText('Selin Çiçek').first().waitFor()
  await expect.poll(() => field(page, NUMBER).inputValue()).not.toBe('0532 111 22 33')
  const stored = await Promise.all(
    (['shop', 'owner'] as const).map((as) => app.call<BioSettings>('GET', 'getBioSettings', { as })),
  )
  // The results follow the order of the accounts above. The bakery keeps its earlier number,
  // because the typed one was not saved there either.
  expect(stored.map(({ whatsapp }) => whatsapp)).toEqual([before, ''])

  // What the page already asks is answered for the florist.
  await loaded(page)
  await page.context().addCookies(atBakery)
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  // Back in the bakery's session, the unsaved number returns: it was kept for the shop it was
  // typed in, not thrown away.
  await expect.poll(() => field(page, NUMBER).inputValue()).toBe('0532 111 22 33')

  await step('a list of another shop is none for this page, whoever else is silent', async () => {
    await open(page, '/urunler')
    await loaded(page)
    await page.context().addCookies(atFlorist)
    const isList = isCallOf('listProductCards')
    // Fits every server call except the product list. With these aborted, the answer to the list
    // is the one server call left that can tell the page its shop has changed.
    const isOther = (url: URL) => url.pathname.startsWith('/_serverFn/') && !isList(url)
    await page.route(isOther, (route) => route.abort())
    // Registered before the event is sent, because the page reacts by loading itself anew and the
    // load could otherwise be missed.
    const anew = page.waitForEvent('load')
    await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')))
    await anew
  })
})

test('an invite code is kept through the sign-in and counted', async () => {
  const referral = () => app.call<ReferralInfo>('GET', 'getReferral', { as: 'shop' })
  const { code } = await referral()
  // The code is typed in lower case in the address, and the page must still show it as the app
  // issued it.
  const page = await visit(`/davet/${code.toLowerCase()}`, ON_PHONE)
  await sees(page, code)
  expect(await accessibilityFaults(page)).toEqual([])
  await page.getByRole('link', { name: 'Kayıt ol / Giriş yap' }).click()
  // The link leads to the sign-up form. Going on to the sign-in must not lose the code, or the
  // count below stays where it was.
  await press(page, 'Zaten hesabın var mı? Giriş yap')
  await signInThroughForm(page, app.credentials('owner'))
  // Asks anew on each try, because the invitation may be counted slightly after the sign-in.
  await expect.poll(async () => (await referral()).invited).toBe(1)
})

test('the profile saves what was typed, brings no old value back, and its photo reaches the download', async () => {
  const page = await visit('/profil', { ...ON_PHONE, as: 'shop' })
  // Typed but not yet saved when the photo goes up. The upload, whose answer is lost, must not
  // wipe it.
  await field(page, 'Tanıtım').fill('Odun ateşinde ekmek.')
  await loseAnswer(page, 'saveProfile')
  await page.locator('main input[type=file]').setInputFiles(photoPath('quarters.jpg'))
  await sees(page, 'Fotoğraf kaydedildi')
  // Changed behind the page's back, which still holds the older values. Saving the form must send
  // the new text without undoing these two.
  const inOtherTab = { closeComments: true, location: 'Moda' }
  await app.call('POST', 'updateProfileSettings', { as: 'shop', data: inOtherTab })
  await press(page, 'Kaydet')
  await sees(page, 'Profil kaydedildi')
  expect(await profileOf('shop')).toMatchObject({ bio: 'Odun ateşinde ekmek.', ...inOtherTab })
  expect(await accessibilityFaults(page)).toEqual([])

  await open(page, '/account')
  await sees(page, 'Bu cihaz')
  // The wait for the download starts with the click, so that a quick one is not missed.
  const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'Verilerimi indir')])
  expect(download.suggestedFilename()).toBe('dovrel-works-verilerim.json')
  // The photo is part of the exported account record itself, as a data URI, so the file can be
  // read without fetching anything else.
  expect(JSON.parse(await readFile(await download.path(), 'utf8')).records.account).toMatchObject([
    { nickname: 'tasfirin', avatarData: expect.stringMatching(/^data:image\/jpeg/) },
  ])
})

test('the setup guide’s first step is done by what it asks, over a bad line too, and ends in the composer', async () => {
  const page = await visit('/kurulum', { ...ON_PHONE, as: 'newcomer' })
  await sees(page, '0 / 5')
  await page.getByRole('link', { name: /İşletme bilgilerini gir/ }).click()
  await expect.poll(() => field(page, 'İşletme veya Marka Adı').inputValue()).toBe('Elif Seramik')
  // The name is filled in from the account, but no trade is chosen in advance: that choice is left
  // to the newcomer.
  expect(await page.getByRole('radio', { checked: true }).count()).toBe(0)
  await field(page, 'Şehir').fill('Urla')
  // With the city entered, the hint names just the missing trade.
  await sees(page, 'Henüz eksik: ne sattığın.')
  await page.getByRole('radio', { name: 'Hizmet & Atölye' }).check()
  expect(await accessibilityFaults(page)).toEqual([])

  await dropCall(page, 'saveOnboardingProfile', { times: 2 })
  await press(page, 'Devam Et')
  await sees(page, 'Bağlantı kurulamadı')
  // Pressed one after another. The first repeats the failed save with what is still in the form,
  // and the second exists on the step that follows, so it waits for the save to succeed.
  for (const name of ['Devam Et', 'Şimdilik Atla / İleri']) await press(page, name)
  await page.getByRole('radio', { name: /^XML/ }).check()
  await field(page, "XML Katalog Besleme URL'si").fill('https://elif.example/urunler.xml')
  await press(page, 'Kurulumu Tamamla')
  await page.waitForURL('**/create')

  await open(page, '/kurulum')
  // It was 0 / 5 at the start, so the finished step is counted when the guide is opened again.
  await sees(page, '1 / 5')
  await open(page, '/onboarding')
  await page.getByRole('radio', { name: 'Hizmet & Atölye', checked: true }).waitFor()
  await expect.poll(() => field(page, 'Şehir').inputValue()).toBe('Urla')
  await open(page, '/otomasyon')
  // The address given during setup must reach the automation page, not just be stored with the
  // guide.
  await expect.poll(() => field(page, 'Adres').inputValue()).toBe('https://elif.example/urunler.xml')
})
