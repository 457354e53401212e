import { isDevHost, MAKER_DOMAIN, originOf } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Address, Call, Handlers, OpenAddress } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { UNREADABLE } from '#service/http/body.ts'
import { findAsset } from '#service/media/assets.ts'
import { serveAsset } from '#service/media/serve-asset.ts'
import { allCopiesPage, copyPage } from './copies-page.ts'
import { copies } from './copies.ts'
import { receivePart } from './uploads.ts'

const NO_SUCH_PICTURE = { tr: 'Görsel bulunamadı.', en: 'Picture not found.' }

function showAll({ locale }: Call): Response {
  const all = copies.everyone().map(({ value }) => value)
  return allCopiesPage(all, locale)
}

function showCopy({ params: { id = '' }, locale }: Call): Response {
  return copyPage(copies.findByKey(id)?.value, locale)
}

function showPicture({ params: { id = '' }, request }: Call): Promise<Response> {
  const found = copies.findByKey(id)
  const picture = found && findAsset(found.owner, found.value.pictureId)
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
  const range = readContentRange(request.headers.get('content-range'))
  const { copyId } = await receivePart(id, range, request.body?.values({ preventCancel: true }) ?? [])
  return copyId ? json({ id: copyId }, 201) : json({}, 206)
}

const address = (method: Address['method'], path: string, answer: OpenAddress['answer']): Address => ({
  host: 'sandbox',
  devOnly: true,
  method,
  path,
  guard: 'open',
  answer,
})

export const handlers: Handlers = {
  addresses: [
    address('GET', '/', showAll),
    address('GET', '/copies/:id', showCopy),
    address('GET', '/copies/:id/picture', showPicture),
    address('PUT', '/uploads/:id', takeVideo),
  ],
  report: () => (isDevHost(MAKER_DOMAIN) ? [`What was published can be seen at ${originOf('sandbox')}`] : []),
}
