import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useLocale } from './use-locale.ts'

const LanguagePick = lazyPart(async () => (await import('./LanguagePick.tsx')).LanguagePick)

/** The question for the language; its code is fetched only for a visitor who is asked. */
export function LanguagePickOverlay() {
  return useLocale().needsPick && <LanguagePick />
}
