import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { Notice } from './Notice.tsx'

const TEXTS = defineTexts({
  tr: { hint: 'Tekrar dene ya da biraz sonra aç.', retry: 'Yeniden dene' },
  en: { hint: 'Try again, or come back in a little while.', retry: 'Try again' },
})

interface LoadErrorProps {
  message: string
  /** Takes the place of the general hint. */
  reason?: string
  detail?: string | null
  isWholePage?: boolean
  onRetry?: () => unknown
  /** Another way on, where trying again would not help. */
  children?: ReactNode
}

export function LoadError({ message, reason, detail, isWholePage, onRetry, children }: LoadErrorProps) {
  const texts = useTexts(TEXTS)
  return (
    <Notice tone="failed" title={message} isWholePage={isWholePage}>
      <p>{reason || texts.hint}</p>
      {detail && <p className="mt-1 text-smallest wrap-anywhere">{detail}</p>}
      {onRetry && (
        <Button variant="outline" size="sm" className="mt-3" onClick={() => onRetry()}>
          {texts.retry}
        </Button>
      )}
      {children}
    </Notice>
  )
}
