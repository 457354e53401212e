import type { StorageUsage } from '#accounts/account/account-records.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { formatBytes } from '#locale/numbers.ts'
import { assets, registeredAs } from '#service/media/assets.ts'
import { shopOwnedBy } from '#service/store/owner.ts'
import { recordsJsonOf } from '#service/store/store.ts'
import type { Actor } from './actor.ts'
import { sessionsOf, signInMethodsOf } from './security.ts'

const ABOUT = {
  tr: 'Fotoğraf ve videolar bu dosyada yok. Her gönderinin sayfasındaki “Görseli indir” kendi fotoğrafını kaydeder. “files” altındaki adresler yalnızca sen giriş yapmışken açılır ve hesabınla birlikte silinir.',
  en: 'This file holds no photos and no videos. “Download image” on each post’s page saves its photo. The addresses under “files” open only while you are signed in, and go with your account.',
}

/** The label is Turkish in both languages, like the hosted server's; the page puts its own in its place. */
export function storageUsageOf({ workspaceId, locale }: Actor): StorageUsage {
  const bytes = assets.list(workspaceId).reduce((sum, { size }) => sum + size, 0)
  return { usageLine: `Depolama: ${bytes > 0 ? formatBytes(bytes, locale) : '0 KB'}` }
}

/**
 * The store is read by owner, as for a deletion, so a new kind of record is in it unless it is marked secret. A
 * member gets what is their own; the team's shop is its owner's to download. It is one JSON object, in pieces.
 */
export async function ownDataOf({ userId, email, memberSince, locale }: Actor): Promise<Iterable<string>> {
  const about = {
    about: ABOUT[locale],
    exportedAt: new Date().toISOString(),
    email,
    memberSince,
    signInMethods: await signInMethodsOf(userId, locale),
    sessions: await sessionsOf(userId, locale),
    files: assets.list(shopOwnedBy(userId)).map((asset) => PRODUCT_ORIGIN + registeredAs(asset).ref),
  }
  function* pieces() {
    yield `${JSON.stringify(about).slice(0, -1)},"records":`
    yield* recordsJsonOf(userId)
    yield '}'
  }
  return pieces()
}
