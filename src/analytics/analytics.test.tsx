/*
 * Checks what reaches `window.dataLayer` from events, lead clicks and web vitals. A report writes
 * its command first and its object second, so the tests find the object at index 1. The layer is
 * deleted before each test to keep those places right.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { trackLeadClicks } from './lead-clicks.ts'
import { reportWebVital } from './report-web-vital.ts'
import { sanitizeEventParams, trackEvent } from './track-event.ts'

beforeEach(() => {
  delete window.dataLayer
})

test('an event is written as a command and as an object, and a broken data layer stops nothing', () => {
  trackEvent('login', { method: 'email' })
  const [command, object] = window.dataLayer ?? []
  expect(Object.prototype.toString.call(command)).toBe('[object Arguments]')
  expect([...(command as IArguments)]).toEqual(['event', 'login', { method: 'email' }])
  expect(object).toEqual({ event: 'pelora_login', method: 'email' })

  // `push` on a frozen array throws, and `pushToDataLayer` has to swallow it.
  Object.freeze(window.dataLayer)
  expect(() => trackEvent('login')).not.toThrow()
})

test('no address, phone number or odd key is passed on', () => {
  // Text is dropped from eight digits on, so seven pass. The long number passes because only
  // strings are searched.
  const kept = { order: '1234567', count: 12_345_678, none: null }
  const dropped = {
    mail: 'a@b.example',
    phone: '+90 532 111 22 33',
    digits: '12345678',
    Method: 'x',
    absent: undefined,
  }
  expect(
    sanitizeEventParams({ ...kept, ...dropped, ['k'.repeat(41)]: 1, long: 'a'.repeat(150) }),
  ).toStrictEqual({
    ...kept,
    long: 'a'.repeat(100),
  })
})

test.for([
  ['tel:+905321112233', undefined, '/@tasfirin'],
  ['mailto:Destek@dovrel.localhost', 'email'],
  ['mailto:nermin@example.com', undefined],
  [' TEL:+905321112233', 'phone'],
  ['https://wa.me/905321112233', 'whatsapp'],
  ['https://wa.me/905321112233?text=Merhaba', undefined],
  ['https://wa.me.example.com/905321112233', undefined],
])('a click on %s is the lead %s', ([href, method, path = '/']) => {
  history.replaceState(null, '', path)
  const footer = document.createElement('footer')
  footer.innerHTML = `<a href="${href}"><b>Yaz</b></a>`
  footer.addEventListener('click', (click) => click.preventDefault())
  onTestFinished(trackLeadClicks(footer))
  // The click lands on the inner element, so the link must be found by going up from it.
  footer.querySelector('b')?.click()
  // Without a lead nothing is pushed and the layer is never created, so both sides are undefined.
  expect(window.dataLayer?.[1]).toEqual(
    method && { event: 'pelora_generate_lead', method, currency: 'TRY', value: 0 },
  )
})

test('a layout shift is reported in thousandths of its change', () => {
  reportWebVital({ name: 'CLS', id: 'v1', value: 0.05, delta: 0.0123, rating: 'good' })
  // The change counts, not the total: 0.0123 × 1000 is 12.3, rounded to 12.
  expect(window.dataLayer?.[1]).toMatchObject({
    event: 'web_vitals',
    web_vitals: { name: 'CLS', value: 12, metric_value: 0.05, metric_delta: 0.0123 },
  })
})
