/*
 * Serves the sandbox's published posts and their pictures, makes a hidden video public, and
 * receives video uploads. Its pages cross workspaces: a copy is found by its id alone, and the
 * search also yields its owner, which later reads and writes need. Uploads take another path,
 * through receivePart, which tells whether a copy has come of the part.
 */
import { isDevHost, MAKER_DOMAIN, originOf } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { everyConnection } from '#service/connections/connections.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { json, redirectTo } from '#service/http/answers.ts'
import { UNREADABLE } from '#service/http/body.ts'
import { findAsset } from '#service/media/assets.ts'
import { serveAsset } from '#service/media/serve-asset.ts'
import { followersOn, hasAudience } from './audience.ts'
import { commentsOf } from './comments.ts'
import { allCopiesPage, copyPage } from './copies-page.ts'
import { copies, picturesOf } from './copies.ts'
import { receivePart } from './uploads.ts'

const NO_SUCH_PICTURE = { tr: 'Görsel bulunamadı.', en: 'Picture not found.' }

function showAll({ locale }: Call): Response {
  const all = copies.everyone().map(({ value }) => value)
  // Accounts on platforms without an audience are dropped. Followers stay undefined where no count
  // has been set yet, which leaves the field empty.
  const accounts = everyConnection()
    .filter(({ value }) => hasAudience(value))
    .map(({ owner, value }) => ({ ...value, followers: followersOn(owner, value, Date.now()) }))
  return allCopiesPage(all, accounts, locale)
}

/**
 * An unknown id is not refused: copyPage gets no copy and no comments, and answers its own 404
 * page.
 */
function showCopy({ params: { id = '' }, locale }: Call): Response {
  const found = copies.findByKey(id)
  return copyPage(found?.value, found ? commentsOf(found.owner, id) : [], locale)
}

function openVideo(call: Call): Response {
  const { id = '' } = call.params
  const found = copies.findByKey(id)
  if (!found) return showCopy(call)
  const { owner, value } = found
  // Both spreads are needed, or the other fields of the copy and of its video would be lost. A
  // copy without a video stays as it is, and the visitor is sent back to its page all the same.
  if (value.video) copies.put(owner, id, { ...value, video: { ...value.video, privacy: 'public' } })
  return redirectTo(`/copies/${id}?lang=${call.locale}`, 303)
}

function showPicture({ params: { id = '' }, url, request }: Call): Promise<Response> {
  const found = copies.findByKey(id)
  // Without an index the parameter is null, which Number turns into 0, the first picture. A word
  // gives NaN and a number past the end finds nothing; both end in the 404 below.
  const assetId = found && picturesOf(found.value)[Number(url.searchParams.get('index'))]
  const picture = assetId && findAsset(found.owner, assetId)
  if (!picture) throw new Refusal(NO_SUCH_PICTURE, 404)
  return serveAsset(picture, request)
}

function readContentRange(header: string | null) {
  if (header === null) return undefined
  const [, start, end, size] = /^bytes (\d+)-(\d+)\/(\d+)$/.exec(header) ?? []
  if (!size) throw new Refusal(UNREADABLE)
  return { start: Number(start), end: Number(end), size: Number(size) }
}

async function takeVideo({ params: { id = '' }, request }: Call): Promise<Response> {
  // Read before the body, so that a bad header is refused before receivePart is called.
  const range = readContentRange(request.headers.get('content-range'))
  // With preventCancel, leaving the loop over the body early does not cancel the request's stream.
  // A request without a body counts as no chunks.
  const { copyId } = await receivePart(id, range, request.body?.values({ preventCancel: true }) ?? [])
  // A copy id means that the video has become a post: 201 with its id. Otherwise 206 says that
  // only a part has been taken.
  return copyId ? json({ id: copyId }, 201) : json({}, 206)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/', showAll),
    sandboxAddress('GET', '/copies/:id', showCopy),
    sandboxAddress('GET', '/copies/:id/picture', showPicture),
    sandboxAddress('POST', '/copies/:id/open', openVideo),
    sandboxAddress('PUT', '/uploads/:id', takeVideo),
  ],
  report: () => (isDevHost(MAKER_DOMAIN) ? [`What was published can be seen at ${originOf('sandbox')}`] : []),
}
