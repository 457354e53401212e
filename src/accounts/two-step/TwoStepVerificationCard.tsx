/*
 * Shows the two-step section of the account and picks the view that fits. Fresh codes come first,
 * then a setup that is still open, and only then the status from the query, which tells on from
 * off. Turning on leaves its answer in the change object, and that answer holds the codes in view
 * until the user ends the setup.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { AccountSection } from '#accounts/account/AccountSection.tsx'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CARD_TEXTS } from './card-texts.ts'
import { CodesView, OffView, OnView, SetupView, UnseenCodesView } from './CardViews.tsx'
import { startSetupMutation, turnOffMutation, turnOnMutation, twoStepStatusQuery } from './queries.ts'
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
  const starting = useChange(startSetupMutation(texts), { onDone: setSetup })
  const turningOn = useChange(turnOnMutation(texts), {
    quiet: true,
    // An empty list gets no toast, because UnseenCodesView then tells what happened.
    onDone: (codes) => codes.length > 0 && toast.success(texts.turnedOn),
  })
  const turningOff = useChange(turnOffMutation(texts), {
    quiet: true,
    onDone: () => toast.success(texts.turnedOff),
  })

  // Clears the setup and both changes together. A kept answer would hold the codes view in place,
  // and a kept setup with an enabled status would bring up UnseenCodesView. Afterwards the status
  // alone decides.
  function endSetup() {
    setSetup(undefined)
    turningOn.reset()
    turningOff.reset()
  }

  // The codes are shown only once, so no failed read may take their place.
  const codes = turningOn.answer
  // Undefined means no answer yet. An empty list fails this test too, but as a truthy array it is
  // caught by the next one.
  if (codes?.length) return <CodesView codes={codes} onSaved={endSetup} />
  // The second half covers a setup still open here while the status already reads enabled, as when
  // the answer to the code got lost.
  if (codes || (setup && status.data?.enabled)) return <UnseenCodesView onRead={endSetup} />
  if (setup) return <SetupView setup={setup} change={turningOn} />

  // A status that could not be read again may be the opposite of what is so.
  const reading = { ...status, data: status.isError ? undefined : status.data }
  return (
    <Loaded query={reading} failed={texts.statusFailed} waiting={<Skeleton className="h-11" />}>
      {({ enabled, backupLeft }) =>
        enabled ? (
          <OnView backupLeft={backupLeft} change={turningOff} />
        ) : (
          <OffView isBusy={starting.isPending} onTurnOn={() => starting.send()} />
        )
      }
    </Loaded>
  )
}
