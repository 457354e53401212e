/*
 * Hands the service its three background jobs and one signed-in POST address, which passes a video
 * on slice by slice: headers name the post and the range, and the body carries the bytes.
 */
import { checked } from '#core/operations/checked.ts'
import { VIDEO_RELAY_CHUNK_BYTES, VIDEO_RELAY_ROUTE } from '#posts/publish/video-upload.ts'
import type { Handlers, SignedInCall } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { readBody } from '#service/http/body.ts'
import { followUpJob } from './deliver.ts'
import { relaySlice } from './inputs.ts'
import { plannedPostJob } from './planned.ts'
import { shareRingJob } from './share-result.ts'
import { relayVideoSlice } from './video.ts'

async function relay({ actor, request }: SignedInCall): Promise<Response> {
  // A missing header becomes an empty string, so relaySlice judges it like any other input instead
  // of meeting null.
  const header = (name: string) => request.headers.get(`x-pelora-${name}`) ?? ''
  const { postId, ...range } = checked(relaySlice)({
    postId: header('post'),
    start: header('start'),
    end: header('end'),
  })
  await relayVideoSlice(actor, postId, range, await readBody(request, VIDEO_RELAY_CHUNK_BYTES))
  return json({ ok: true })
}

export const handlers: Handlers = {
  jobs: [plannedPostJob, followUpJob, shareRingJob],
  addresses: [{ host: 'sites', method: 'POST', path: VIDEO_RELAY_ROUTE, guard: 'signedIn', answer: relay }],
}
