import { getRequestHeader } from '@tanstack/react-start/server'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { open } from '#core/operations/guards.ts'
import { readDeletionStatus, sellerFor } from '#service/legal/company.ts'
import { keepContactMessage } from '#service/support/contact.ts'
import { DELETION_CODE_LENGTH } from './deletion-code.ts'

export const getDataDeletionStatus = open()
  .validator(checked(z.string().max(DELETION_CODE_LENGTH)))
  .handler(({ data }) => readDeletionStatus(data))

/** The service checks the lengths, with a sentence for each. */
export const sendContactMessage = open({ method: 'POST' })
  .validator(
    checked(z.object({ name: z.string().trim(), email: z.string().trim(), message: z.string().trim() })),
  )
  .handler(({ data }) => keepContactMessage(getRequestHeader('x-client-ip') ?? '', data))

/** The hosted server knows the caller by this field alone, so cookies do not count here either. */
export const getSellerDetails = open()
  .validator(
    checked(
      z.object({
        bearer: z
          .string()
          .regex(/^[!-~]{1,512}$/)
          .optional(),
      }),
    ),
  )
  .handler(({ data }) =>
    sellerFor(new Headers(data.bearer ? { authorization: `Bearer ${data.bearer}` } : {})),
  )
