/*
 * Checks through a real `Select` how `onTake` is called for keys, for leaving the list and for the
 * pointer. The `value` prop stays empty throughout, so the list shows another value only while one
 * is marked.
 */
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { Select } from './Select.tsx'

test('keys only go through a list that acts, and Enter takes one; a mouse chooses at once', async () => {
  const take = vi.fn<(value: string) => void>()
  await render(
    <Select value="" onTake={take}>
      {['', 'simit', 'çay'].map((value) => (
        <option key={value}>{value}</option>
      ))}
    </Select>,
  )
  const list = document.querySelector('select')!
  const send = (event: Event) => act(async () => void list.dispatchEvent(event))
  const key = (name: string) => send(new KeyboardEvent('keydown', { key: name, bubbles: true }))
  // Imitates the browser, which sets the value before it sends `change`.
  async function goTo(value: string) {
    list.value = value
    await send(new Event('change', { bubbles: true }))
  }

  await act(async () => list.focus())
  for (const value of ['simit', 'çay']) {
    await key('ArrowDown')
    await goTo(value)
  }
  expect([take.mock.calls, list.value]).toEqual([[], 'çay'])
  await key('Enter')
  expect(take.mock.calls).toEqual([['çay']])

  // Leaving drops the mark, and a `change` after the blur is ignored: still one call, and the list
  // is empty again.
  await key('ArrowDown')
  await goTo('simit')
  await act(async () => list.blur())
  // Some browsers say so only now.
  await goTo('simit')
  expect([take.mock.calls.length, list.value]).toEqual([1, ''])

  await act(async () => list.focus())
  await key('ArrowDown')
  await goTo('simit')
  // The pointer clears the marked `simit`, so choosing it again is a change and is taken without
  // Enter.
  await send(new Event('pointerdown', { bubbles: true }))
  expect(list.value).toBe('')
  await goTo('simit')
  expect(take.mock.lastCall).toEqual(['simit'])
})
