import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { isLive, type PublishRef } from '#posts/post.ts'

/** A copy of a deleted post that its platform still shows. */
export interface LeftCopy {
  platform: PlatformId
  /** A sentence for the person. */
  detail: string
  url?: string
}

export interface DeletePostResult {
  published: boolean
  /** Only the person can delete these. */
  manual: LeftCopy[]
  failed: LeftCopy[]
}

/** The platforms from which the dialog promises to delete. */
const DELETES_COPIES: PlatformId[] = ['x', 'youtube', 'linkedin', 'facebook']

const STAYS_UP = defineTexts({
  tr: (name: string) => `${name} gönderisi buradan silinemez; yayında kalıyor.`,
  en: (name) => `The ${name} post cannot be deleted from here; it stays up.`,
})

export function canDeleteCopy({ platform }: PublishRef): boolean {
  return DELETES_COPIES.includes(platform)
}

export function copiesThatStay(refs: PublishRef[], locale: Locale): LeftCopy[] {
  return refs
    .filter((ref) => isLive(ref) && !canDeleteCopy(ref))
    .map(({ platform, url }) => ({ platform, url, detail: STAYS_UP[locale](platformDisplayName(platform)) }))
}
