import type { PlatformId } from '#core/config/platforms.ts'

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
