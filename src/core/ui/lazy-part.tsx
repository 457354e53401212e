import { type ComponentType, type ReactNode, useEffect, useEffectEvent } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { NOT_LOADED, reloadPage, tellNotLoaded } from '#core/errors/not-loaded.ts'
import { useTexts } from '#locale/use-locale.ts'
import { Button } from './Button.tsx'
import { LoadError } from './status/LoadError.tsx'

type Load<Props> = () => Promise<ComponentType<Props>>

interface WaitingProps {
  /** For a part that somebody is waiting for: it shows meanwhile, and a load that fails offers another try. */
  fallback?: ReactNode
  /** What of the part can be shown without its code, such as a list's first rows. It stays when the load fails. */
  beginning?: ReactNode
}

function lateCode<Props>(load: Load<Props>) {
  const code = createPageStore<{ Part?: ComponentType<Props>; failed?: boolean }>({})

  /** Says whether the code is there now. After a failure, the next call asks for it again. */
  async function fetchCode(): Promise<boolean> {
    try {
      if (!code.get().Part) code.set({ Part: await load() })
      return true
    } catch (error) {
      console.warn('A part of the page could not be loaded', error)
      code.set({ ...code.get(), failed: true })
      // Leaving the page ends what it loads, and "back" may bring it again as it was.
      window.addEventListener('pageshow', preload, { once: true })
      return false
    }
  }

  const preload = (): void => void fetchCode()

  return { code, fetchCode, preload }
}

/**
 * For what a page can do without at first; it shows nothing until its code is there. Unlike `lazy` it never
 * suspends, after which React holds the screen back for 300 ms, and a load that fails does not take the page,
 * and what was typed in it, along. What no first view needs comes `after` the `pageUsable`, or with its `preload`.
 */
export function lazyPart<Props extends object>(load: Load<Props>, after?: Promise<void>) {
  const { code, fetchCode, preload } = lateCode(load)

  /** Until 2026, Chromium does not ask again in the same page for a file that once did not come. */
  const loadAgain = async () => (await fetchCode()) || reloadPage()

  /** Puts the part into the server's HTML. The server awaits it, and so does the page that takes that HTML over. */
  async function prerender(): Promise<void> {
    code.initial = { Part: await load() }
    code.set(code.initial)
  }

  function LazyPart({ fallback, beginning, ...props }: Props & WaitingProps) {
    const { Part, failed } = usePageStore(code)
    useEffect(() => void (after ? after.then(preload) : preload()), [])
    // The part gets its own properties alone, which may go into a call as they are.
    if (Part) return <Part {...(props as unknown as Props)} />
    const isAwaited = (beginning ?? fallback) !== undefined
    return (
      <>
        {beginning}
        {failed && isAwaited ? <NotLoaded onRetry={loadAgain} /> : fallback}
      </>
    )
  }

  return Object.assign(LazyPart, { preload, prerender })
}

/**
 * For a dialog or sheet that a press opens, by mounting it or with `open`. When its code does not come, it says so
 * and closes, so that the next press tries again.
 */
export function lazyDialog<Props extends { onClose: () => void }>(load: Load<Props>) {
  const { code, fetchCode, preload } = lateCode(load)

  function LazyDialog(props: Props & { open?: boolean }) {
    const { Part } = usePageStore(code)
    const isOpen = props.open !== false
    const giveUp = useEffectEvent(() => {
      void tellNotLoaded()
      props.onClose()
    })

    useEffect(() => {
      let isAwaited = isOpen
      void fetchCode().then((isThere) => isAwaited && !isThere && giveUp())
      return () => {
        isAwaited = false
      }
    }, [isOpen])

    return Part && <Part {...props} />
  }

  return Object.assign(LazyDialog, { preload })
}

function NotLoaded({ onRetry }: { onRetry: () => void }) {
  const texts = useTexts(NOT_LOADED)
  return (
    <LoadError message={texts.message} onRetry={onRetry}>
      <Button variant="ghost" size="sm" className="mt-3 ml-2" onClick={reloadPage}>
        {texts.reload}
      </Button>
    </LoadError>
  )
}
