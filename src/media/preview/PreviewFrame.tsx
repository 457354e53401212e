import type { ReactNode, Ref } from 'react'
import { cx } from '#core/ui/cx.ts'

export interface PreviewFrameProps {
  /** As CSS writes it: "4 / 5". */
  aspectRatio?: string
  className?: string
  /** Lies over the picture. It takes no pointer events, unless a part of it asks for them. */
  templateOverlay?: ReactNode
  /** Veils the picture while it is being prepared. */
  grading?: boolean
  gradingText?: string
}

export const DEFAULT_ASPECT_RATIO = '4 / 5'

export function PreviewFrame({
  aspectRatio = DEFAULT_ASPECT_RATIO,
  className,
  templateOverlay,
  grading,
  gradingText = 'Önizleme hazırlanıyor',
  children,
  ref,
}: PreviewFrameProps & { children: ReactNode; ref?: Ref<HTMLDivElement> }) {
  return (
    <div ref={ref} className={cx('preview-frame', className)} style={{ aspectRatio }}>
      {children}
      {templateOverlay && <div className="pointer-events-none absolute inset-0">{templateOverlay}</div>}
      {grading && (
        // It comes a moment late, so that quick work does not make the picture flicker.
        <p className="pointer-events-none absolute inset-0 z-1 grid place-items-center bg-floor/70 p-4 text-center text-small font-semibold backdrop-blur-sm transition-opacity delay-500 duration-move starting:opacity-0">
          {gradingText}
        </p>
      )}
    </div>
  )
}
