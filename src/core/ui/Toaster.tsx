import { lazyPart } from './lazy-part.tsx'

/** Shows what `toast` is told. Its code comes once the page can be used. */
export const Toaster = lazyPart(async () => (await import('./ToastStack.tsx')).ToastStack)
