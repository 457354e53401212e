/*
 * Receives a support request from a signed-in person, checks its shape and hands it to the service
 * together with the actor.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { keepSupportRequest } from '#service/support/support.ts'
import { MESSAGE_LENGTH, SUBJECT_LENGTH } from './support-request.ts'

/**
 * Trimming comes before the lengths are measured, so a message of eight spaces counts as 0 and is
 * refused. An empty screenshot passes, for it stands for no picture.
 */
export const sendSupportRequest = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        subject: z.string().trim().min(SUBJECT_LENGTH.min).max(SUBJECT_LENGTH.max),
        message: z.string().trim().min(MESSAGE_LENGTH.min).max(MESSAGE_LENGTH.max),
        screenshot: z.string(),
      }),
    ),
  )
  .handler(({ context, data }) => keepSupportRequest(context.actor, data))

export const takeFiles = [sendSupportRequest]
