import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { isUnanswered } from '#core/errors/failure-text.ts'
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
    // The service takes the same message once, so after a lost answer it is safe to ask again.
    retry: (failures, error) => failures < 1 && isUnanswered(error),
  })
