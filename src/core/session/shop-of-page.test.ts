import { expect, test } from 'vitest'
import { type CurrentUser, sessionStore } from './session.ts'
import { noteShop, shopOfPage } from './shop-of-page.ts'

const signIn = (id: string) => sessionStore.set({ user: { id } as CurrentUser, isPending: false })

test('a page stays with its shop until somebody else signs in', () => {
  noteShop('bakery')
  signIn('nermin')
  noteShop('her own shop')
  expect(shopOfPage()).toBe('bakery')
  signIn('ali')
  expect(shopOfPage()).toBeUndefined()
  noteShop('florist')
  expect(shopOfPage()).toBe('florist')
})
