/*
 * Plays the shop's inbox in a browser page while customerWrites and customerReads act for the
 * customer, so a step can compare what the shop sees with what really reached the other side.
 * Steps within a test share a page and build on each other: a text typed early on is the one sent,
 * counted or refused later, so their order matters. Three tests share one app and its
 * conversations, while the two that break something start their own. The helpers that hold, drop
 * or falsify a call are set up before the press that triggers it.
 */
import { once } from 'node:events'
import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Page } from 'playwright-core'
import { afterAll, expect, onTestFinished, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, dropCall, holdCall, loseAnswer } from './kit/calls.ts'
import { button, press } from './kit/controls.ts'
import { customerReads, customerWrites } from './kit/customer.ts'
import { ownApp, step, visit } from './kit/journey.ts'
import { returnToTab } from './kit/post-page.ts'
import { lookElsewhere } from './kit/shell.ts'
import { DESK, open, SMALL_PHONE } from './kit/visitor.ts'

// Journeys that disconnect an account or kill the service have an app of their own.
const app = await startApp()
// This stops the shared app alone; the tests that call ownApp hide the name `app` with one of
// their own.
afterAll(() => app.stop())

/**
 * A name given as a string matches any part of the accessible name, so a row can be found by its
 * customer or by the words of its message, as the markup message below is.
 */
const row = (page: Page, name: string) => page.getByRole('tabpanel').getByRole('button', { name })
const field = (page: Page) => page.getByLabel('Yanıt Gönder')
const send = (page: Page) => press(page, 'Doğrudan Yanıtla ve Gönder')
const refresh = (page: Page) => press(page, 'Gelen Kutusu Yenile')

test('a reply stays with its customer, whatever comes meanwhile', async () => {
  const app = await ownApp()
  const page = await visit('/mesajlar', { app, as: 'shop', viewport: DESK, allowErrors: true })

  await step('the keyboard passes the list, and comes from the chosen row to its reply', async () => {
    const talk = (name: string) => page.getByRole('region', { name })
    await row(page, 'Elif Sarı').focus()
    // The arrow moves the focus and leaves the open conversation as it is. Enter then chooses the
    // row that now has the focus, which shows in the first conversation being detached.
    await page.keyboard.press('ArrowDown')
    await talk('Elif Sarı').waitFor()
    await page.keyboard.press('Enter')
    await talk('Elif Sarı').waitFor({ state: 'detached' })
    await page.keyboard.press('Tab')
    // Joined with :focus, the locator matches nothing until the field itself has the focus, so
    // waitFor retries instead of looking once.
    await field(page).and(page.locator(':focus')).waitFor()
    await row(page, 'Elif Sarı').click()
  })

  await step('two more messages, and a reading that fails', async () => {
    // This draft is typed before anything arrives. The last line of the step shows that neither
    // the new messages nor the failed reading touched it.
    await field(page).fill('Beşte gelin')
    const more = page.getByRole('region', { name: 'Elif Sarı' }).getByText('İki tepsi olsun')
    await customerWrites(app, 'Elif Sarı', 'İki tepsi olsun')
    await refresh(page)
    await more.waitFor()
    // The message is markup on purpose. Finding its row by the literal characters shows that the
    // list displays it as text.
    await customerWrites(app, 'Ali Veli', '<img src=x onerror=alert(1)>')
    // Nobody presses the refresh button this time: coming back to the tab has to fetch the
    // message.
    await returnToTab(page)
    await row(page, '<img src=x').waitFor()
    // Two readings are dropped, so one repeat after the first failure would fail as well and the
    // error has to be shown.
    await dropCall(page, 'getInbox', { times: 2 })
    await refresh(page)
    await page.locator('[data-sonner-toast][data-type=error]').waitFor()
    // After the error the last good conversation must still stand, not an empty one.
    await more.waitFor()
    await expect.poll(() => field(page).inputValue()).toBe('Beşte gelin')
  })

  await step('each customer has a reply of their own, also on a page loaded anew', async () => {
    await row(page, 'Ali Veli').click()
    await expect.poll(() => field(page).inputValue()).toBe('')
    await field(page).fill('Merhaba Ali')
    // No row is pressed after the reload, so the page has to come back to the same conversation as
    // well as to its draft.
    await page.reload()
    await expect.poll(() => field(page).inputValue()).toBe('Merhaba Ali')
    await field(page).fill('')
    await row(page, 'Elif Sarı').click()
    await expect.poll(() => field(page).inputValue()).toBe('Beşte gelin')
  })

  await step('a suggestion that comes while somebody types waits for a press', async () => {
    // The answer is held until deliver() is called, so the typing below is sure to fall between
    // the question and the suggestion. Without the hold a quick answer could fill the field first.
    const deliver = await holdCall(page, 'startReplySuggestionJob')
    await press(page, 'Yapay Zekâ Taslağı Üret')
    await field(page).fill('Saat beşte gelin')
    deliver()
    const offer = page.locator('[data-sonner-toast]')
    await press(offer, 'Kullan')
    await expect.poll(() => field(page).inputValue()).toContain('Merhaba Elif')
    // Undoing must bring back the words typed during the wait, not the older draft that stood
    // there when the suggestion was asked for.
    await press(offer, 'Geri al')
    await expect.poll(() => field(page).inputValue()).toBe('Saat beşte gelin')
    // Back to the earlier draft, because the next steps compare with it and count it in what the
    // customer reads.
    await field(page).fill('Beşte gelin')
  })

  await step('a refused reply says so beside its text, until it is sent', async () => {
    const refusal = page.getByText('Yanıt gönderilemedi. Instagram meşgul.')
    // Just one send gets this made-up refusal, and the next goes through to the service. The
    // sentence awaited above is a fixed beginning followed by the message given here.
    await answerCall(page, 'sendInboxReply', { ok: false, message: 'Instagram meşgul.' }, { times: 1 })
    await send(page)
    await refusal.waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
    // The refusal belongs to one conversation: it goes when another is opened and returns, with
    // its text, when the first is opened again.
    await row(page, 'Ali Veli').click()
    await refusal.waitFor({ state: 'detached' })
    await row(page, 'Elif Sarı').click()
    await refusal.waitFor()
    await expect.poll(() => field(page).inputValue()).toBe('Beşte gelin')
  })

  await step('the send, whose answer is lost', async () => {
    // The service does its work but the page does not hear of it, so the page has to find out by
    // itself that the reply went out before it marks the row and empties the field.
    await loseAnswer(page, 'sendInboxReply')
    await send(page)
    await row(page, 'Elif Sarı').getByText('Yanıtlandı').waitFor()
    await expect.poll(() => field(page).inputValue()).toBe('')
    // Exactly one match means that the lost answer led to no second sending. Had nothing been
    // sent, match would give null, which fails here too.
    expect((await customerReads(app, 'Elif Sarı')).match(/Beşte gelin/g)).toHaveLength(1)
    expect(await customerReads(app, 'Ali Veli')).not.toMatch(/Beşte gelin|<img/)
  })

  await step('a reply that arrives while another screen is open', async () => {
    await field(page).fill('Altıda da olur')
    const deliver = await holdCall(page, 'sendInboxReply')
    await send(page)
    await lookElsewhere(page, async () => {
      // The send is let go while another screen is shown, so the inbox is not there to receive the
      // result.
      deliver()
      // Waiting for the customer to have the reply keeps the other screen open long enough. Going
      // back earlier would test an ordinary send.
      await expect.poll(() => customerReads(app, 'Elif Sarı')).toContain('Altıda da olur')
    })
    await expect.poll(() => field(page).inputValue()).toBe('')
    await page.getByRole('log').getByText('ıspanaklı börek').waitFor()
  })

  await step('a conversation that leaves the inbox', async () => {
    await field(page).fill('Bekliyoruz')
    // The account is taken away through the service while the page still shows the conversation
    // with a text in its field.
    await app.call('POST', 'disconnectAccount', { as: 'shop', data: 'instagram' })
    await send(page)
    // The unsent words must not be lost with the conversation: an alert that names the customer
    // keeps them, while another conversation takes its place.
    await page.getByRole('alert').filter({ hasText: 'Elif Sarı' }).getByText('Bekliyoruz').waitFor()
    await page.getByRole('region', { name: 'Hasan Çelik' }).getByText("Facebook'tan yanıtla.").waitFor()
  })
})

test('on a phone a preparer opens a conversation and writes a draft, which the owner sends', async () => {
  await customerWrites(app, 'Ali Veli', 'Ekmek kaç lira?')
  const page = await visit('/mesajlar', { app, as: 'member', viewport: SMALL_PHONE })

  await step('whoever turns back at once is on the row again', async () => {
    await row(page, 'Okan Demirci').waitFor()
    // The observer goes back in the same moment in which the conversation replaces the list,
    // sooner than a test command from outside could.
    await page.evaluate(() =>
      new MutationObserver((_, conversation) => {
        // On a small screen the tabs exist in the list view alone, so their absence means that the
        // conversation has been drawn.
        if (document.querySelector('[role=tab]')) return
        // The second argument is the observer itself. It is disconnected first, since a later
        // change without tabs would otherwise go back once more.
        conversation.disconnect()
        history.back()
      }).observe(document.body, { childList: true, subtree: true }),
    )
    // A press would put the focus there itself.
    await row(page, 'Okan Demirci').dispatchEvent('click')
    // The dispatched event moves no focus, so finding it on the row shows that the page put it
    // there.
    await row(page, 'Okan Demirci').and(page.locator(':focus')).waitFor()
  })

  await step('the list and the conversation are two views', async () => {
    await row(page, 'Okan Demirci').click()
    await page.getByText('24 saatlik mesajlaşma penceresi kapandı').waitFor()
    // This count does not wait, so it comes after a text of the conversation has been seen.
    expect(await page.getByRole('tab').count()).toBe(0)
    await page.goBack()
    await row(page, 'Okan Demirci').and(page.locator(':focus')).waitFor()
    // A position above 0 shows that the list came back where it was left, not at its top.
    await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(0)
    await row(page, 'Ali Veli').click()
  })

  await step('an order link, then a suggestion', async () => {
    await page.getByLabel('Sipariş linki gönder:').selectOption({ label: 'Filtre kahve' })
    // The split falls on the space before "http" and the lookahead leaves those letters in the
    // second part, so the words end in their colon and the link is whole. Without a link, new URL
    // would throw and fail the step.
    const [words, link = ''] = (await field(page).inputValue()).split(/ (?=http)/)
    expect(words).toBe('Filtre kahve (85 ₺) için sipariş bağlantın:')
    const { pathname, search } = new URL(link)
    // Path and query are opened on the test's own app whatever host the link names, and without a
    // session, as a customer would.
    const shop = await visit(pathname + search, { app })
    await shop.getByRole('listitem').first().getByText('Filtre kahve').waitFor()
    await press(page, 'Yapay Zekâ Taslağı Üret')
    await expect.poll(() => field(page).inputValue()).toContain('ekmek 120 TL')
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('it waits while another screen is open', async () => {
    await lookElsewhere(page)
    await expect.poll(() => field(page).inputValue()).toContain('ekmek 120 TL')
  })

  await step('field and button stay in sight above the keyboard', async () => {
    await field(page).focus()
    // Half the height goes, as when a phone's keyboard opens. The field has the focus before that,
    // in the order in which it happens on a phone.
    await page.setViewportSize({ width: 360, height: 360 })
    await page.locator('.shell-tabs').waitFor({ state: 'hidden' })
    const button = await page.getByRole('button', { name: 'Onaya gönder' }).boundingBox()
    // Top plus height is the lower edge: a button at 310 that is 44 high ends at 354 and passes,
    // one at 330 ends at 374 and fails.
    expect(button!.y + button!.height).toBeLessThanOrEqual(360)
    await press(page, 'Onaya gönder')
    await page.getByText('taslak olarak kaydedildi').waitFor()
    await page.getByRole('log').getByText('Onay bekliyor').waitFor()
    // Saving a draft must send nothing, so the customer may not see the price yet.
    expect(await customerReads(app, 'Ali Veli')).not.toContain('120 TL')
  })

  await step('the owner approves, and the answer is lost', async () => {
    const owner = await visit('/mesajlar', { app, as: 'shop' })
    // The preparer's draft is one of the two counted here, which is why it is picked out below by
    // its text.
    await owner.getByText('Onayını bekleyen yanıtlar (2)').waitFor()
    const sendButton = await button(owner, 'Doğrudan Yanıtla ve Gönder').boundingBox()
    expect(sendButton!.y + sendButton!.height).toBeLessThanOrEqual(DESK.height)
    await owner.getByTestId('inbox-bell').click()
    const notice = owner.getByTestId('inbox-item').filter({ hasText: 'yanıt onayını bekliyor' })
    // The notice is awaited in its read state, that is, without the image that marks it as unread.
    await notice.filter({ hasNot: owner.getByRole('img', { name: 'okunmamış' }) }).waitFor()
    await owner.keyboard.press('Escape')
    await press(owner, 'Hepsini göster')
    const draft = owner.getByRole('listitem').filter({ hasText: 'ekmek 120 TL' })
    // The approval reaches the service but its answer does not come back, and the owner must still
    // be told that the reply was sent.
    await loseAnswer(owner, 'decideInboxDraft')
    await draft.getByRole('button', { name: 'Onayla ve Gönder' }).click()
    await owner.getByText('Yanıt gönderildi.').waitFor()
    await row(owner, 'Ali Veli').getByText('Yanıtlandı').waitFor()
    expect(await customerReads(app, 'Ali Veli')).toContain('Merhaba Ali! Ekşi mayalı ekmek 120 TL.')
  })
})

test('whoever is pressed among the customers is answered, also after a look elsewhere', async () => {
  const talk = (page: Page) => page.getByRole('region', { name: 'Derya Koç' })
  const page = await visit('/musteriler', { app, as: 'shop', viewport: DESK })
  await page.getByRole('link', { name: 'Derya Koç' }).click()
  await talk(page).waitFor()
  await lookElsewhere(page)
  await field(page).waitFor()
  // Seeing the field is not enough, since any conversation has one: it must still be the one
  // chosen among the customers.
  await expect.poll(() => talk(page).count()).toBe(1)

  await page.getByRole('link', { name: 'Müşteriler' }).click()
  await page.getByRole('link', { name: 'Mesajlar' }).click()
  await field(page).waitFor()
  // The field is awaited first, so the missing conversation is not just a page that is still
  // loading.
  expect(await talk(page).count(), 'the menu begins anew').toBe(0)

  const phone = await visit('/musteriler', { app, as: 'shop', viewport: SMALL_PHONE })
  await phone.getByRole('link', { name: 'Derya Koç' }).click()
  await talk(phone).waitFor()
  // This phone came from the customers, yet the button in the conversation leads to the list of
  // messages.
  await press(phone, 'Mesajlara dön')
  await row(phone, 'Elif Sarı').waitFor()
})

test('a rule answers a question from the sandbox by itself, and leaves a complaint to the shop', async () => {
  const page = await visit('/otoyanit', { app, as: 'shop' })

  await step(
    'the rule is added, takes the place of an earlier one, is deleted and brought back',
    async () => {
      const add = async (reply: string) => {
        await page.getByLabel('Anahtar kelimeler').fill('fiyat')
        await page.getByLabel('Yanıt', { exact: true }).fill(reply)
        await page.getByRole('checkbox').check()
        // It is armed anew on each call, so both attempts to save go without their answer.
        await loseAnswer(page, 'saveKeywordRule')
        await press(page, 'Kuralı ekle')
      }
      await add('Listemiz hazırlanıyor.')
      await page.getByRole('rowheader', { name: 'Listemiz hazırlanıyor.' }).waitFor()
      await add('Listemiz yolda.')
      // The earlier reply is quoted without its own full stop, because the stop of the sentence
      // follows the quotation mark.
      await page.getByText('“fiyat” için zaten bir yanıtın var: “Listemiz hazırlanıyor”.').waitFor()
      await press(page, 'Yenisi yerine geçsin')
      await page.getByRole('rowheader', { name: 'Listemiz yolda.' }).waitFor()
      // A half-typed keyword stands in the form while a rule is deleted and restored, and must
      // survive both.
      await page.getByLabel('Anahtar kelimeler').fill('yarım')
      await press(page, 'fiyat kuralını sil')
      await press(page, 'Geri al')
      // The restored rule has to be switched on again, as it was saved with the box checked.
      await page.getByRole('switch', { name: 'fiyat otomatik gönder', checked: true }).waitFor()
      await expect.poll(() => page.getByLabel('Anahtar kelimeler').inputValue()).toBe('yarım')
    },
  )

  await step('customers write', async () => {
    expect((await customerWrites(app, 'Can', 'Fiyat?', { to: 'instagram:nobody' })).status).toBe(400)
    // The complaint holds the keyword with an ending, "fiyatı", and still must not set off the
    // rule.
    await customerWrites(app, 'Can', 'Bayattı, fiyatı da yüksek')
    await page.goto(app.url('/customer', 'sandbox'))
    await page.getByLabel('Kime').selectOption('instagram:tasfirin')
    await page.getByLabel('Adın').fill('Ayşe')
    // The dotted capital İ is the point: lowercased without regard to Turkish it becomes an i with
    // a combining dot and would not equal the "i" in "fiyat".
    await page.getByLabel('Mesajın').fill('FİYAT?')
    await press(page, 'Gönder')
    await expect.poll(() => customerReads(app, 'Ayşe')).toContain('Listemiz yolda.')
    // Looked at after the other customer's reply has arrived, so a reply to this earlier message
    // had time to come.
    expect(await customerReads(app, 'Can')).not.toContain('Listemiz yolda.')
  })

  await step('the shop’s pages tell of it', async () => {
    await open(page, '/otoyanit')
    // One of fifty: the answered question counts, the complaint does not.
    await page.getByText('(bugün 1 / 50).').waitFor()
    await page.getByRole('link', { name: 'Müşteriler', exact: true }).click()
    await page.getByRole('searchbox', { name: 'Müşteri ara' }).fill('ayse')
    await page.getByRole('link', { name: 'Ayşe FİYAT?' }).waitFor()
    // A press there would open it.
    await page.getByRole('link', { name: 'Mesajlar' }).click()
    await page.getByText('Otomatik yanıt açık:').waitFor()
  })

  await step('what was answered by itself waits behind the others until it is opened', async () => {
    await page.getByRole('button', { name: 'Yanıtsız' }).click()
    const rows = page.getByRole('tabpanel').getByRole('listitem')
    await rows.last().filter({ hasText: 'Ayşe' }).getByText('Otomatik yanıtlandı').waitFor()
    await row(page, 'Ayşe').click()
    // Opening takes the row out of the unanswered ones, while the conversation itself stays open
    // beside the list.
    await row(page, 'Ayşe').waitFor({ state: 'detached' })
    await page.getByRole('region', { name: 'Ayşe' }).getByText('Listemiz yolda.', { exact: true }).waitFor()
    await press(page, 'Kullan')
    await expect.poll(() => field(page).inputValue()).toBe('Listemiz yolda.')
  })
})

test('an automatic reply goes once when the service is killed while it is being written', async () => {
  const provider = createServer().listen(0, '127.0.0.1')
  // The port is chosen by the system, and address() gives null until the server listens.
  await once(provider, 'listening')
  // Requests left unanswered keep their connections open, and close() alone would wait for them.
  onTestFinished(() => provider.close().closeAllConnections())
  // The event carries request and response. Keeping the response unanswered holds the service in
  // the middle of writing its reply.
  const nextQuestion = async () => (await once(provider, 'request'))[1] as ServerResponse
  const origin = `http://127.0.0.1:${(provider.address() as AddressInfo).port}`
  const app = await ownApp({ GROQ_API_KEY: 'key', GROQ_API_ORIGIN: origin })
  const data = { autoOn: true, rule: 'Kargo iki günde gelir.', banned: '' }
  await app.call('POST', 'saveInboxAutoRules', { as: 'shop', data })
  // The fixed id makes a second call the same message delivered again, not a new question.
  const write = () => customerWrites(app, 'Ayşe', 'Kargo kaç günde gelir?', { id: 'one-message' })
  const replies = async () => (await customerReads(app, 'Ayşe')).match(/İki günde gelir/g)

  // The listener is attached before the message is written, or the question could pass unheard.
  // Once both are done the service has asked and has no answer, which is when it is killed.
  await Promise.all([nextQuestion(), write()])
  await app.halt('SIGKILL')
  // Nobody writes again here: the restarted service must take up the unfinished reply by itself.
  const [answer] = await Promise.all([nextQuestion(), app.restart()])
  const content = JSON.stringify({ text: 'İki günde gelir.' })
  answer.end(JSON.stringify({ choices: [{ message: { content } }] }))
  await expect.poll(replies).toHaveLength(1)

  // The second kill comes after the reply went out. Neither the restart nor the repeated message
  // may send another, and the day's count stays at 1.
  await app.halt('SIGKILL')
  await app.restart()
  await write()
  expect(await replies()).toHaveLength(1)
  expect(await app.call('GET', 'listKeywordRules', { as: 'shop' })).toMatchObject({ sentToday: 1 })
})
