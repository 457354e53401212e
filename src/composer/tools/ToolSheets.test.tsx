/*
 * Follows one sheet through the store, from its first press to the clearing of the form, to check
 * when it loads and how long its state lives.
 */
import { Crop } from 'lucide-react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { press, renderWithData, see } from '#core/testing/render.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { ClearForm } from './ClearForm.tsx'
import { openTool } from './tool-store.ts'
import type { Tool, ToolSheetProps } from './tool.ts'
import { ToolSheets } from './ToolSheets.tsx'

function CountingSheet({ open, onClose }: ToolSheetProps) {
  // Held above the early return, so the count survives while the sheet is closed and renders
  // nothing.
  const [count, setCount] = useState(0)
  if (!open) return null
  return (
    <>
      <p>Counted {count}</p>
      <button onClick={() => setCount(count + 1)}>more</button>
      <button onClick={onClose}>close</button>
    </>
  )
}

test('a sheet loads at its first press, and keeps what it holds until the form is cleared', async () => {
  const load = vi.fn(async () => CountingSheet)
  const tool: Tool = { icon: Crop, label: { tr: 'Say', en: 'Count' }, Sheet: lazyDialog(load) }
  const page = await renderWithData(
    <>
      <button onClick={() => openTool(tool)}>open</button>
      <ClearForm onCleared={() => undefined} />
      <ToolSheets />
    </>,
  )
  // Rendering the page alone must not fetch the sheet's code.
  expect(load).not.toHaveBeenCalled()

  await press('open')
  await see('Counted 0')
  await press('more')
  await press('close')
  expect(page.textContent).not.toContain('Counted')
  await press('open')
  // Still 1 after closing and reopening: the sheet stayed mounted.
  await see('Counted 1')

  // Clearing empties the list of sheets, which unmounts this one, so the next opening counts from
  // 0.
  await press('Formu temizle')
  await press('open')
  await see('Counted 0')
})
