/*
 * Uses fake timers to pin down how long a toast stays: a plain one is gone after 3.2 seconds, one
 * with an undo can still be pressed after 5.9.
 */
import { act } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { press, render } from '#core/testing/render.tsx'
import { Button } from '#core/ui/Button.tsx'
import { useShellToast } from '#core/ui/overlay/shell-toast.ts'
import { ShellToast } from './ShellToast.tsx'

function Screen({ undo }: { undo: () => void }) {
  const { toast } = useShellToast()
  return (
    <>
      <Button onClick={() => toast('Taşındı', undo)}>Taşı</Button>
      <Button onClick={() => toast('')}>Sil</Button>
      <ShellToast />
    </>
  )
}

const shown = () => document.querySelector('[role=status]')?.textContent
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

test('one toast at a time, and the one with an undo stays longer', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const undo = vi.fn()
  await render(<Screen undo={undo} />)

  await press('Sil')
  expect(shown()).toBe('Yapılamadı.')
  await wait(3000)
  // The first toast was shown 3000 ms ago; a timer left over from it must not take this one away
  // during the next 5900 ms.
  await press('Taşı')
  await wait(5900)
  await press('Geri al')
  expect([shown(), undo.mock.calls.length]).toEqual([undefined, 1])

  await press('Sil')
  await wait(3200)
  expect(shown()).toBeUndefined()
})
