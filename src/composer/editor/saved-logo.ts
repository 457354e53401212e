import { deviceStorage } from '#core/browser/storage.ts'

const EDITOR_LOGO_KEY = 'pelora-editor-logo'
/** A logo of this length or more would crowd the device's storage: it serves one opening only. */
const TOO_LONG_TO_SAVE = 400_000

export const readSavedLogo = () => deviceStorage.read(EDITOR_LOGO_KEY) ?? ''

export function saveLogo(logo: string): void {
  if (logo.length < TOO_LONG_TO_SAVE) deviceStorage.write(EDITOR_LOGO_KEY, logo)
}
