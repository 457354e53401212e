/*
 * Checks how operations get their ids, and that the sources still declare every operation with a
 * published id. The last test joins both modules: it reads names with `operationsIn` and compares
 * them with the keys of `OPERATION_IDS`.
 */
import { globSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { OPERATION_IDS } from '#core/operations/ids.ts'
import { operationsIn } from './operation-guards.ts'
import { operationIds } from './operation-ids.ts'

/**
 * The shape that the function from `operationIds` receives; the suffix is cut off again before the
 * id is looked up.
 */
const declared = (name: string, filename: string) => ({
  functionName: `${name}_createServerFn_handler`,
  filename,
})

test('an operation has its published id, else the digest of its name', () => {
  const idOf = operationIds()
  expect(idOf(declared('getEntitlement', 'a.ts'))).toBe(
    'ca1b00e64c8e6ba10630602ce22a56b11b5c9e388679ddb2e384d8c823453cda',
  )
  // `abc` has no published id, so this is the plain SHA-256 of its three letters.
  expect(idOf(declared('abc', 'a.ts'))).toBe(
    'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad',
  )
})

test('a name declared in two files stops the build', () => {
  const idOf = operationIds()
  idOf(declared('getPost', 'a.ts'))
  // Asking again from the same file is allowed; only another file with the same name throws.
  idOf(declared('getPost', 'a.ts'))
  expect(() => idOf(declared('getPost', 'b.ts'))).toThrow('getPost is declared twice: in a.ts and in b.ts')
})

test('every name that the hosted server knows is still declared', () => {
  const declared = globSync('src/**/operations.ts')
    .flatMap((file) => operationsIn(readFileSync(file, 'utf8')))
    .map(({ name }) => name)
  const lost = Object.keys(OPERATION_IDS).filter((name) => !declared.includes(name))
  expect(lost, 'renamed or removed, so their buttons would be dead against the hosted server').toEqual([])
})
