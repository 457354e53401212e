import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { AccountSection } from '#accounts/account/AccountSection.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { LoadError } from '#core/ui/status/LoadError.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CARD_TEXTS } from './card-texts.ts'
import { CodesView, OffView, OnView, SetupView } from './CardViews.tsx'
import { twoStepStatusQuery } from './queries.ts'
import { backupCodesIn, isAccepted, refusalIn, setupIn, ssoRequest } from './sso.ts'
import type { TwoStepSetup } from './two-step.ts'

export function TwoStepVerificationCard() {
  const { title, description } = useTexts(CARD_TEXTS)
  return (
    <AccountSection title={title} description={description}>
      <CurrentView />
    </AccountSection>
  )
}

function CurrentView() {
  const texts = useTexts(CARD_TEXTS)
  const status = useQuery(twoStepStatusQuery())
  const [setup, setSetup] = useState<TwoStepSetup>()
  const [codes, setCodes] = useState<string[]>([])
  const [isBusy, setBusy] = useState(false)

  async function start() {
    setBusy(true)
    const answer = await ssoRequest('2fa/setup', {})
    setBusy(false)
    const started = setupIn(answer)
    setSetup(started)
    if (started) return
    toast.error(refusalIn(answer, texts.setupFailed))
    await status.refetch()
  }

  async function sendCode(path: '2fa/enable' | '2fa/disable', code: string, success: string) {
    setBusy(true)
    const answer = await ssoRequest(path, { code })
    if (isAccepted(answer)) {
      setCodes(backupCodesIn(answer))
      setSetup(undefined)
      toast.success(success)
    } else {
      toast.error(refusalIn(answer, answer.status ? texts.wrongCode : texts.noAnswer))
    }
    // Also after a failure: the answer may have been lost, or another tab was quicker.
    await status.refetch()
    setBusy(false)
  }

  // The codes are shown only once, so no failed read may take their place.
  if (codes.length) return <CodesView codes={codes} onSaved={() => setCodes([])} />
  if (status.isPending) return <Skeleton className="h-11" />
  if (setup && !status.data?.enabled) {
    return (
      <SetupView
        setup={setup}
        isBusy={isBusy}
        onCode={(code) => sendCode('2fa/enable', code, texts.turnedOn)}
      />
    )
  }
  if (status.isError) return <LoadError message={texts.statusFailed} onRetry={status.refetch} />
  if (!status.data.enabled) return <OffView isBusy={isBusy} onTurnOn={start} />
  return (
    <OnView
      backupLeft={status.data.backupLeft}
      isBusy={isBusy}
      onCode={(code) => sendCode('2fa/disable', code, texts.turnedOff)}
    />
  )
}
