import { type ComponentType, useEffect } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'

/**
 * For what a page can do without at first. It shows nothing until its code is there, and never suspends or
 * throws: a load that fails must not take the page, and what was typed in it, along.
 */
export function lazyPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const loaded = createPageStore<{ Part: ComponentType<Props> } | null>(null)

  function preload(): void {
    load().then(
      (Part) => loaded.set(loaded.get() ?? { Part }),
      (error: unknown) => console.warn('A part of the page could not be loaded', error),
    )
  }

  function LazyPart(props: Props) {
    const code = usePageStore(loaded)
    useEffect(() => preload(), [])
    return code && <code.Part {...props} />
  }

  return Object.assign(LazyPart, { preload })
}
