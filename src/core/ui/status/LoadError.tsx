import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { Notice } from './Notice.tsx'

const TEXTS = defineTexts({
  tr: { hint: 'Tekrar dene ya da biraz sonra aç.', retry: 'Yeniden dene' },
  en: { hint: 'Try again, or come back in a little while.', retry: 'Try again' },
})

/** Some messages end with the hint's own advice. */
const SAYS_TRY_AGAIN = /(dene|again|in a moment)\.$/

interface LoadErrorProps {
  message: string
  /** Takes the place of the general hint. */
  reason?: string
  detail?: string | null
  onRetry?: () => unknown
  /** Another way on, where trying again would not help. */
  children?: ReactNode
}

/** Its own words are in the reader's language, also on a screen that is Turkish in both. */
export function LoadError({ message, reason, detail, onRetry, children }: LoadErrorProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const told = reason || (!SAYS_TRY_AGAIN.test(message) && texts.hint)
  return (
    // Between a list's head and what follows, it touches neither.
    <Notice tone="failed" title={message} className="not-first:mt-3 not-last:mb-3">
      {told && <p lang={locale}>{told}</p>}
      {detail && <p className="mt-1 text-smallest wrap-anywhere">{detail}</p>}
      {onRetry && (
        <Button lang={locale} variant="outline" size="sm" className="mt-3" onClick={() => onRetry()}>
          {texts.retry}
        </Button>
      )}
      {children}
    </Notice>
  )
}
