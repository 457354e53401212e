/*
 * Drives the chat assistant and the growth tools through slow, lost, failed and forged answers.
 * The helpers for calls are set on a page before the action that triggers the call, and a held
 * call goes on only when its release function is run, which lets a test leave the screen or the
 * conversation in between. The first test builds on its own earlier steps: the conversations they
 * create are counted at its end.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, failCall, holdCall, loseAnswer } from './kit/calls.ts'
import { button } from './kit/controls.ts'
import { step, visit, visitor } from './kit/journey.ts'
import { photo } from './kit/photos.ts'
import { DESK, open } from './kit/visitor.ts'

// One app for all: conversations belong to a person, and each journey has its own.
const app = await startApp()
afterAll(() => app.stop())

const bar = (page: Page) => page.getByRole('textbox', { name: 'Bir ürün ya da paylaşım sor' })
const talk = (page: Page) => page.getByRole('log')

async function say(page: Page, message: string): Promise<void> {
  await bar(page).fill(message)
  await button(page, 'Gönder').click()
}

test('a conversation is begun, found again and cleared, whatever happens to its answers', async () => {
  const page = await visit('/chat', { app, as: 'shop', viewport: DESK })

  await step('a card leaves what was typed, and a lost answer is awaited until it is written', async () => {
    await bar(page).fill('Stokta ne azaldı?')
    await loseAnswer(page, 'sendAssistantMessage')
    // Fails once only, so the page has to recover by loading the thread again.
    await failCall(page, 'loadAssistantThread', 'Bu sohbet bulunamadı.', { times: 1 })
    await page.getByRole('button', { name: 'Paylaşımların için en iyi saatler' }).click()
    await talk(page).getByText('Paylaşım saatlerin').waitFor()
    // Nothing is typed again here: Enter sends the question from before the card was clicked,
    // which proves that the card left it alone.
    await bar(page).press('Enter')
    await talk(page).getByText('Fıstıklı baklava').waitFor()
    await expect.poll(() => bar(page).inputValue()).toBe('')
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('an answer that comes late stays in its own conversation', async () => {
    await open(page, '/chat')
    await page.getByText('Geçmiş Sohbetler').click()
    // The answer is held while another conversation is opened. It is released only once that one
    // shows its text, so it arrives when its own conversation is out of sight.
    const release = await holdCall(page, 'sendAssistantMessage')
    await say(page, 'Siparişlerim ne durumda?')
    await page.getByRole('button', { name: '💬 Kendi saatlerime' }).click()
    await talk(page).getByText('Fıstıklı baklava').waitFor()
    release()
    // The new entry in the history shows that the late answer has been dealt with. Without this
    // wait the check below could pass simply because nothing had arrived yet.
    await page.getByRole('button', { name: '💬 Siparişlerim' }).waitFor()
    expect(await talk(page).textContent()).not.toContain('Sipariş')
  })

  await step('“back” finds the conversation, and the answer that came meanwhile', async () => {
    const release = await holdCall(page, 'sendAssistantMessage')
    await say(page, 'Stokta ne azaldı?')
    await page.getByRole('link', { name: 'Takvim' }).first().click()
    await page.waitForURL('**/calendar')
    release()
    await page.goBack()
    // Two, because the same question was already asked in this conversation in the first step: one
    // answer from then and one from now.
    await expect.poll(() => talk(page).getByText('Fıstıklı baklava').count()).toBe(2)
  })

  await button(page, 'Sohbeti temizle').click()
  await button(page, 'Temizle').click()
  await page.getByText('Asistana bir şey sor').waitFor()
  await page.getByText('Geçmiş Sohbetler').click()
  await page.getByRole('button', { name: '💬 Siparişlerim' }).waitFor()
  // Two conversations existed, and the cleared one must be gone from the history while the one
  // about orders stays.
  await expect.poll(() => page.getByRole('button', { name: '💬' }).count()).toBe(1)
})

test('on the shop desk a photo goes with one message only, and no answer becomes HTML', async () => {
  const page = await visit('/chat', { app, as: 'member', site: 'tarvik' })
  await page.getByText('Bitmek üzere olan ürünler.').waitFor()
  const file = { name: 'raf.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(photo('quarters.jpg')) }
  await page.locator('input[type=file]').setInputFiles(file)
  await button(page, 'Fotoğrafı kaldır').waitFor()
  await say(page, 'Bu nasıl?')
  // The first message carries the photo, and this answer refers to it; the next message is sent
  // without choosing a file again.
  await talk(page).getByText('Fotoğrafa bakamadım.').waitFor()

  const text = '<img src=x> [bas](javascript:alert(1))'
  await answerCall(page, 'sendAssistantMessage', { turns: [{ id: '1', role: 'assistant', text }] })
  await say(page, 'Peki bu?')
  // The tag appears as plain characters and the link shrinks to its label, so the text reads '<img
  // src=x> bas'. The count below confirms that neither became an element.
  await talk(page).getByText('<img src=x> bas').waitFor()
  expect(await talk(page).locator('img, a').count()).toBe(0)

  await step('what is said before the conversation is there goes out once it is', async () => {
    // Removes the routes set so far, the made-up answer among them, so that the next question is
    // answered by the app again.
    await page.unrouteAll()
    const release = await holdCall(page, 'openAssistantThread')
    await open(page, '/chat')
    await say(page, 'Stokta ne azaldı?')
    release()
    await talk(page).getByText('Fıstıklı baklava').waitFor()
    await expect.poll(() => bar(page).inputValue()).toBe('')
  })
})

test('a locked assistant opens with a key, and one that did not open is tried again', async () => {
  const page = await visitor({ as: 'shop' })
  // Answers just the first request for the gate; a later one reaches the app itself.
  await answerCall(page, 'getAssistantGate', { direct: false, hasKey: false }, { times: 1 })
  await answerCall(page, 'saveAssistantApiKey', { ok: true })
  await failCall(page, 'openAssistantThread', 'Sunucu hatası', { times: 2 })
  await open(page, '/chat')

  // With its spaces this is 21 characters long, yet it is refused: the key is trimmed first, and
  // 19 are too few. The 20 letters below are accepted.
  await page.getByLabel('Anahtar', { exact: true }).fill(` ${'a'.repeat(19)} `)
  await button(page, 'Kaydet').click()
  await page.getByText('Anahtar eksik görünüyor.').waitFor()
  await page.getByLabel('Anahtar', { exact: true }).fill('a'.repeat(20))
  await button(page, 'Kaydet').click()
  await page.getByText('Asistan açılamadı.').waitFor()
  await button(page, 'Yeniden dene').click()
  await page.getByText('Asistana bir şey sor').waitFor()
})

test('the growth tools keep their results side by side, and a suggestion reaches the composer', async () => {
  const page = await visit('/buyume', { app, as: 'shop' })
  // The answer that starts the job is lost, and the test moves to another tab without waiting. The
  // suggestions found under the first tab later show that the job's result arrived all the same.
  await loseAnswer(page, 'startCommentAnalysisJob')
  await button(page, 'Şimdi Analiz Et').click()
  await page.getByRole('tab', { name: 'Rakip Radarı' }).click()
  await page.getByLabel('Instagram Kullanıcı Adı').fill('@SelinCicek')
  await button(page, 'Rakip Ekle').click()
  await button(page, 'Canlı Metrikleri ve Kancaları Analiz Et').click()
  await page.getByText('940', { exact: true }).waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  await button(page, 'Yeni Analiz Yap').click()
  // Asking for a new analysis keeps the name just as it was typed, with its sign and capitals.
  await expect.poll(() => page.getByLabel('Instagram Kullanıcı Adı').first().inputValue()).toBe('@SelinCicek')

  await page.getByRole('tab', { name: 'Yorumlardan' }).click()
  await page.getByRole('link', { name: 'Bu öneriden oluştur' }).first().click()
  await page.waitForURL('**/create**')
  await expect
    .poll(async () =>
      (await Promise.all((await page.locator('textarea').all()).map((field) => field.inputValue()))).join(),
    )
    .toContain('Un kurabiyesi 220 TL')
  await page.goBack()
  await page.getByRole('link', { name: 'Bu öneriden oluştur' }).first().waitFor()
})
