/*
 * Wraps the deletion status read and the contact send as TanStack Query options. An empty code
 * keeps the status query from fetching by itself, and retryIfLost decides whether a failed send is
 * repeated.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { ContactMessage } from './contact/contact-message.ts'
import { getDataDeletionStatus, sendContactMessage } from './operations.ts'

export const deletionStatusQuery = (code: string) =>
  queryOptions({
    queryKey: ['data-deletion', code],
    queryFn: () => getDataDeletionStatus({ data: code }),
    enabled: code !== '',
  })

export const contactMessageMutation = () =>
  mutationOptions({
    mutationFn: (data: ContactMessage) => sendContactMessage({ data }),
    retry: retryIfLost,
  })
