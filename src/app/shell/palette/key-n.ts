import { createPageStore } from '#core/browser/page-store.ts'
import { deviceStorage } from '#core/browser/storage.ts'

const STORAGE_KEY = 'pelora-key-n'

/** Whether a bare N makes a new post. Somebody who dictates presses single keys without wanting to. */
export const keyN = createPageStore(deviceStorage.read(STORAGE_KEY) !== 'off')

export function switchKeyN(): void {
  keyN.set(!keyN.get())
  deviceStorage.write(STORAGE_KEY, keyN.get() ? 'on' : 'off')
}
