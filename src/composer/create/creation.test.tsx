/*
 * Checks that starting a creation clears an undo offer from the screen.
 */
import { QueryClient } from '@tanstack/react-query'
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { ToastStack } from '#core/ui/overlay/ToastStack.tsx'
import { shareDraft } from './creation.ts'

// A check that never settles keeps the creation under way, so the offer cannot vanish because of a
// success or failure.
vi.mock('./check-form.ts', () => ({ checkForm: () => new Promise(() => undefined) }))

test('once a post is being made, no step back is offered that would change its photo', async () => {
  await render(<ToastStack />)
  const offer = () => document.body.textContent.includes('Geri al')
  await act(async () => void toast.success('Arka plan kaldırıldı!', { undo: () => undefined }))
  await expect.poll(offer).toBe(true)
  // `void` keeps `act` from waiting for a promise that never resolves.
  await act(async () => void shareDraft(new QueryClient(), false, () => Promise.resolve()))
  await expect.poll(offer).toBe(false)
})
