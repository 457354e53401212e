import { createPageStore } from '#core/browser/page-store.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { sessionStore } from './session.ts'

/**
 * What somebody is typing on a signed-in screen. The tab keeps it, because signing in again may load the page anew,
 * and shows it to nobody but its writer. `worthKeeping` picks what the tab stores, if anything.
 */
export function createTypedStore<T extends object>(
  name: string,
  initial: T,
  worthKeeping: (typed: T) => Partial<T> | false = (typed) => typed !== initial && typed,
) {
  const key = `pelora-typed-${name}`
  const store = createPageStore(initial)
  let writer: string | undefined

  /** A session that has ended is nobody's: the same person may come back. */
  function followPerson(): void {
    const person = sessionStore.get().user?.id
    if (!person || person === writer) return
    writer = person
    const stored = tabStorage.readJson(key)
    const isTheirs = isRecord(stored) && stored.writer === person && isRecord(stored.typed)
    store.set(isTheirs ? { ...initial, ...(stored.typed as Partial<T>) } : initial)
  }
  followPerson()
  sessionStore.subscribe(followPerson)

  return {
    ...store,
    set(next: T): void {
      store.set(next)
      const typed = worthKeeping(next)
      if (typed) tabStorage.write(key, JSON.stringify({ writer, typed }))
      else tabStorage.remove(key)
    },
  }
}
