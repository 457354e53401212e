/*
 * Types into SampleEditor and checks what it reports: an edit while the text differs from the
 * stored one, and only the id once they match again.
 */
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { fire, renderWithData } from '#core/testing/render.tsx'
import { SampleEditor } from './SampleEditor.tsx'

// Keeps the server operations, and the services they import, out of this test.
vi.mock('./operations.ts', () => ({}))

test('a sample that was typed over and taken back holds nothing, so that a later text of somebody else stays', async () => {
  const onChange = vi.fn()
  const field = createRef<HTMLTextAreaElement>()
  await renderWithData(
    <SampleEditor ref={field} sample={{ id: 'a', body: 'Taze!' }} stored="Taze" onChange={onChange} />,
  )
  for (const text of ['Taze ekmek', 'Taze']) {
    Reflect.set(HTMLTextAreaElement.prototype, 'value', text, field.current)
    await fire(field.current!, new Event('input', { bubbles: true }))
  }
  expect(onChange.mock.calls).toEqual([[{ id: 'a', body: 'Taze ekmek' }], [{ id: 'a' }]])
})
