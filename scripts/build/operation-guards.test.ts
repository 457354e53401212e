import { expect, test } from 'vitest'
import { operationsIn } from './operation-guards.ts'

const IMPORTS = `
  import { open, staff as onlyStaff } from '#core/operations/guards.ts'
  import { signedIn } from './lookalike.ts'`

test.each([
  ['.middleware([open])', 'open'],
  ['.validator(check).middleware([timing, onlyStaff])', 'staff'],
  ['', undefined],
  ['.middleware([])', undefined],
  ['.middleware([signedIn])', undefined],
  ['/* .middleware([open]) */.validator([open])', undefined],
])('an operation with "%s" has the guard %s', (chain, guard) => {
  const code = `${IMPORTS}
    export const save = createServerFn({ method: 'POST' })${chain}.handler(() => other.middleware([open]))`
  expect(operationsIn(code)).toEqual([{ name: 'save', method: 'POST', guard }])
})
