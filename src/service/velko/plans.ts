/*
 * Turns a typed request into a stored plan, then carries out its steps one at a time as they are
 * approved. createPlan saves what makePlan returns under a fresh id; openPlan and approveStep find
 * it again by workspace and id, or refuse with a 404. The plan's approved list is the shared
 * state: approveStep checks it before acting and adds the step once the work is done.
 */
import { randomUUID } from 'node:crypto'
import { hasStep, type VelkoPlan, type VelkoStep } from '#composer/velko/velko-plan.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { adDraftPath } from '#service/family/ad-draft.ts'
import { putPlanItem } from '#service/planning/plan-items.ts'
import { addCardDraft } from '#service/posts/picture-draft.ts'
import { cards, saveCards } from '#service/products/cards.ts'
import { waitFor } from '#service/products/shown-cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { type FullPlan, makePlan } from './make-plan.ts'

interface StoredPlan extends FullPlan {
  id: string
  createdAt: string
  approved: VelkoStep[]
}

const PLANS_KEPT = 200

const NOT_HEARD = {
  tr: 'Ses kaydı bu kurulumda dinlenemiyor. Aşağıya yazabilirsin.',
  en: "Recordings can't be heard here. You can type below.",
}
const NO_SUCH_PLAN = {
  tr: 'Bu plan bulunamadı. İstediğini Velko’ya yeniden söyle.',
  en: 'This plan was not found. Tell Velko again what you want.',
}
const NO_SUCH_STEP = { tr: 'Bu planda böyle bir adım yok.', en: 'This plan has no such step.' }

const plans = collection<StoredPlan>('velko-plan', {
  sortBy: (plan) => plan.createdAt,
  defaults: { discountDays: [] },
})

function requirePlan(workspaceId: WorkspaceId, id: string): StoredPlan {
  const stored = plans.get(workspaceId, id)
  if (!stored) throw new Refusal(NO_SUCH_PLAN, 404)
  return stored
}

export async function createPlan(
  actor: Actor,
  order: { text: string } | { audioBase64: string },
  now = Date.now(),
): Promise<{ id: string; plan: VelkoPlan }> {
  // A recording is refused before makePlan runs, so nothing is stored for it.
  if (!('text' in order)) throw new Refusal(NOT_HEARD)
  const id = randomUUID()
  const made = await makePlan(actor, order.text, now)
  plans.put(actor.workspaceId, id, { ...made, id, createdAt: new Date(now).toISOString(), approved: [] })
  plans.keepLatest(actor.workspaceId, PLANS_KEPT)
  return { id, plan: made.plan }
}

export function openPlan(workspaceId: WorkspaceId, id: string): { plan: VelkoPlan; approved: VelkoStep[] } {
  const { plan, approved } = requirePlan(workspaceId, id)
  return { plan, approved }
}

/**
 * With 10 percent and two days this gives discountOn with both days set to 10. Without days it
 * gives discountPercent 10, tied to no day.
 */
function discountOf({ plan, discountDays }: StoredPlan) {
  const percent = plan.tarvik?.discountPercent
  const discountOn = Object.fromEntries(discountDays.map((day) => [day, percent!]))
  return discountDays.length > 0 ? { discountOn } : { discountPercent: percent }
}

/** Each step is carried out once, however often it is approved. */
export async function approveStep(
  actor: Actor,
  id: string,
  step: VelkoStep,
): Promise<{ already: boolean; ref?: string }> {
  const { workspaceId, locale } = actor
  const before = requirePlan(workspaceId, id)
  if (!hasStep(before.plan, step)) throw new Refusal(NO_SUCH_STEP)
  const card = cards.get(workspaceId, before.cardId ?? '')
  // Empty for a share that is already approved, so repeating the approval adds no drafts.
  const shares = step === 'share' && !before.approved.includes(step) ? before.plan.shares : []
  await Promise.all(
    shares.map(({ caption }, place) => {
      // Built from plan id and position, so a retry after a partial failure names the same drafts
      // again.
      const key = `velko/${id}/${place}`
      const at = before.times[place] ?? undefined
      return addCardDraft(actor, { key, title: before.productName, caption, at }, card)
    }),
  )

  // Read again because another approval may have been stored during the await. Writing back the
  // earlier copy would drop that step from approved. No await follows, so nothing gets in between
  // this read and the put.
  const stored = requirePlan(workspaceId, id)
  const { plan, productName: name, noteDay, approved } = stored
  const already = approved.includes(step)
  if (!already)
    transaction(() => {
      if (step === 'tarvik')
        saveCards(workspaceId, [{ id: card?.id, name, ...discountOf(stored) }], { waitsFor: waitFor(actor) })
      if (step === 'radar')
        putPlanItem(workspaceId, { id: `velko/${id}`, title: plan.radar!.title, day: noteDay, brief: '' })
      plans.put(workspaceId, id, { ...stored, approved: [...approved, step] })
    })
  // For ads the path is returned on repeated approvals too, by card id or, without a card, by
  // product name.
  if (step !== 'ads') return { already }
  return { already, ref: adDraftPath(card ? { urun: card.id } : { signal: name }, locale) }
}
