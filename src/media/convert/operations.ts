/*
 * Lets a signed-in user have a HEIC photo converted on the server. The workspace id comes from the
 * caller's context and not from the data sent, so a request cannot name another one.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { convertHeic } from '#service/media/heic.ts'

export const convertHeicToServer = signedIn({ method: 'POST' })
  .validator(checked(z.object({ dataUrl: z.string() })))
  .handler(({ context, data }) => convertHeic(context.actor.workspaceId, data.dataUrl))

export const takeFiles = [convertHeicToServer]
