import type { ReactNode } from 'react'
import { usePreviewBusy } from './wanted-preview.ts'

/** For what waits for the preview without showing it. All that a picture needs to be laid out comes with the first photo. */
export function PreviewBusy({ children }: { children: (isBusy: boolean) => ReactNode }) {
  return children(usePreviewBusy())
}
