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

const MAY_BE_UP = defineTexts({
  tr: (name: string) => `${name} gönderisi hâlâ yayında olabilir.`,
  en: (name) => `The ${name} post may still be up.`,
})

export function canDeleteCopy({ platform }: PublishRef): boolean {
  return DELETES_COPIES.includes(platform)
}

export function copiesThatStay(refs: PublishRef[], locale: Locale): LeftCopy[] {
  return refs.filter((ref) => isLive(ref) && !canDeleteCopy(ref)).map(noteWith(STAYS_UP[locale]))
}

/** Where the answer was lost, nobody knows whether their platforms have deleted them. */
export function copiesInDoubt(refs: PublishRef[], locale: Locale): LeftCopy[] {
  return refs.filter((ref) => isLive(ref) && canDeleteCopy(ref)).map(noteWith(MAY_BE_UP[locale]))
}

const noteWith =
  (say: (name: string) => string) =>
  ({ platform, url }: PublishRef): LeftCopy => ({ platform, url, detail: say(platformDisplayName(platform)) })
