import type { Entitlement } from '#core/session/account.ts'
import { shopStorage } from '#core/session/shop-storage.ts'

const EDITOR_LOGO_KEY = 'pelora-editor-logo'
/** A logo of this length or more would crowd the device's storage: it serves one opening only. */
const TOO_LONG_TO_SAVE = 400_000

export const readSavedLogo = (account: Entitlement) => shopStorage(account).read(EDITOR_LOGO_KEY) ?? ''

export function saveLogo(account: Entitlement, logo: string): void {
  if (logo.length < TOO_LONG_TO_SAVE) shopStorage(account).write(EDITOR_LOGO_KEY, logo)
}
