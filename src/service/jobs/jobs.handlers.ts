/*
 * Lets a signed-in client ask for the status of a job by its id.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { Handlers } from '#service/feature.ts'
import { signedInAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { jobStatus } from './jobs.ts'

export const handlers: Handlers = {
  addresses: [
    signedInAddress('GET', '/api/jobs/:id', ({ actor, params: { id = '' } }) => {
      // A job may be kept under the user or the workspace; an id found under neither gives a 404.
      const status = jobStatus(actor.userId, id) ?? jobStatus(actor.workspaceId, id)
      if (!status) throw new Refusal({ tr: 'İşlem bulunamadı.', en: 'Job not found.' }, 404)
      return json(status)
    }),
  ],
}
