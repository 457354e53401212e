import { type ComponentType, useEffect, useState } from 'react'

/**
 * Shows what `toast` is told. Its code comes once the page can be used, and not through `lazy`: after showing a
 * Suspense fallback React holds back for 300 ms, and the screen would wait that long to be taken over.
 */
export function Toaster() {
  const [Stack, setStack] = useState<ComponentType>()
  useEffect(() => {
    import('./ToastStack.tsx').then(
      ({ ToastStack }) => setStack(() => ToastStack),
      // A page without toasts is better than no page.
      () => {},
    )
  }, [])
  return Stack && <Stack />
}
