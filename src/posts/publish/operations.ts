/*
 * Exposes the publishing service to the client as operations for a signed-in user. Each call goes
 * through `signedIn`, then its handler passes `context.actor` as the first argument to a service
 * function and returns what that function returns. The calls that carry data are POST requests,
 * and `checked` wraps their input schema as the validator. The handlers hold no rules of their
 * own, so a change of behaviour belongs in the service modules.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/publishing/inputs.ts'
import * as actions from '#service/publishing/post-actions.ts'
import * as publishing from '#service/publishing/publish.ts'
import * as video from '#service/publishing/video.ts'

export const publishPostDirect = signedIn({ method: 'POST' })
  .validator(checked(input.directPublish))
  .handler(({ context, data }) => publishing.publishPostDirect(context.actor, data))

export const publishPostNow = signedIn({ method: 'POST' })
  .validator(checked(input.publishNow))
  .handler(({ context, data }) => publishing.publishPostNow(context.actor, data))

export const repostToPlatforms = signedIn({ method: 'POST' })
  .validator(checked(input.repost))
  .handler(({ context, data }) => publishing.repostToPlatforms(context.actor, data))

export const applyPostAction = signedIn({ method: 'POST' })
  .validator(checked(input.postAction))
  .handler(({ context, data }) => actions.applyPostAction(context.actor, data))

/**
 * Takes no input, so there is neither a validator nor a `data` argument; the actor alone decides
 * whose information is read.
 */
export const getTikTokCreatorInfo = signedIn().handler(({ context }) =>
  video.getTikTokCreatorInfo(context.actor),
)

export const startVideoUpload = signedIn({ method: 'POST' })
  .validator(checked(input.videoUpload))
  .handler(({ context, data }) => video.startVideoUpload(context.actor, data))

export const reportVideoUpload = signedIn({ method: 'POST' })
  .validator(checked(input.videoReport))
  .handler(({ context, data }) => video.reportVideoUpload(context.actor, data))
