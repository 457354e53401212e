/*
 * Checks that the inbox stays light as messages pile up: the size of its answer, and the time a
 * typed letter takes. Messages are written through the app once, and the answer fetched after the
 * last of them is then replayed to the pages in which typing is timed.
 */
import type { Inbox } from '#shopdesk/inbox/inbox.ts'
import { answerCall } from '../../tests/kit/calls.ts'
import { customerWrites } from '../../tests/kit/customer.ts'
import { median } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const FULL = 500
const MANY = 5000
const FEW = 10
const TURNS = 3
const SLOWDOWN = 4

/** Runs in the page. Each letter lasts until the frame with it has been drawn. */
async function timeLetters(): Promise<number[]> {
  const field = document.querySelector('textarea')!
  const times = []
  for (const letter of 'Saat beşte fırından çıkıyor') {
    const start = performance.now()
    // setRangeText fires no input event of its own, so one is dispatched for the page to notice
    // the letter.
    field.setRangeText(letter, field.value.length, field.value.length, 'end')
    field.dispatchEvent(new Event('input', { bubbles: true }))
    await new Promise(requestAnimationFrame)
    await new Promise((resolve) => setTimeout(resolve))
    times.push(performance.now() - start)
  }
  return times
}

/** The inbox's answer with 5,000 messages against 500, and typing in a full inbox against one of ten. */
export const measure: Measure = async ({ app, browser }) => {
  let written = 0

  async function inboxAfter(count: number): Promise<Inbox> {
    // The counter outlives the call, so the second call adds only the missing 4,500; the counts
    // must therefore rise. The names repeat after 500, so message 1,203 comes from customer 203.
    for (; written < count; written++) await customerWrites(app, `Müşteri ${written % FULL}`, 'Börek var mı?')
    return app.call<Inbox>('GET', 'getInbox', { as: 'shop' })
  }

  async function letterTime(inbox: Inbox, count: number): Promise<number> {
    const page = await newVisitor(browser, app, { as: 'shop', viewport: PHONE })
    // Both sizes are cut from the same real answer, so only the number of items differs.
    await answerCall(page, 'getInbox', { ...inbox, items: inbox.items.slice(0, count) })
    await open(page, '/mesajlar')
    await page.locator('.inbox-row').first().click()
    await page.getByLabel('Yanıt Gönder').focus()
    const devtools = await page.context().newCDPSession(page)
    // Slowed only now, so that opening the page and the conversation runs at full speed.
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
    const times = await page.evaluate(timeLetters)
    await page.context().close()
    return median(times)
  }

  const [full, many] = [await inboxAfter(FULL), await inboxAfter(MANY)]
  const bytes = (inbox: Inbox) => Buffer.byteLength(JSON.stringify(inbox))
  // In turns, so that a busy machine slows both alike.
  const turns: Record<'few' | 'full', number>[] = []
  for (let turn = 0; turn < TURNS; turn++)
    turns.push({ few: await letterTime(many, FEW), full: await letterTime(many, FULL) })
  const took = (size: 'few' | 'full') => Math.round(median(turns.map((turn) => turn[size])))

  // The letter's limit is the looser of 30 percent and 16 ms more: 20 ms allows 36, while 100 ms
  // allows 130.
  return [
    {
      what: 'the inbox’s answer',
      measured: `${bytes(many)} bytes with ${MANY}, ${bytes(full)} with ${FULL}`,
      limit: `${Math.round(bytes(full) * 1.2)} bytes`,
    },
    {
      what: 'a letter of a reply',
      measured: `${took('full')} ms with ${FULL}, ${took('few')} ms with ${FEW}`,
      limit: `${Math.round(Math.max(took('few') * 1.3, took('few') + 16))} ms`,
    },
  ]
}
