import { expect, test } from 'vitest'
import { operationIds } from './operation-ids.ts'

const declared = (name: string, filename: string) => ({
  functionName: `${name}_createServerFn_handler`,
  filename,
})

test('an operation has its published id, else the digest of its name', () => {
  const idOf = operationIds()
  expect(idOf(declared('getEntitlement', 'a.ts'))).toBe(
    'ca1b00e64c8e6ba10630602ce22a56b11b5c9e388679ddb2e384d8c823453cda',
  )
  expect(idOf(declared('abc', 'a.ts'))).toBe(
    'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad',
  )
})

test('a name declared in two files stops the build', () => {
  const idOf = operationIds()
  idOf(declared('getPost', 'a.ts'))
  idOf(declared('getPost', 'a.ts'))
  expect(() => idOf(declared('getPost', 'b.ts'))).toThrow('getPost is declared twice: in a.ts and in b.ts')
})
