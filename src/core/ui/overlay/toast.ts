import type { ExternalToast } from 'sonner'

type ToastId = string | number

/** A toast with the `id` of one that is showing takes its place. */
type ToastOptions = Pick<ExternalToast, 'id' | 'duration' | 'description' | 'action'>

type Kind = 'message' | 'success' | 'error' | 'info' | 'warning' | 'loading'

let told = 0

/** The library comes after the page can be used; what is told before waits for it, in order. */
function whenLoaded(act: (library: typeof import('sonner').toast) => void): void {
  import('sonner').then(
    (library) => act(library.toast),
    (error: unknown) => console.error('A message could not be shown', error),
  )
}

function tell(kind: Kind) {
  return (text: string, options?: ToastOptions): ToastId => {
    const id = options?.id ?? `toast-${++told}`
    whenLoaded((library) => library[kind](text, { ...options, id }))
    return id
  }
}

export const toast = Object.assign(tell('message'), {
  success: tell('success'),
  error: tell('error'),
  info: tell('info'),
  warning: tell('warning'),
  /** Stays until it is replaced or dismissed. */
  loading: tell('loading'),
  dismiss: (id: ToastId): void => whenLoaded((library) => library.dismiss(id)),
})
