/*
 * Keeps the upload settings under one key and counts them fresh for ten minutes.
 */
import { queryOptions } from '@tanstack/react-query'
import { getUploadConfig } from './operations.ts'

export const uploadConfigQuery = () =>
  queryOptions({
    queryKey: ['upload-config'],
    meta: { shows: ['ownKeys'] },
    queryFn: () => getUploadConfig(),
    staleTime: 10 * 60_000,
  })
