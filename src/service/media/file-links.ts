/*
 * Gives a finished upload an address that works without a session. `linkToUpload` puts the file
 * and its name behind a ticket, and `serveLinkedFile` trades the token for the file as a download.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { tickets } from '#service/store/tickets.ts'
import type { Asset } from './assets.ts'
import { NO_SUCH_FILE, serveAsset } from './serve-asset.ts'
import { finishedUpload } from './uploads.ts'

/** For the phone app's page, which has the phone's browser download what it cannot. Nobody is signed in there. */
const links = tickets<{ file: Asset; name: string }>('file-link', 10 * 60_000, { needsSession: false })

export const FILE_LINK_PATH = '/api/files'

export function linkToUpload(owner: WorkspaceId, { url, name }: { url: string; name: string }) {
  // The id is the last name before the ending: `/api/media/abc.jpg` gives `abc`.
  const file = finishedUpload(owner, /(?<![\w-])([\w-]+)\.\w+$/.exec(url)?.[1] ?? '')
  if (!file) throw new Refusal(NO_SUCH_FILE, 404)
  return { path: `${FILE_LINK_PATH}/${links.issue(owner, { file, name })}` }
}

export async function serveLinkedFile(token: string, request: Request): Promise<Response> {
  const link = links.read(token)
  if (!link) throw new Refusal(NO_SUCH_FILE, 404)
  const answer = await serveAsset(link.file, request)
  // Percent-encoded, since a header takes no letters beyond Latin-1: `kış.jpg` becomes
  // `k%C4%B1%C5%9F.jpg`.
  answer.headers.set('content-disposition', `attachment; filename*=UTF-8''${encodeURIComponent(link.name)}`)
  // Replaces the year of caching that `serveAsset` sets.
  answer.headers.set('cache-control', 'no-store')
  return answer
}
