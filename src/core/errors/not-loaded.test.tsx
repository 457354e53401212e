/*
 * Checks that of several presses only the last one leaves the page.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { leavePage } from './not-loaded.ts'

test('whoever presses on while the server is asked goes where they pressed last', async () => {
  const answers: (() => void)[] = []
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    () => new Promise((resolve) => answers.push(() => resolve(new Response()))),
  )
  const gone: string[] = []
  const go = (name: string) => leavePage(() => gone.push(name))

  const pressed = [go('first'), go('last')]
  // The last press is answered first, so the earlier one finds itself replaced even though its
  // answer comes later.
  for (const answer of answers.splice(0).reverse()) answer()
  expect([await Promise.all(pressed), gone]).toEqual([[false, true], ['last']])

  const late = go('left')
  // The address changes before the answer, so this press must do nothing.
  history.pushState(null, '', '/posts')
  onTestFinished(() => history.back())
  answers[0]?.()
  expect([await late, gone]).toEqual([false, ['last']])
})
