/*
 * Lets a screen stand from 23:59:40 in Turkey until the next morning and checks that both the day
 * and the minute catch up.
 */
import { act } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { useMinute, useToday } from './clock.ts'

function Clock() {
  return `${useToday()} ${new Date(useMinute()).toISOString()}`
}

afterEach(() => vi.useRealTimers())

test('a screen that was left open knows the time when somebody comes back to it', async () => {
  vi.useFakeTimers({ now: new Date('2026-10-05T20:59:40Z') })
  const screen = await render(<Clock />)
  expect(screen.textContent).toBe('2026-10-05 2026-10-05T20:59:00.000Z')

  // Moving the system time fires no timers, so the event alone has to bring the update.
  vi.setSystemTime(new Date('2026-10-06T05:30:10Z'))
  await act(() => document.dispatchEvent(new Event('visibilitychange')))
  expect(screen.textContent).toBe('2026-10-06 2026-10-06T05:30:00.000Z')
})
