/*
 * Keeps the items of a workspace's calendar plan and fills in whole campaigns from templates. A
 * campaign is checked in full before anything is written; then each of its steps becomes an item
 * through the same putPlanItem that single items use.
 */
import type { Locale } from '#core/config/locale.ts'
import type { Refused } from '#core/operations/answers.ts'
import { addDays, isDay, turkeyDay } from '#locale/dates.ts'
import { CAMPAIGN_PLAN_TEMPLATES } from '#planning/plan-items/campaign-plans.ts'
import type { CalendarPlanItem } from '#planning/plan-items/plan-item.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

interface Campaign {
  key: string
  start: string
  locale: Locale
}

const UNKNOWN_PLAN = { tr: 'Bu kampanya planı bulunamadı.', en: 'This campaign plan was not found.' }
const PAST_START = {
  tr: 'Başlangıç için bugünü ya da ileri bir günü seç.',
  en: 'Pick today or a later day as the start.',
}

const items = collection<CalendarPlanItem>('plan-item', { sortBy: (item) => item.day })

/** Earliest first. */
export const listPlanItems = (workspaceId: WorkspaceId) => items.list(workspaceId, { order: 'asc' })

/** An id that follows from what was asked for keeps a repeated request from adding the item twice. */
export const putPlanItem = (workspaceId: WorkspaceId, item: CalendarPlanItem) =>
  items.put(workspaceId, item.id, item)

export function removePlanItem(workspaceId: WorkspaceId, id: string): { ok: true } {
  items.remove(workspaceId, id)
  return { ok: true }
}

export function applyCampaignPlan(
  workspaceId: WorkspaceId,
  { key, start, locale }: Campaign,
  now = Date.now(),
): { ok: true; count: number } | Refused {
  const plan = CAMPAIGN_PLAN_TEMPLATES.find((known) => known.key === key)
  if (!plan) return { ok: false, message: UNKNOWN_PLAN[locale] }
  // isDay comes first because comparing strings orders only well-formed dates. Today is the day in
  // Turkey, and it is still allowed as a start.
  if (!isDay(start) || start < turkeyDay(now)) return { ok: false, message: PAST_START[locale] }
  // One transaction, so that a failure halfway does not leave part of a campaign in the calendar.
  transaction(() => {
    for (const step of plan.steps) {
      // step.day counts from the start: 3 with a start of 2027-03-02 gives 5 March and an id
      // ending in /2027-03-02/3. Applying the same plan from the same start writes over these
      // items, while another start adds a second set.
      putPlanItem(workspaceId, {
        id: `${key}/${start}/${step.day}`,
        title: step[locale],
        day: addDays(start, step.day),
        brief: locale === 'en' ? step.briefEn : step.briefTr,
      })
    }
  })
  // Counts the steps of the template, so a repeated request gets the same number although no item
  // is added.
  return { ok: true, count: plan.steps.length }
}
