/*
 * Checks `useRowKeys` on a list of 50 rows of which ten are drawn, so that focus must also reach
 * rows that have yet to be rendered.
 */
import { act, useState } from 'react'
import { expect, test } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { useRowKeys } from './row-keys.ts'

const IDS = Array.from({ length: 50 }, (_, index) => `row ${index}`)

/** Draws ten rows at a time, as a long list does. */
function Rows({ chosen }: { chosen?: string }) {
  const [start, setStart] = useState(0)
  const drawn = IDS.slice(start, start + 10).map((id, place) => ({ id, index: start + place }))
  // The start is capped at 40 to keep ten rows drawn: bringing row 49 draws 40 to 49.
  const keys = useRowKeys(IDS, { chosen, drawn, bring: (index) => setStart(Math.min(index, 40)) })
  return (
    <ul {...keys.list}>
      {drawn.map(({ id, index }) => (
        <li key={id} data-index={index}>
          <button type="button" tabIndex={keys.tabIndexOf(index)}>
            {id}
          </button>
        </li>
      ))}
    </ul>
  )
}

test('a list is one stop, and arrows reach also the rows that are not drawn', async () => {
  const page = await render(<Rows chosen="row 3" />)
  const stops = () => [...page.querySelectorAll('[tabindex="0"]')].map(({ textContent }) => textContent)
  expect(stops()).toEqual(['row 3'])
  await act(async () => page.querySelector<HTMLElement>('[tabindex="0"]')?.focus())

  // The steps build on each other, as each key goes to the row focused by the one before. Repeated
  // arrows at row 49 and row 0 show that the ends do not wrap.
  for (const [key, row] of [
    ['ArrowDown', 'row 4'],
    ['End', 'row 49'],
    ['ArrowDown', 'row 49'],
    ['ArrowUp', 'row 48'],
    ['Home', 'row 0'],
    ['ArrowUp', 'row 0'],
  ]) {
    await act(async () =>
      document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true })),
    )
    expect(document.activeElement?.textContent, key).toBe(row)
    expect(stops(), key).toEqual([row])
  }
})

// Rows 0 to 9 are drawn first, so row 9 holds the tab stop for row 30; focusing it brings 30 to 39
// and moves on.
test('the Tab key comes to the chosen row, also where it is out of view', async () => {
  const page = await render(<Rows chosen="row 30" />)
  await act(async () => page.querySelector<HTMLElement>('[tabindex="0"]')?.focus())
  expect(document.activeElement?.textContent).toBe('row 30')
})
