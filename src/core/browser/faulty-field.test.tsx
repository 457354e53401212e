import { expect, onTestFinished, test } from 'vitest'
import { focusFaultyFields } from './faulty-field.ts'

const focused = () => document.activeElement?.id

test('a fault is shown at its field, again at each press, and when the server finds it', async () => {
  document.body.innerHTML = `<form><input id="amount"><button id="send" type="submit">Ekle</button></form>`
  onTestFinished(focusFaultyFields())
  const form = document.querySelector('form')!
  const mark = () => document.getElementById('amount')!.setAttribute('aria-invalid', 'true')
  function send() {
    document.getElementById('send')!.focus()
    form.dispatchEvent(new SubmitEvent('submit', { bubbles: true, cancelable: true }))
  }

  send()
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(focused()).toBe('send')
  mark()
  await expect.poll(focused).toBe('amount')

  send()
  await expect.poll(focused).toBe('amount')
})
