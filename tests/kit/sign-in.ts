import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import type { Credentials } from '#accounts/sign-in/login-form.ts'
import { BEARER_TOKEN_STORAGE_KEY } from '#core/session/bearer-token.ts'
import { press } from './controls.ts'
import { hydrated } from './visitor.ts'

/** Fills in and sends the sign-in form, in either language, without waiting for what comes of it. */
export async function sendSignInForm(page: Page, { email, password }: Credentials): Promise<void> {
  // The address, and not one load of it: another load may take its place.
  await expect.poll(() => page.url()).toMatch(/^https?:\/\/pelora\.[^/]+\/login(?:\?|$)/)
  await hydrated(page)
  await page.locator('input[name=email]').fill(email)
  await page.locator('input[name=password]').fill(password)
  await page.getByRole('button', { name: /^(E-posta ile gir|Sign in with email)$/ }).click()
}

/** From the sign-in screen, or the way to it, to the page that it leads on to. */
export async function signInThroughForm(page: Page, credentials: Credentials): Promise<void> {
  await sendSignInForm(page, credentials)
  await page.waitForURL((url) => url.pathname !== '/login' && url.pathname !== '/')
  await hydrated(page)
}

/** For whoever opens an account; no sample person is Ayla. */
export const AYLA = {
  nickname: 'aylaatolye',
  fullName: 'Ayla Öztürk',
  businessName: 'Ayla Atölye',
  phone: '0532 111 22 33',
  email: 'ayla@example.com',
  password: 'çok gizli şifre',
}

/** Fills in the form for a new account, by the fields' names. From the sign-in form it is a press away. */
export async function fillSignUp(page: Page, fields: Record<string, string>): Promise<void> {
  const isOpen = await page.getByRole('heading', { name: 'Hesap oluştur' }).isVisible()
  if (!isOpen) await press(page, 'Hesabın yok mu? Oluştur')
  for (const [name, value] of Object.entries(fields)) await page.locator(`input[name=${name}]`).fill(value)
  await page.getByRole('checkbox').check()
}

/** As when it has run out: neither its cookie nor its token is left. */
export async function endSession(page: Page): Promise<void> {
  await page.context().clearCookies({ name: /session/ })
  await page.evaluate((key) => sessionStorage.removeItem(key), BEARER_TOKEN_STORAGE_KEY)
}
