import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Shown } from '#posts/goes-out.ts'

/** Where a post stands with the shop's owner. `changes`: it was sent back. */
export type Approval = 'pending' | 'approved' | 'changes'

/** Part of the answer to whatever shares, plans or changes a post. Only the local service says it. */
export interface Submitted {
  /** Everything is stored, but nothing goes out until the owner has approved it. */
  awaitsApproval?: boolean
}

export const SEND_FOR_APPROVAL = defineTexts({ tr: 'Onaya gönder', en: 'Send for approval' })

export const SENT_FOR_APPROVAL = defineTexts({ tr: 'Onaya gönderildi.', en: 'Sent for approval.' })

export const ONLY_OWNER_APPROVES = defineTexts({
  tr: 'Yalnız hesap sahibi onaylayabilir.',
  en: 'Only the account owner can approve.',
})

type WithApproval = { approval?: Approval | null } | undefined

/** For a call whose answer was lost: whether it has made the post wait. */
export function cameToWait(now: WithApproval, before: WithApproval): boolean {
  return now?.approval === 'pending' && before?.approval !== 'pending'
}

export interface TeamApprovalSetting {
  /** Whether the shop is the viewer's own. */
  owner: boolean
  on: boolean
}

export interface TeamNote {
  id: string
  /** Empty when the writer has no name, or no account any more. */
  author: string
  at: string
  body: string
  mine: boolean
}

export interface PostReview {
  owner: boolean
  approval?: Approval | null
  comments: TeamNote[]
}

export interface ReviewDecision {
  postId: string
  approve: boolean
  /** Nothing else is approved. */
  shown?: Shown
  /** The accounts that stood ticked before the owner. An approval is for these alone. */
  targets?: PlatformId[]
}

export const MAX_TEAM_NOTE_LENGTH = 1000
