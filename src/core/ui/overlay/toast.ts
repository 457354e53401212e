import type { ExternalToast } from 'sonner'

type ToastId = string | number

interface ToastOptions extends Pick<ExternalToast, 'duration' | 'description' | 'action'> {
  /** A toast with the `id` of the one that is showing changes that one where it stands. */
  id?: ToastId
  /**
   * Offers "Geri al" for what nothing else brings back: on this screen until it is used, closed or replaced, and on
   * the next for a few seconds. What has a button of its own too gives a `duration`.
   */
  undo?: () => unknown
  /** Holds steps to carry out: on this screen until it is closed or replaced, and on no other. */
  stays?: boolean
}

type Kind = 'message' | 'success' | 'error' | 'info' | 'warning' | 'loading'

const UNDO_ELSEWHERE_MS = 6000

let told = 0

/** The library knows it by a `key` of its own, since it would take an `id` used again for the one it is removing. */
let showing: { id: ToastId; key: number; offersUndo: boolean; onlyAt?: string } | undefined

/** The library comes after the page can be used; what is told before waits for it, in order. */
function whenLoaded(act: (library: typeof import('./toast-library.tsx')) => void): void {
  import('./toast-library.tsx').then(act, (error: unknown) =>
    console.error('A message could not be shown', error),
  )
}

/** Without an `id`, whichever is showing. */
function dismiss(id = showing?.id): void {
  if (!showing || showing.id !== id) return
  const { key } = showing
  showing = undefined
  whenLoaded((library) => library.toast.dismiss(key))
}

function tell(kind: Kind) {
  return (
    text: string,
    { id = `toast-${++told}`, undo, stays = false, ...options }: ToastOptions = {},
  ): ToastId => {
    if (showing && showing.id !== id) dismiss(showing.id)
    const key = showing?.key ?? ++told
    showing = { id, key, offersUndo: undo !== undefined, onlyAt: stays ? location.pathname : undefined }
    whenLoaded((library) => {
      library.coverDialogs(kind === 'loading' || stays || (undo !== undefined && !options.duration))
      const offer = (undo || stays) && {
        action: library.undoOrClose(undo, () => dismiss(id)),
        duration: Infinity,
      }
      library.toast[kind](text, { ...offer, ...options, id: key })
    })
    return id
  }
}

/** For a screen that has gone. On the next one an offer covers what is read there. */
function endWithScreen(): void {
  const { id, offersUndo, onlyAt = location.pathname } = showing ?? {}
  if (onlyAt !== location.pathname) dismiss(id)
  else if (offersUndo) setTimeout(dismiss, UNDO_ELSEWHERE_MS, id)
}

/** One at a time: a new one takes the place of the old, and it outlives the screen that told it. */
export const toast = Object.assign(tell('message'), {
  success: tell('success'),
  error: tell('error'),
  info: tell('info'),
  warning: tell('warning'),
  /** Stays until it is replaced or dismissed. */
  loading: tell('loading'),
  dismiss,
  endWithScreen,
})
