/*
 * Renders the guard around a plain input and changes the user in the session store, to show when
 * the content is kept and when it is built anew.
 */
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { sessionStore } from '#core/session/session.ts'
import { render } from '#core/testing/render.tsx'
import { Protected } from './Protected.tsx'

vi.mock('./TeamInviteResume.tsx', () => ({ TeamInviteResume: () => null }))

const nameOf = (id: string, displayName: string) =>
  act(async () =>
    sessionStore.set({
      user: { id, displayName, primaryEmail: null, profileImageUrl: null, isDevFallback: false },
      isPending: false,
    }),
  )

test('what one person has typed stays while they are there, and is not left to the next', async () => {
  await nameOf('nermin', 'Nermin')
  const page = await render(
    <Protected>
      <input />
    </Protected>,
  )
  // Queried afresh each time, because a change of person may replace the element. The input is
  // uncontrolled, so its text lives in that element.
  const field = () => page.querySelector('input')!
  field().value = 'Taş Fırın 2'
  await nameOf('nermin', 'Nermin Aksoy')
  expect(field().value).toBe('Taş Fırın 2')
  await nameOf('elif', 'Elif')
  expect(field().value).toBe('')
})
