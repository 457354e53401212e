/*
 * Four spellings of one address, with dotted, dotless and decomposed letters, must read alike.
 */
import { expect, test } from 'vitest'
import { readEmailAddress } from './email-address.ts'

test.each([
  'BURAK@GMAİL.COM',
  ' burak@gmaıl.com ',
  'BURAK@GMAİL.COM'.toLowerCase(),
  'BURAK@GMAİL.COM'.normalize('NFD'),
])('%s', (typed) => {
  expect(readEmailAddress(typed).toLowerCase()).toBe('burak@gmail.com')
})
