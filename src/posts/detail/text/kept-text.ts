import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { sessionStore } from '#core/session/session.ts'

// What somebody typed and has not saved waits in the tab while they look elsewhere or sign in again. It is shown to
// nobody else, and never over a text that was stored later.

const keyOf = (place: string) => `pelora-typed-${place}`
const writer = () => sessionStore.get().user?.id

export function keepText(place: string, text: string, stored: string): void {
  tabStorage.write(keyOf(place), JSON.stringify({ writer: writer(), text, stored }))
}

export function keptText(place: string, stored: string): string | undefined {
  const kept = tabStorage.readJson(keyOf(place))
  const isTheirs = isRecord(kept) && kept.writer === writer() && kept.stored === stored
  return isTheirs && typeof kept.text === 'string' ? kept.text : undefined
}

export const forgetText = (place: string) => tabStorage.remove(keyOf(place))
