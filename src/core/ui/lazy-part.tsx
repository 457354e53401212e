import { type ComponentType, type ReactNode, useEffect } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { LoadError } from './status/LoadError.tsx'

const NOT_LOADED = defineTexts({ tr: 'Bu bölüm yüklenemedi.', en: "This part couldn't be loaded." })

interface WaitingProps {
  /** For a part that somebody is waiting for: it shows meanwhile, and a load that fails offers another try. */
  fallback?: ReactNode
}

/**
 * For what a page can do without at first; it shows nothing until its code is there. Unlike `lazy` it never
 * suspends, after which React holds the screen back for 300 ms, and a load that fails does not take the page,
 * and what was typed in it, along.
 */
export function lazyPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const code = createPageStore<{ Part?: ComponentType<Props>; failed?: boolean }>({})

  function preload(): void {
    if (code.get().Part) return
    load().then(
      (Part) => code.set({ Part }),
      (error: unknown) => {
        console.warn('A part of the page could not be loaded', error)
        code.set({ ...code.get(), failed: true })
      },
    )
  }

  /** Puts the part into the server's HTML. The server awaits it, and so does the page that takes that HTML over. */
  async function prerender(): Promise<void> {
    code.initial = { Part: await load() }
    code.set(code.initial)
  }

  function LazyPart(props: Props & WaitingProps) {
    const { Part, failed } = usePageStore(code)
    useEffect(() => preload(), [])
    if (Part) return <Part {...props} />
    return failed && props.fallback !== undefined ? <NotLoaded onRetry={preload} /> : props.fallback
  }

  return Object.assign(LazyPart, { preload, prerender })
}

function NotLoaded({ onRetry }: { onRetry: () => void }) {
  return <LoadError message={useTexts(NOT_LOADED)} onRetry={onRetry} />
}
