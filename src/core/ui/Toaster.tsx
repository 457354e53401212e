import { lazy, Suspense } from 'react'
import { useHydrated } from '#core/browser/use-hydrated.ts'

const ToastStack = lazy(() =>
  import('./ToastStack.tsx').then(
    (module) => ({ default: module.ToastStack }),
    // A page without toasts is better than no page.
    () => ({ default: () => <></> }),
  ),
)

/** Shows what `toast` is told. Its code comes once the page can be used. */
export function Toaster() {
  return <Suspense>{useHydrated() && <ToastStack />}</Suspense>
}
