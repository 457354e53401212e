import { useState } from 'react'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { promptFlag } from './prompt-flag.ts'

const TwoStepSetupPrompt = lazyPart(async () => (await import('./TwoStepSetupPrompt.tsx')).TwoStepSetupPrompt)

/** For the shell. The prompt's code is loaded only by those who are due to see it. */
export function DueTwoStepPrompt() {
  const { locale } = useLocale()
  const [isDue, setDue] = useState(promptFlag.isSet)
  if (!isDue) return null
  return (
    <TwoStepSetupPrompt en={locale === 'en'} email="" needsEmailVerify={false} onDone={() => setDue(false)} />
  )
}
