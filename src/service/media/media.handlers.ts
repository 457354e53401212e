/*
 * Ties the HTTP addresses of media to the functions that do the work: tickets and parts of
 * uploads, HEIC conversion, and the serving of files. At the signed-in addresses the workspace
 * comes from the actor, never from the request. The link address has no actor; there the token
 * alone leads to the file.
 */
import { z } from 'zod'
import { Refusal } from '#core/operations/refusal.ts'
import { HEIC_ROUTE, HEIC_SERVER_MAX_BYTES } from '#media/convert/heic-route.ts'
import { UPLOAD_TOKEN_ROUTE } from '#media/upload/upload.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress, signedInAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { readJson } from '#service/http/body.ts'
import { shopOwnedBy } from '#service/store/owner.ts'
import { findAsset } from './assets.ts'
import { FILE_LINK_PATH, serveLinkedFile } from './file-links.ts'
import { removeFilesOf } from './files.ts'
import { convertHeic } from './heic.ts'
import { NO_SUCH_FILE, serveAsset } from './serve-asset.ts'
import { forgetUpload, issueTicket, takePart } from './uploads.ts'

/**
 * `clientPayload` is JSON inside a JSON string; `issueTicket` parses and checks it.
 */
const TICKET_REQUEST = z.object({ pathname: z.string(), clientPayload: z.string(), multipart: z.boolean() })
const HEIC_REQUEST = z.object({ dataUrl: z.string() })
/** Base64 makes a photo a third longer. */
const HEIC_REQUEST_BYTES = HEIC_SERVER_MAX_BYTES * 1.5

export const handlers: Handlers = {
  jobs: [forgetUpload],
  // Removes the whole media folder of the shop at once, with it the files of unfinished uploads.
  forget: (userId) => removeFilesOf(shopOwnedBy(userId)),
  addresses: [
    signedInAddress('POST', UPLOAD_TOKEN_ROUTE, async ({ actor, request }) =>
      json(issueTicket(actor.workspaceId, await readJson(request, TICKET_REQUEST), request.url)),
    ),
    signedInAddress(
      'PUT',
      `${UPLOAD_TOKEN_ROUTE}/:token/:part`,
      async ({ actor, request, params: { token = '', part } }) =>
        json(await takePart(actor.workspaceId, token, Number(part), request)),
    ),
    signedInAddress('POST', HEIC_ROUTE, async ({ actor, request }) => {
      // Base64 takes 4/3 of the photo's bytes, and the rest of the factor 1.5 leaves room for the
      // JSON around it. The exact limit is checked in `convertHeic`, after decoding.
      const { dataUrl } = await readJson(request, HEIC_REQUEST, HEIC_REQUEST_BYTES)
      return json({ ok: true, dataUrl: await convertHeic(actor.workspaceId, dataUrl) })
    }),
    openAddress('GET', `${FILE_LINK_PATH}/:token`, ({ params: { token = '' }, request }) =>
      serveLinkedFile(token, request),
    ),
    signedInAddress(
      'GET',
      '/api/media/:id.:ext',
      async ({ actor, request, params: { id = '', ext = '' } }) => {
        const asset = findAsset(actor.workspaceId, id)
        // `.JPEG` and `.jpg` both find a file kept as `jpg`. An unknown id has no `ext`, which
        // equals no string, so it gets the same 404 as a wrong ending.
        if (asset?.ext !== ext.toLowerCase().replace('jpeg', 'jpg')) throw new Refusal(NO_SUCH_FILE, 404)
        return serveAsset(asset, request)
      },
    ),
  ],
}
