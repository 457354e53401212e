/*
 * Runs `operationsIn` over a small source text and checks which declarations it counts as
 * operations, and with what method and guard.
 */
import { expect, test } from 'vitest'
import { operationsIn } from './operation-guards.ts'

test('an operation has the guard that makes it, under whichever name', () => {
  // `guard` calls nothing and `other` starts from a lookalike's import, so neither is found; guard
  // calls inside a handler do not count.
  const code = `
    import { open, staff as onlyStaff } from '#core/operations/guards.ts'
    import { signedIn } from './lookalike.ts'
    const guard = open
    export const read = open().handler(() => signedIn())
    export const save = onlyStaff({ method: 'POST' }).validator(check).handler(() => open())
    export const other = signedIn().handler(() => open())`
  expect(operationsIn(code)).toEqual([
    { name: 'read', method: 'GET', guard: 'open' },
    { name: 'save', method: 'POST', guard: 'staff' },
  ])
})
