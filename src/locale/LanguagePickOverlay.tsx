import { lazy, Suspense } from 'react'
import { useLocale } from './use-locale.ts'

const LanguagePick = lazy(() => import('./LanguagePick.tsx'))

/** The question for the language; its code is fetched only for a visitor who is asked. */
export function LanguagePickOverlay() {
  if (!useLocale().needsPick) return null
  return (
    <Suspense>
      <LanguagePick />
    </Suspense>
  )
}
