import { Refusal } from '#core/operations/refusal.ts'
import type { Handlers } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { jobStatus } from './jobs.ts'

export const handlers: Handlers = {
  addresses: [
    {
      host: 'sites',
      method: 'GET',
      path: '/api/jobs/:id',
      guard: 'signedIn',
      answer({ actor, params: { id = '' } }) {
        const status = jobStatus(actor.userId, id) ?? jobStatus(actor.workspaceId, id)
        if (!status) throw new Refusal({ tr: 'İşlem bulunamadı.', en: 'Job not found.' }, 404)
        return json(status)
      },
    },
  ],
}
