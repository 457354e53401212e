import type { Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import type { NotifyPreferences } from '#connections/notify/preferences.ts'
import { turkeyHour } from '#locale/dates.ts'
import type { RepostPlannerData } from '#posts/queue/repost-queue.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerTo, failCall, loseAnswer } from './kit/calls.ts'
import { button, field, sees } from './kit/controls.ts'
import { ownApp, step, visit, visitor } from './kit/journey.ts'
import { addDraft, inSandbox, returnToTab } from './kit/post-page.ts'
import { makeBrowser, playPushService } from './kit/push.ts'
import { signInThroughForm } from './kit/sign-in.ts'
import { open, PHONE } from './kit/visitor.ts'

const AS_SHOP = { as: 'shop' } as const

/**
 * Without `checked` the switch is found in either position. With it, waiting for the locator waits
 * until the switch has reached that position.
 */
const toggle = (page: Page, name: string, checked?: boolean) => page.getByRole('switch', { name, checked })
/**
 * Exact, because Playwright otherwise accepts a part of the name in any case.
 */
const choice = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true })

async function write(chat: Page, to: string, text: string): Promise<void> {
  const section = chat.getByRole('region', { name: to })
  await section.getByRole('textbox').fill(text)
  await button(section, 'Gönder').click()
  await section.getByText(text).first().waitFor()
}

/**
 * Delivers pushes to the built worker, then taps the second one and its button. The test browser shows no
 * notifications and opens no windows, so those two calls are noted instead.
 */
async function showAndTap(page: Page, pushes: string[]) {
  // Takes the first worker of the context, so push must have been turned on before this is called.
  // The handle keeps `noted` alive inside the worker, and later `evaluate` calls read the same two
  // lists.
  const seen = await page
    .context()
    .serviceWorkers()[0]!
    .evaluateHandle(() => {
      const { registration, clients } = self as unknown as Record<string, object>
      const noted = { shown: [] as object[], opened: [] as string[] }
      Object.assign(registration!, {
        showNotification: (title: string, options: object) => noted.shown.push({ title, ...options }),
      })
      Object.assign(clients!, { openWindow: (address: string) => noted.opened.push(address) })
      return noted
    })
  const tools = await page.context().newCDPSession(page)
  // The listener is attached before `ServiceWorker.enable`, which sets off the events that carry
  // the id. Updates with an empty list are passed over.
  const registrationId = await new Promise<string>((resolve) => {
    tools.on(
      'ServiceWorker.workerRegistrationUpdated',
      ({ registrations: [own] }) => own && resolve(own.registrationId),
    )
    void tools.send('ServiceWorker.enable')
  })
  // Waits for each notification before sending the next, so the order shown is the order sent, and
  // index 1 below is the second push.
  for (const [sent, data] of pushes.entries()) {
    await tools.send('ServiceWorker.deliverPushMessage', {
      origin: new URL(page.url()).origin,
      registrationId,
      data,
    })
    await expect.poll(() => seen.evaluate(({ shown }) => shown.length)).toBe(sent + 1)
  }
  return seen.evaluate((noted) => {
    // A plain `Event` has no notification and no `waitUntil`, so both are supplied. The empty
    // action is a tap on the notification itself, `optout` one on its button, so `opened` gets two
    // addresses in that order.
    const tap = { notification: { ...noted.shown[1], close() {} }, waitUntil() {} }
    for (const action of ['', 'optout'])
      dispatchEvent(Object.assign(new Event('notificationclick'), { ...tap, action }))
    return noted
  })
}

test('a push reaches the built worker, and a campaign’s button withdraws the consent', async () => {
  // The push service has to run before the app starts, because the app is given its origin at the
  // start.
  const [service, browser] = [await playPushService(), makeBrowser()]
  onTestFinished(service.close)
  const app = await ownApp({ PUSH_API_ORIGIN: service.origin })
  const page = await visitor({ app, ...AS_SHOP, viewport: PHONE })
  const stored = () => app.call<NotifyPreferences>('GET', 'getNotifyPreferences', AS_SHOP)
  // The test browser has no push service. Like a real one, its stand-in needs an active worker.
  await page.addInitScript((subscription) => {
    // The first request is refused and later ones are granted. The script runs anew in each
    // document, so a page load starts the list from the beginning again.
    const answers: NotificationPermission[] = ['denied', 'granted']
    Notification.requestPermission = () => Promise.resolve(answers.shift() ?? 'granted')
    PushManager.prototype.subscribe = async () => {
      if (!(await navigator.serviceWorker.getRegistration('/push/'))?.active)
        throw new Error('No active worker')
      return subscription as unknown as PushSubscription
    }
    PushManager.prototype.getSubscription = async () => subscription as unknown as PushSubscription
  }, browser.subscription)
  await open(page, '/settings')

  await step('a failed reading shows no switches to press', async () => {
    // Two readings fail and later ones go through, so pressing the retry button can bring up the
    // switches for the next step.
    await failCall(page, 'getNotifyPreferences', undefined, { times: 2 })
    await button(page.getByRole('main'), 'Bildirimler').click()
    await sees(page, 'Bildirim ayarların okunamadı.')
    expect(await toggle(page, 'Paylaşım sonucu').count()).toBe(0)
    await button(page, 'Yeniden dene').click()
  })

  await step('a refusal leaves push off, a yes turns it on', async () => {
    await toggle(page, 'Paylaşım sonucu').waitFor()
    await toggle(page, 'Bu cihazda').click()
    await sees(page, 'Bildirim izni verilmedi.')
    expect((await stored()).enabled).toBe(false)
    // The toast lies over the switch, and stays for as long as the pointer rests on it.
    await toggle(page, 'Bu cihazda').press('Space')
    await toggle(page, 'Bu cihazda', true).waitFor()
    expect(await stored()).toMatchObject({ enabled: true, isHere: true })
  })

  await step('a switch keeps what another tab has changed', async () => {
    // The open page still holds the old value of `new_order`. If it saved all of its switches
    // instead of the one pressed, it would turn this one back on.
    await app.call('POST', 'saveNotifyPreferences', { ...AS_SHOP, data: { new_order: false } })
    await toggle(page, 'Gece sessiz').click()
    await toggle(page, 'Gece sessiz', false).waitFor()
    await expect
      .poll(async () => (await stored()).prefs)
      .toMatchObject({ new_order: false, quiet_hours: false, share_result: true })
    // The consent given here is the one that the notification's button withdraws two steps later.
    await toggle(page, 'Kampanya bildirimleri').click()
    await sees(page, 'Son değişiklik: ')
    expect(await accessibilityFaults(page)).toEqual([])
  })

  const tell = (kind: string, text: string) => {
    const form = { email: app.credentials('shop').email, kind, text }
    return app.request('/notify', { site: 'sandbox', body: new URLSearchParams(form).toString() })
  }
  await step('an answer and a campaign are pushed', async () => {
    await tell('support_reply', 'Çözdük')
    await expect.poll(() => browser.readFrom(service)).toMatchObject([{ title: 'Destek yanıtı' }])
    await tell('campaign', 'Yüzde 20 indirim')
    await expect.poll(() => browser.readFrom(service)).toHaveLength(2)
  })

  await step('the worker shows them, and opens what is tapped', async () => {
    const [answer, campaign] = browser.readFrom(service)
    // The third push is no JSON. It must still be shown, with its raw text as the body, a default
    // title and `/` as the address.
    const { shown, opened } = await showAndTap(page, [
      JSON.stringify(answer),
      JSON.stringify(campaign),
      'düz metin',
    ])
    expect(shown).toMatchObject([
      { title: 'Destek yanıtı', tag: answer?.tag, data: { url: answer?.url, optOut: '' } },
      { body: 'Yüzde 20 indirim', actions: [{ action: 'optout' }] },
      { title: 'Pelora', body: 'düz metin', data: { url: '/' } },
    ])
    expect(opened).toEqual([campaign?.url, campaign?.optOut])

    // `opened[1]` is the address behind the button. It is requested without an account, so the
    // link alone has to be enough to withdraw the consent.
    const { pathname } = new URL(opened[1]!)
    expect((await app.request(pathname)).text).toContain('Kampanya bildirimleri kapatıldı')
    expect(await app.call('GET', 'getMarketingConsent', AS_SHOP)).toMatchObject({ granted: false })
  })

  await step('signing out silences this browser, and signing in again ends that', async () => {
    await page.keyboard.press('Escape')
    await button(page, 'Çıkış yap').click()
    await page.waitForURL('**/login')
    await tell('support_reply', 'Kimse yokken')
    // Listening starts before the sign-in, and the next message waits for the answer. Sent
    // earlier, it could go out before this browser is registered again.
    const renewed = answerTo(page, 'registerPushTarget')
    await signInThroughForm(page, app.credentials('shop'))
    await renewed
    await tell('support_reply', 'Yeniden burada')
    // The first two pushes were checked above. `toMatchObject` also compares the length of a list,
    // so a message delivered while signed out would fail here.
    await expect.poll(() => browser.readFrom(service).slice(2)).toMatchObject([{ body: 'Yeniden burada' }])
  })
})

test('both chats are linked by the code that is sent in them', async () => {
  const app = await ownApp()
  const page = await visit('/settings', { app, ...AS_SHOP, viewport: PHONE })
  await button(page, 'Telegram').click()
  // The wait for the new tab comes first in the list, so it is already listening when the click
  // opens the tab.
  const [chat] = await Promise.all([page.context().waitForEvent('page'), button(page, 'Bağla').click()])
  await button(chat, 'Başlat').click()
  await sees(chat, 'Bu sohbet hesabına bağlı.')
  await returnToTab(page)
  await sees(page, 'Telegram hesabın bağlı.')
  await button(page, 'Kapat').last().click()

  await button(page, 'WhatsApp').click()
  // Typed the way it is dialled at home. The leading 0 gives way to the country code 90, so the
  // chat below is that of 905321112233.
  await field(page, 'WhatsApp numarası').fill('0532 111 22 33')
  await button(page, 'Kod al').click()
  const code = await page.getByTestId('whatsapp-link').locator('strong').innerText()
  expect(await accessibilityFaults(page)).toEqual([])
  await chat.goto(app.url('/whatsapp/905321112233', 'sandbox'))
  await write(chat, 'Pelora', code)
  await returnToTab(page)
  await sees(page, 'Bağlı numara +905321112233.')
  await button(page, 'Bağlantıyı kaldır').click()
  await sees(page, 'Numaranı yaz')
})

test('a broadcast reaches three customers once, and one of them leaves', async () => {
  const app = await ownApp()
  const page = await visit('/settings#baglantilar', { app, ...AS_SHOP, viewport: PHONE })
  const phone = await page.context().newPage()
  await page.getByText('Kendi kanalların').click()

  await step('number, account, customers and a template', async () => {
    await page.getByLabel('Telefon numarası kimliği').fill('1055')
    await page.getByLabel('Erişim anahtarı').fill('EAAG-key')
    await page.getByLabel('Erişim anahtarı').press('Enter')
    await field(page, 'WABA ID').fill('2077')
    await field(page, 'WABA ID').press('Enter')
    // Hits the first of the three contacts. The count must still read 1 and the field must empty,
    // as if the answer had come.
    await loseAnswer(page, 'addBroadcastContact')
    for (const count of [1, 2, 3]) {
      await field(page, 'Numara').fill(`0532 111 00 0${count}`)
      await choice(page, 'İzin nereden alındı').selectOption('dukkan')
      await page.getByRole('checkbox', { name: 'Bu kişi işletmemden' }).check()
      await button(page, 'Kişiyi ekle').click()
      await sees(page, `İzin vermiş kişiler (${count})`)
      // The next number is typed only once the field is empty, or a late clearing could wipe it.
      await expect.poll(() => field(page, 'Numara').inputValue()).toBe('')
    }
    await choice(page, 'Paylaşım').selectOption({ label: 'Ispanaklı börek' })
    // Comes back as `yeni_urun` in the choice below. Plain `toLowerCase` would turn `İ` into an
    // `i` with a separate combining dot, which is not the same text.
    await page.getByLabel('Yeni şablon iste').fill('YENİ_URUN')
    await button(page, 'Şablon iste').click()
    await choice(page, 'Şablon').selectOption('yeni_urun')
    // Sent before the template is approved, so it must be refused. The month's count of 3 in the
    // next step shows that this attempt didn't add to it.
    await button(page, '3 kişiye gönder').click()
    await sees(page, 'henüz onaylamadı')
    await phone.goto(app.url('/whatsapp', 'sandbox'))
    await button(phone, 'Onayla').click()
    await sees(phone, 'Bekleyen şablon yok.')
  })

  await step('after a lost answer and a restart nobody gets it again', async () => {
    // The page can't tell whether the messages went out, so it has to say that they may have,
    // while the count shows that all 3 did.
    await loseAnswer(page, 'sendWhatsAppBroadcast')
    await button(page, '3 kişiye gönder').click()
    await sees(page, 'mesajlar gitmiş olabilir')
    await sees(page, 'Bu ay 3 mesaj.')
    expect(await accessibilityFaults(page)).toEqual([])
    // After a restart nothing is left in memory, so who has already received the post must be
    // known from what was stored.
    await app.restart()
    await button(page, '3 kişiye gönder').click()
    await sees(page, 'zaten aldı')
  })

  await step('the sample photo goes only to the customers of whoever wants that', async () => {
    await addDraft(app, { productName: 'Deneme böreği', isSample: true })
    await returnToTab(page)
    await choice(page, 'Paylaşım').selectOption({ label: 'Deneme böreği' })
    await button(page, '3 kişiye gönder').click()
    // Calling off the question sends nothing: the count stays at 3.
    await button(page.getByRole('dialog', { name: 'Örnek fotoğrafla gitsin mi?' }), 'Vazgeç').click()
    await sees(page, 'Bu ay 3 mesaj.')
  })

  await phone.goto(app.url('/whatsapp/905321110002', 'sandbox'))
  // Three presses have named this post by now, one refused, one with its answer lost and one
  // repeated, yet the customer has a single copy.
  await expect.poll(() => phone.getByText('Yeni paylaşımımız: Çay demlendiyse').count()).toBe(1)
  await write(phone, 'Fırın', 'dur')
  await returnToTab(page)
  await sees(page, 'Listeden çıktı')
  await button(page, '2 kişiye gönder').waitFor()

  await step('the accounts screen shows the same card, and the channel that is connected in it', async () => {
    await open(page, '/connect')
    await page.getByRole('listitem').filter({ hasText: 'WhatsApp' }).getByRole('button').click()
    await button(page, '2 kişiye gönder').waitFor()
    await page.getByLabel('Bot anahtarı').fill(`123456:${'k'.repeat(35)}`)
    await field(page, 'Kanal').fill('@firinkanali')
    await button(page.getByRole('dialog'), 'Bağla').click()
    await sees(page, 'Bağlı: @firinkanali.')
    await button(page, 'Kapat').last().click()
    await page.getByRole('main').getByRole('listitem').filter({ hasText: 'firinkanali' }).waitFor()
  })
})

test('a queue that is made in its popup takes three turns, with a kill in one', async () => {
  const app = await ownApp()
  const planner = () => app.call<RepostPlannerData>('GET', 'getRepostQueues', AS_SHOP)
  for (const productName of ['Kuyruk simidi', 'Kuyruk açması']) {
    const id = await addDraft(app, { productName, readyCaption: productName })
    // Publishing each post once makes the counts start at 1 and 1, from which the turns below go
    // on.
    await app.call('POST', 'publishPostNow', { ...AS_SHOP, data: { id } })
  }
  const page = await visit('/settings', { app, ...AS_SHOP, viewport: PHONE })
  await button(page, 'Tekrarlayan plan').click()
  await field(page, 'Kuyruk adı').fill('Sabah fırını')
  for (const name of ['Kuyruk simidi', 'Kuyruk açması']) await page.getByRole('checkbox', { name }).check()
  // An emptied number field must block the button rather than pass for a 0.
  await page.getByLabel('Kaç günde bir').fill('')
  await expect.poll(() => button(page, 'Kuyruk oluştur').isDisabled()).toBe(true)
  await page.getByLabel('Kaç günde bir').fill('1')
  // Twelve hours away from now, so no turn falls due while the queue is being set up. At 15
  // o'clock this gives 27 % 24 = 3, written `03`.
  const farHour = String((turkeyHour(Date.now()) + 12) % 24).padStart(2, '0')
  await page.getByRole('spinbutton', { name: 'Saat' }).fill(farHour)
  await button(page, 'Kuyruk oluştur').click()
  await sees(page, `2 paylaşım · 1 günde bir · ${farHour}:00 · sıradaki`)
  expect(await accessibilityFaults(page)).toEqual([])
  // Leaves the app, so no open page calls it during the restarts below.
  await page.goto('about:blank')

  const copies = async () => [
    (await inSandbox(app, 'Kuyruk simidi')).length,
    (await inSandbox(app, 'Kuyruk açması')).length,
  ]
  // The posts take turns: from 1 and 1 the first goes to 2, then the second, then the first again
  // to 3.
  for (const [turn, expected] of [
    [2, 1],
    [2, 2],
    [3, 2],
  ].entries()) {
    const { nextAt } = (await planner()).queues.at(-1)!
    // Instead of waiting a day, the app is started again at the moment when the next turn is due.
    await app.restartAt(nextAt)
    if (turn === 1) {
      // `SIGKILL` leaves the process no chance to finish or tidy up, wherever it stands in the
      // turn. Started again for the same moment, it must end with one new copy, and a surplus one
      // that came late would upset the counts of the third turn.
      await app.halt('SIGKILL')
      await app.restartAt(nextAt)
    }
    await expect.poll(copies).toEqual(expected)
  }
})
