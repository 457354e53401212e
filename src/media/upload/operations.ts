/*
 * Answers what the browser asks around an upload: what this workspace can do, the registering of a
 * finished file, and a download link for one. Each handler runs behind `signedIn` and takes the
 * workspace from its `context`, not from the data sent. The two POST calls have their input
 * checked before the handler sees it.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { linkToUpload } from '#service/media/file-links.ts'
import { registerUpload } from '#service/media/uploads.ts'
import { canSeePhotos, hasProvider } from '#service/writer/ask.ts'
import { UPLOAD_KINDS, type UploadConfig } from './upload.ts'

export const getUploadConfig = signedIn().handler(({ context }): UploadConfig => ({
  blob: true,
  vision: canSeePhotos(context.actor.workspaceId),
  writes: hasProvider(context.actor.workspaceId),
}))

export const registerMediaUpload = signedIn({ method: 'POST' })
  .validator(checked(z.object({ url: z.string(), pathname: z.string(), kind: z.enum(UPLOAD_KINDS) })))
  .handler(({ context, data }) => registerUpload(context.actor.workspaceId, data.pathname, data.kind))

/** An address that downloads a finished upload under this name, also where nobody is signed in. */
export const createFileLink = signedIn({ method: 'POST' })
  .validator(checked(z.object({ url: z.string().max(2000), name: z.string().min(1).max(200) })))
  .handler(({ context, data }) => linkToUpload(context.actor.workspaceId, data))
