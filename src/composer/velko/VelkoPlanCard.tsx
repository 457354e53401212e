/*
 * Shows a plan as its summary followed by the parts it contains, each with its own approval
 * button. A part that the plan lacks is left out, and an empty `shares` counts as lacking. No
 * state is kept here: the done steps come in with `view`, and approvals go straight up to the
 * parent.
 */
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { ApproveStep } from './ApproveStep.tsx'
import type { VelkoPlanView, VelkoStep } from './velko-plan.ts'

/**
 * These names must match those of `ApproveStep`, because the card spreads its props into each
 * step.
 */
interface VelkoPlanCardProps {
  view: VelkoPlanView
  onApproved: (planId: string, step: VelkoStep) => void
}

/** Its own words are Turkish in both languages. */
export function VelkoPlanCard(props: VelkoPlanCardProps) {
  // All `shares` stand under one button, so a single approval covers the whole list. The discount
  // goes through `Boolean` because React would print a bare 0: 15 adds " · %15 indirim", 0 adds
  // nothing.
  const { summary, tarvik, shares, ads, radar } = props.view.plan
  return (
    <section ref={bringIntoView} lang="tr" className="grid grid-cols-1 gap-3 text-small wrap-anywhere">
      <p role="status" className="font-semibold">
        {summary}
      </p>
      {tarvik && (
        <ApproveStep {...props} step="tarvik" label="Ürün taslağını onayla" doneLabel="Ürün taslağı hazır">
          <p>
            Ardena: {tarvik.productName}
            {Boolean(tarvik.discountPercent) && ` · %${tarvik.discountPercent} indirim`}
          </p>
        </ApproveStep>
      )}
      {shares.length > 0 && (
        <ApproveStep
          {...props}
          step="share"
          label="Paylaşım taslağını kaydet"
          doneLabel="Paylaşım taslağı hazır"
        >
          {shares.map(({ when, caption }, place) => (
            <p key={place} translate="no" className="whitespace-pre-line">
              {when && <b>{when} · </b>}
              {caption}
            </p>
          ))}
        </ApproveStep>
      )}
      {ads && <ApproveStep {...props} step="ads" label={`${ads.name}: reklam taslağı`} />}
      {radar && (
        <ApproveStep {...props} step="radar" label="Takvime not ekle" doneLabel="Takvime not düşüldü">
          <p>{radar.title}</p>
        </ApproveStep>
      )}
      <p className="text-soft">Onaylamadan paylaşım, fiyat ya da reklam harcaması olmaz.</p>
    </section>
  )
}
