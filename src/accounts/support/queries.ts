/*
 * Turns a draft from the form into the request that the operation takes, and describes how it is
 * sent.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { sendSupportRequest } from './operations.ts'
import type { SupportDraft } from './support-request.ts'

export const supportRequestMutation = () =>
  mutationOptions({
    // The file becomes a data address just before sending, and a missing one becomes an empty
    // string. A retry runs all of this again, including the reading of the file.
    mutationFn: async ({ subject, message, screenshot }: SupportDraft) =>
      sendSupportRequest({
        data: {
          subject: subject.trim(),
          message: message.trim(),
          screenshot: screenshot ? await readBlobAsDataUrl(screenshot) : '',
        },
      }),
    retry: retryIfLost,
  })
