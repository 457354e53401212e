/*
 * Keeps the sign-in options under one key and counts them as fresh for five minutes.
 */
import { queryOptions } from '@tanstack/react-query'
import { getSignInOptions } from './operations.ts'

export const signInOptionsQuery = () =>
  queryOptions({ queryKey: ['sign-in-options'], queryFn: () => getSignInOptions(), staleTime: 5 * 60_000 })
