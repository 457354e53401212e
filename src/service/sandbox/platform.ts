import { hasExpired } from '#connections/expiry.ts'
import { COMMENTS_SCOPE } from '#connections/scopes.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { noteUse } from '#service/accounts/shop-use.ts'
import { findConnection } from '#service/connections/connections.ts'
import { findAsset } from '#service/media/assets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { copies, newRemoteId, picturesOf, takePicture, type Copy, type Submission } from './copies.ts'
import { requireWithinLimits } from './limits.ts'

const NOT_CONNECTED = { tr: 'Bu hesap bağlı değil.', en: 'Account not connected.' }
const NOT_PROFESSIONAL = {
  tr: 'Instagram hesabı tanınmadı. Hesabı yeniden bağla.',
  en: 'Instagram account not recognised. Connect it again.',
}
const NO_PICTURE = {
  tr: 'Görsel bulunamadı. Görseli yeniden yükle.',
  en: 'Picture not found. Upload it again.',
}

/** The permission that the account once gave has run out or was taken back. */
export class AccessExpired extends Refusal {
  constructor(platform: PlatformId) {
    const name = platformDisplayName(platform)
    super(
      {
        tr: `${name} bağlantısının süresi doldu. Hesabı yeniden bağla.`,
        en: `${name} connection has expired. Connect it again.`,
      },
      401,
    )
  }
}

/** Whether a refusal with this sentence is past once the account is connected again. */
export const isForLackOfAccount = (platform: PlatformId, { tr }: Bilingual): boolean =>
  [NOT_CONNECTED, new AccessExpired(platform).sentence].some((sentence) => sentence.tr === tr)

export function requireAccess(workspaceId: WorkspaceId, platform: PlatformId): PlatformConnection {
  const account = findConnection(workspaceId, platform)
  if (!account?.oauth) throw new Refusal(NOT_CONNECTED)
  if (hasExpired(account)) throw new AccessExpired(platform)
  if (platform === 'instagram' && !account.professional) throw new Refusal(NOT_PROFESSIONAL)
  return account
}

/** The copy that a submission would become, with its own pictures. It is not published yet. */
export async function prepareCopy(workspaceId: WorkspaceId, submission: Submission): Promise<Copy> {
  const account = requireAccess(workspaceId, submission.platform)
  requireWithinLimits(submission)
  const pictures = picturesOf(submission).map((assetId) => findAsset(workspaceId, assetId))
  if (!pictures.every((picture) => picture !== undefined)) throw new Refusal(NO_PICTURE)
  const [pictureId, ...morePictureIds] = await Promise.all(
    pictures.map((picture) => takePicture(workspaceId, picture)),
  )

  return {
    ...submission,
    id: newRemoteId(),
    handle: account.handle,
    pictureId,
    morePictureIds,
    // A Story takes neither a place nor comments.
    place: submission.isStory ? undefined : submission.place,
    closeComments:
      submission.closeComments && !submission.isStory && account.publishScopes.includes(COMMENTS_SCOPE),
    publishedAt: new Date().toISOString(),
  }
}

/** Like a real platform, it publishes whatever it is sent, as often as it is sent. */
export async function publishCopy(workspaceId: WorkspaceId, submission: Submission): Promise<Copy> {
  const copy = await prepareCopy(workspaceId, submission)
  noteUse(workspaceId)
  return copies.put(workspaceId, copy.id, copy)
}
