/*
 * Caches release access under one fixed key and treats it as fresh for ten minutes (600,000 ms).
 */
import { queryOptions } from '@tanstack/react-query'
import { getReleaseAccess } from './operations.ts'

export const releaseAccessQuery = () =>
  queryOptions({ queryKey: ['release-access'], queryFn: () => getReleaseAccess(), staleTime: 600_000 })
