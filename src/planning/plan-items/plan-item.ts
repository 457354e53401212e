/** An idea for a post on a day. It stays until it is removed, also when its day has passed. */
export interface CalendarPlanItem {
  id: string
  title: string
  day: string
  /** The hint for the composer; may be empty. */
  brief: string
}

/** The list of them, on the calendar's page. */
export const PLAN_ITEMS_ID = 'plan-items'
