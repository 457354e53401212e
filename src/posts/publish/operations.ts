import { createServerFn } from '@tanstack/react-start'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/publishing/inputs.ts'
import * as actions from '#service/publishing/post-actions.ts'
import * as publishing from '#service/publishing/publish.ts'
import * as video from '#service/publishing/video.ts'

export const publishPostDirect = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.directPublish))
  .handler(({ context, data }) => publishing.publishPostDirect(context.actor, data))

export const publishPostNow = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.publishNow))
  .handler(({ context, data }) => publishing.publishPostNow(context.actor, data))

export const repostToPlatforms = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.repost))
  .handler(({ context, data }) => publishing.repostToPlatforms(context.actor, data))

export const applyPostAction = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.postAction))
  .handler(({ context, data }) => actions.applyPostAction(context.actor, data))

export const getTikTokCreatorInfo = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => video.getTikTokCreatorInfo(context.actor))

export const startVideoUpload = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.videoUpload))
  .handler(({ context, data }) => video.startVideoUpload(context.actor, data))

export const reportVideoUpload = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.videoReport))
  .handler(({ context, data }) => video.reportVideoUpload(context.actor, data))
