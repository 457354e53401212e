/*
 * Once the account is loaded, counts a finished sign-in and reports where the sign-up came from.
 * Each step changes its mark in storage first, so that a later mount does not repeat it.
 */
import { useEffect } from 'react'
import { deviceStorage, tabStorage } from '#core/browser/storage.ts'
import { AUTH_PENDING_STORAGE_KEY } from '#core/session/auth-pending.ts'
import { recordSignupSource } from './operations.ts'
import { trackEvent } from './track-event.ts'

const SIGNUP_SOURCE_STORAGE_KEY = 'pelora-signup-source'

function countFinishedSignIn(): void {
  const method = deviceStorage.read(AUTH_PENDING_STORAGE_KEY)
  if (!method) return
  deviceStorage.remove(AUTH_PENDING_STORAGE_KEY)
  trackEvent('login', { method })
}

function reportSignupSource(): void {
  if (tabStorage.read(SIGNUP_SOURCE_STORAGE_KEY)) return
  tabStorage.write(SIGNUP_SOURCE_STORAGE_KEY, '1')
  // The mark is already set, so a failed call is not tried again while it stands.
  recordSignupSource().catch(() => {})
}

/** What is told once the server has answered for a signed-in account. */
export function useVisitReports(isAccountLoaded: boolean): void {
  useEffect(() => {
    if (!isAccountLoaded) return
    countFinishedSignIn()
    reportSignupSource()
  }, [isAccountLoaded])
}
