/*
 * Fills a screen that has no accounts with an explanation and, where the caller allows it, a
 * button to connect.
 */
import { Plug } from 'lucide-react'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'

interface NoAccountsProps {
  /** Something else has the screen's one filled button. */
  isQuiet: boolean
  busy: boolean
  /** Connects Instagram; missing for whoever cannot. */
  onConnect?: () => void
}

export function NoAccounts({ isQuiet, busy, onConnect }: NoAccountsProps) {
  const t = useDictionary()
  // Without onConnect the action is undefined, so the text stands without a button. A quiet one is
  // only outlined, and it shows as working while busy.
  return (
    <EmptyState
      icon={<Plug />}
      title={t('empty.accountsTitle')}
      body={t('empty.accountsBody')}
      action={
        onConnect && (
          <WorkingButton variant={isQuiet ? 'outline' : 'default'} working={busy} onClick={onConnect}>
            {t('empty.discoverCta')}
          </WorkingButton>
        )
      }
    />
  )
}
