/*
 * Fills the screen with the mark, the name and a status line, plus a retry button when onRetry is
 * given. The status element stands even with no label, so a text that arrives later is announced.
 */
import { Button } from '#core/ui/Button.tsx'
import { BrandMark } from './BrandMark.tsx'

export function BrandSplash({ label = '', onRetry }: { label?: string; onRetry?: () => void }) {
  return (
    <div className="flex min-h-dvh flex-col items-center justify-center gap-4 px-edge text-center">
      <BrandMark className="size-[80px] text-primary" />
      <p translate="no" className="text-decision">
        Pelora
      </p>
      <p role="status" className="max-w-sm text-soft">
        {label}
      </p>
      {onRetry && (
        <Button lang="tr" onClick={onRetry}>
          Yeniden dene
        </Button>
      )}
    </div>
  )
}
