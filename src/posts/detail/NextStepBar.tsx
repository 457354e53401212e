/*
 * Puts what the post needs next into a bar at the foot of the app shell, through a portal.
 * NextStepBar picks one component, in this order: a missing photo, a decision to make, unsaved
 * text, and last the stage of the post. The chosen component gets no props for this; it reads
 * usePostDetail itself, so bar and step follow the same post.
 */
import { Link } from '@tanstack/react-router'
import { Plug } from 'lucide-react'
import type { ComponentType } from 'react'
import { createPortal } from 'react-dom'
import { connectFrom } from '#connections/connect-from.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useShellFooterSlot } from '#core/ui/page/shell-footer-slot.ts'
import { formatWhen } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { useTapsOver } from '#posts/just-made.ts'
import { lacksPhoto } from '#posts/post.ts'
import { ShareButton, ShareStatus } from './accounts/ShareButton.tsx'
import { sameTargets } from './accounts/targets.ts'
import { AddPhoto } from './AddPhoto.tsx'
import { GenerateAgain, StartOver } from './AfterRejection.tsx'
import { listChanges, textsOf } from './own/own-changes.ts'
import { usePostDetail } from './post-detail.ts'
import type { PostStage } from './post-stage.ts'
import { ReviewButtons } from './review/ReviewButtons.tsx'
import { SaveText } from './text/SaveText.tsx'

const TEXTS = defineTexts({
  tr: {
    name: 'Sıradaki adım',
    plan: 'Planla',
    reconnect: 'Yeniden bağla',
    retry: 'Yeniden dene',
    oldText: 'Yazdığın henüz kaydedilmedi; plan eski metinle çıkar.',
  },
  en: {
    name: 'Next step',
    plan: 'Schedule',
    reconnect: 'Reconnect',
    retry: 'Try again',
    oldText: 'What you wrote is not saved yet; the old text would go out.',
  },
})

/**
 * A stage that is not listed has no step of its own, so the bar then appears only for a photo, a
 * decision or unsaved text.
 */
const NEXT_STEPS: Partial<Record<PostStage, ComponentType>> = {
  draft: ShareOrPlan,
  wished: PlanOrShare,
  failed: Remedy,
  rejected: GenerateOrStartOver,
}

/** Holds the next step. Where nothing waits for the reader, there is no bar. */
export function NextStepBar() {
  const { post, stage, review, targets, own, isToDecide, savesInBar } = usePostDetail()
  // Planning or sharing now would send out the stored text, so saving takes the place of the
  // stage's own step.
  const isPlanOld = savesInBar && listChanges(textsOf(own.changes)).length > 0
  // Other targets are a new wish, which only sharing or planning stores.
  const isOwnersTurn =
    review.approval === 'pending' && review.mustWait && sameTargets(targets, post.targets) && !isPlanOld
  // Governs only the share status above the buttons, and only while no unsaved text is reported
  // there.
  const canBeShared = !isToDecide && !lacksPhoto(post) && stage !== 'rejected'
  const ofStage = isPlanOld ? SaveText : NEXT_STEPS[stage]
  // The photo comes first: a post without one gets AddPhoto even when a decision or unsaved text
  // is waiting too.
  const NextStep = lacksPhoto(post) ? AddPhoto : isToDecide ? ReviewButtons : ofStage
  const { name, oldText } = useTexts(TEXTS)
  // Until areTapsOver is true, the buttons are dimmed and take no taps.
  const { areTapsOver, onPointerDown } = useTapsOver(post.id)
  const slot = useShellFooterSlot()
  // Has to stay below every hook call, since React needs the same hooks in the same order on each
  // render.
  if (!slot || !NextStep || isOwnersTurn) return null

  return createPortal(
    <section aria-label={name} className="ui-bottom-bar field" onPointerDown={onPointerDown}>
      <div className="page">
        {isPlanOld ? (
          <p role="status" className="mb-2 text-small font-medium">
            {oldText}
          </p>
        ) : (
          canBeShared && <ShareStatus />
        )}
        <div
          className={cx(
            'flex flex-wrap gap-2 *:flex-auto md:*:min-w-36 md:*:flex-none md:*:first:min-w-72',
            !areTapsOver && 'pointer-events-none opacity-50',
          )}
        >
          <NextStep />
        </div>
      </div>
    </section>,
    slot,
  )
}

function ShareOrPlan() {
  const { schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  return (
    <>
      <ShareButton />
      <Button variant="outline" disabled={busy} onClick={() => schedule.setOpen(true)}>
        {texts.plan}
      </Button>
    </>
  )
}

/**
 * The reverse of ShareOrPlan: with a time already wished for, planning is the main button and
 * sharing the outlined one.
 */
function PlanOrShare() {
  const { schedule, busy, now } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()

  // Chooses the wished time before opening, so that the planner starts from it.
  function planForWish() {
    schedule.choose(schedule.wish)
    schedule.setOpen(true)
  }

  return (
    <>
      <Button disabled={busy} onClick={planForWish}>
        {texts.plan} · {formatWhen(schedule.wish, locale, now)}
      </Button>
      <ShareButton variant="outline" />
    </>
  )
}

function GenerateOrStartOver() {
  return (
    <>
      <GenerateAgain />
      <StartOver />
    </>
  )
}

function Remedy() {
  const { post, targets, accounts, prepare } = usePostDetail()
  const texts = useTexts(TEXTS)
  // isBroken is handed over without its object, so it must not depend on `this`. With no targets
  // at all, `every` is true and the retry button below is disabled.
  const noneWorks = targets.every(accounts.isBroken)
  // Take two targets and a reader who may connect. One broken: reconnect, and share beside it.
  // Both broken: reconnect alone. None broken: retry. A reader who may not connect gets retry in
  // each case, disabled when both are broken.
  if (!accounts.mayConnect || !targets.some(accounts.isBroken))
    return <ShareButton label={texts.retry} disabled={noneWorks} />
  return (
    <>
      <Button asChild>
        <Link {...connectFrom(post.id)} onClick={() => prepare()}>
          <Plug /> {texts.reconnect}
        </Link>
      </Button>
      {!noneWorks && <ShareButton variant="outline" />}
    </>
  )
}
