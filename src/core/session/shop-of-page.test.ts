/*
 * Checks how a page takes its shop from the first answer that names one, refuses another shop's
 * answer, and begins again for the next person.
 */
import { beforeEach, expect, test } from 'vitest'
import { type CurrentUser, sessionStore } from './session.ts'
import { noteShop, shopStore } from './shop-of-page.ts'

const signIn = (id: string) => sessionStore.set({ user: { id } as CurrentUser, isPending: false })

beforeEach(() => signIn('nermin'))

test('a page stays with its shop, and is left once an answer comes from another', () => {
  // An answer without a shop passes and leaves no id, so 'bakery' is adopted next and then merely
  // matches.
  expect([noteShop(undefined), noteShop('bakery'), noteShop('bakery')]).toEqual([true, true, true])
  // The page keeps its first id; only `isLeft` changes.
  expect(noteShop('florist')).toBe(false)
  expect(shopStore.get()).toEqual({ id: 'bakery', isLeft: true })
})

test('whoever signs in next begins with their own', () => {
  signIn('ali')
  expect(shopStore.get()).toEqual({ isLeft: false })
  expect(noteShop('florist')).toBe(true)
})
