/*
 * Connects the plan items to the query cache. The list declares that it shows the topic
 * `planItems` and both mutations that they change it, which is how a change is tied to the list.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { applyCampaignPlan, listCalendarItems, removeCalendarItem } from './operations.ts'

/**
 * Merges the topic into the shared interface, next to the code that uses it.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    planItems: true
  }
}

export const calendarItemsQuery = () =>
  queryOptions({
    queryKey: ['calendar-items'],
    meta: { shows: ['planItems'] },
    queryFn: () => listCalendarItems(),
  })

export const applyCampaignMutation = () =>
  mutationOptions({
    // The type is taken from the operation, so it follows its validator.
    mutationFn: (data: Parameters<typeof applyCampaignPlan>[0]['data']) => applyCampaignPlan({ data }),
    meta: { changes: ['planItems'] },
    retry: retryIfLost,
  })

export const removeCalendarItemMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => removeCalendarItem({ data: { id } }),
    meta: { changes: ['planItems'] },
    retry: retryIfLost,
  })
