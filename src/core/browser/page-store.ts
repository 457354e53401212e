import { useSyncExternalStore } from 'react'

interface PageStore<T> {
  initial: T
  get: () => T
  set: (next: T) => void
  subscribe: (listener: () => void) => () => void
}

/** A value that lives as long as the page. Only the browser sets it: the server always renders `initial`. */
export function createPageStore<T>(initial: T): PageStore<T> {
  let value = initial
  const listeners = new Set<() => void>()
  return {
    initial,
    get: () => value,
    set(next) {
      if (Object.is(next, value)) return
      value = next
      listeners.forEach((listener) => listener())
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

export function usePageStore<T>(store: PageStore<T>): T {
  return useSyncExternalStore(store.subscribe, store.get, () => store.initial)
}

/** Follows one field alone, where the others change too often to draw everything anew. */
export function usePageStoreField<T, Field extends keyof T>(store: PageStore<T>, field: Field): T[Field] {
  return useSyncExternalStore(
    store.subscribe,
    () => store.get()[field],
    () => store.initial[field],
  )
}
