/*
 * Sends forms by hand-made submit events and checks where the focus ends up once the fake timers
 * have run. The tests set aria-invalid themselves, in the place of a validator.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { focusFaultyFields } from './faulty-field.ts'

/** The element that has the focus once nothing moves it any more. */
async function focused() {
  // The async variant also lets the mutation observer's callback run between timers.
  await vi.runAllTimersAsync()
  return document.activeElement?.id
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a fault is shown at its field, again at each press, and when the server finds it', async () => {
  document.body.innerHTML = `<form><input id="amount"><button id="send" type="submit">Ekle</button></form>`
  onTestFinished(focusFaultyFields())
  const form = document.querySelector('form')!
  const mark = () => document.getElementById('amount')!.setAttribute('aria-invalid', 'true')
  function send() {
    // The focused element is recorded as the sender at submit, and the focus moves later only if
    // it is still there or on the body.
    document.getElementById('send')!.focus()
    form.dispatchEvent(new SubmitEvent('submit', { bubbles: true, cancelable: true }))
  }

  send()
  expect(await focused()).toBe('send')
  // The 50 ms check has already found nothing, so this late mark is caught by the observer.
  mark()
  expect(await focused()).toBe('amount')

  // The mark is already set and no attribute changes, so here the timer has to find it.
  send()
  expect(await focused()).toBe('amount')
})

test('whoever types on in the field that sent the form is left there', async () => {
  document.body.innerHTML = `<form><input id="name"><input id="amount"></form>`
  onTestFinished(focusFaultyFields())
  const name = document.getElementById('name')!
  name.focus()
  document.querySelector('form')!.dispatchEvent(new SubmitEvent('submit', { bubbles: true }))
  // Typing forgets the sent form, so the mark that follows moves nothing.
  name.dispatchEvent(new InputEvent('input', { bubbles: true }))
  document.getElementById('amount')!.setAttribute('aria-invalid', 'true')
  expect(await focused()).toBe('name')
})
