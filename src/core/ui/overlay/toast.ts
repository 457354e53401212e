import type { ExternalToast } from 'sonner'
import { defineTexts } from '#core/config/locale.ts'
import { pageLocale } from '#locale/page-locale.ts'

const UNDO = defineTexts({ tr: 'Geri al', en: 'Undo' })
const SHOWN_WITH_UNDO_MS = 6000

type ToastId = string | number

interface ToastOptions extends Pick<ExternalToast, 'duration' | 'description' | 'action'> {
  /** A toast with the `id` of the one that is showing changes that one where it stands. */
  id?: ToastId
  /** Offers "Geri al", and stays longer for it. */
  undo?: () => unknown
}

type Kind = 'message' | 'success' | 'error' | 'info' | 'warning' | 'loading'

let told = 0

/** The library knows it by a `key` of its own, since it would take an `id` used again for the one it is removing. */
let showing: { id: ToastId; key: number } | undefined

/** The library comes after the page can be used; what is told before waits for it, in order. */
function whenLoaded(act: (library: typeof import('sonner').toast) => void): void {
  import('sonner').then(
    (library) => act(library.toast),
    (error: unknown) => console.error('A message could not be shown', error),
  )
}

/** Without an `id`, whichever is showing. */
function dismiss(id = showing?.id): void {
  if (!showing || showing.id !== id) return
  const { key } = showing
  showing = undefined
  whenLoaded((library) => library.dismiss(key))
}

function tell(kind: Kind) {
  return (text: string, { id = `toast-${++told}`, undo, ...options }: ToastOptions = {}): ToastId => {
    if (showing && showing.id !== id) dismiss(showing.id)
    showing ??= { id, key: ++told }
    const { key } = showing
    const offer = undo && {
      action: { label: UNDO[pageLocale()], onClick: undo },
      duration: SHOWN_WITH_UNDO_MS,
    }
    whenLoaded((library) => library[kind](text, { ...offer, ...options, id: key }))
    return id
  }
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
})
