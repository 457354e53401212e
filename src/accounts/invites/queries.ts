/*
 * Shares one cached referral between the card and the nudge, fresh for a minute.
 */
import { queryOptions } from '@tanstack/react-query'
import { getReferral } from './operations.ts'

export const referralQuery = () =>
  queryOptions({ queryKey: ['referral'], queryFn: () => getReferral(), staleTime: 60_000 })
