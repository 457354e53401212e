/*
 * Takes focused elements away or disables them, then checks where the focus lands after the
 * settling time. The helper must be installed before the first press, since it learns the places
 * from focusin events.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { keepFocusInPlace } from './keep-focus.ts'

/** The element that has the focus once nothing moves it any more. */
async function focused() {
  await vi.runAllTimersAsync()
  return document.activeElement?.id
}
const press = (id: string) => document.getElementById(id)!.focus()

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('after a dialog whose opener has gone the focus is where that stood, and moves nowhere else', async () => {
  document.body.innerHTML = `<main><section><h2 id="title">Gönderiler</h2><button id="opener">Sil</button></section></main>
    <dialog open><button id="yes">Evet</button></dialog><input id="field">`
  onTestFinished(keepFocusInPlace())
  press('opener')
  // This adds a place for the dialog's layer on top of the opener's. When the dialog goes, its
  // place is dropped and the opener's spot counts again.
  press('yes')
  document.getElementById('opener')!.remove()
  document.querySelector('dialog')!.remove()
  expect(await focused()).toBe('title')

  press('field')
  // The field is now the remembered place and is still connected, so no restore begins.
  document.querySelector('section')!.remove()
  expect(await focused()).toBe('field')
})

// In the first and last case the neighbour left behind is a control and is refused, so the nearest
// heading above wins, the h2 before the h1. The empty textarea is taken because a submit button
// was removed.
test.each([
  [
    'title above the row',
    '<h2 id="title">Notlar</h2><ul><li><a href="/">Not</a><button id="x">Sil</button></li></ul>',
    'title',
  ],
  [
    'field of a reply',
    '<form>Ece<textarea id="field"></textarea><button id="x" type="submit">Gönder</button></form>',
    'field',
  ],
  [
    'title above a text that was saved and stays',
    '<h2 id="title">Konular</h2><form><textarea>simit</textarea><button id="x" type="submit">Kaydet</button></form>',
    'title',
  ],
])('the focus lands on the %s, not on a block that holds controls', async (_, content, lands) => {
  document.body.innerHTML = `<main><h1>Mesajlar</h1>${content}</main>`
  onTestFinished(keepFocusInPlace())
  press('x')
  document.getElementById('x')!.remove()
  expect(await focused()).toBe(lands)
})

test('a button that is disabled while it works gets the focus back', async () => {
  document.body.innerHTML = `<main><h1 id="title">Taslak</h1><div><button id="save">Kaydet</button></div></main>`
  onTestFinished(keepFocusInPlace())
  press('save')
  const save = document.querySelector('button')!
  // Restoring gives up while anything has the focus, so the button must lose it first.
  save.blur()
  save.disabled = true
  expect(await focused()).toBe('title')
  // The title only had the focus on loan, and the change of the disabled attribute hands it back.
  save.disabled = false
  expect(await focused()).toBe('save')
})
