import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Right, Rights, TeamDuty, Verdict } from '#core/session/rights.ts'
import { isApproved, type Post } from '#posts/post.ts'
import { readAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { shopOwnedBy } from '#service/store/owner.ts'
import { isApprovalRuleOn } from './approval-rule.ts'

type Role = 'owner' | TeamDuty

/** An actor, or whoever a job works for. */
export type Person = Pick<Actor, 'userId' | 'workspaceId'>

/** `underRule` holds while the shop's approval rule is on; while it is off, such a cell says yes. */
const TABLE: Record<Right, Record<Role, Verdict | { underRule: Verdict }>> = {
  publish: { owner: 'yes', approver: { underRule: 'waits' }, preparer: { underRule: 'waits' } },
  sendDirectly: { owner: 'yes', approver: { underRule: 'no' }, preparer: { underRule: 'no' } },
  deleteShared: { owner: 'yes', approver: { underRule: 'no' }, preparer: { underRule: 'no' } },
  autoReply: { owner: 'yes', approver: { underRule: 'no' }, preparer: 'no' },
  answerCustomers: { owner: 'yes', approver: 'yes', preparer: 'waits' },
  manage: { owner: 'yes', approver: 'no', preparer: 'no' },
}

const REFUSALS = {
  stranger: { tr: 'Artık bu işletmede çalışmıyorsun.', en: 'You no longer work in this business.' },
  ownerOnly: {
    tr: 'Bunu yalnızca işletme sahibi yapabilir.',
    en: 'Only the owner of the business can do this.',
  },
  underRule: {
    tr: 'Ekip onayı açıkken bunu yalnızca işletme sahibi yapabilir.',
    en: 'While team approval is on, only the owner of the business can do this.',
  },
  notPreparer: {
    tr: 'Bunu işletme sahibi ya da bir onaylayan yapabilir.',
    en: 'The owner of the business or an approver can do this.',
  },
}

/** From the store and not from the actor, so that a removal also holds for what is under way. Staff get nothing. */
export function roleOf({ userId, workspaceId }: Person): Role | undefined {
  const { memberOf, duty } = readAccount(userId)
  if ((memberOf ?? shopOwnedBy(userId)) !== workspaceId) return undefined
  return memberOf ? duty : 'owner'
}

export function verdictOn(person: Person, right: Right): Verdict {
  const role = roleOf(person)
  const cell = role ? TABLE[right][role] : 'no'
  if (typeof cell === 'string') return cell
  return isApprovalRuleOn(person.workspaceId) ? cell.underRule : 'yes'
}

/** At once, without anybody's approval. */
export const may = (person: Person, right: Right) => verdictOn(person, right) === 'yes'

function refusalOf(person: Person, right: Right): Bilingual {
  const role = roleOf(person)
  if (!role) return REFUSALS.stranger
  if (typeof TABLE[right][role] !== 'string') return REFUSALS.underRule
  return TABLE[right].approver === 'no' ? REFUSALS.ownerOnly : REFUSALS.notPreparer
}

export function requireRight(person: Person, right: Right, sentence?: Bilingual): void {
  if (!may(person, right)) throw new Refusal(sentence ?? refusalOf(person, right), 403)
}

/** The check on every road that sends or plans a post: true when it must wait for the owner instead. */
export function needsApproval(person: Person): boolean {
  if (verdictOn(person, 'publish') === 'waits') return true
  requireRight(person, 'publish')
  return false
}

/** Their press that would share this post asks the owner first. What was approved goes out as it is. */
export const asksOwner = (person: Person, post: Post) =>
  verdictOn(person, 'publish') === 'waits' && !isApproved(post)

/** For the screens. */
export function rightsOf(person: Person): Rights {
  const rights = Object.keys(TABLE) as Right[]
  return Object.fromEntries(rights.map((right) => [right, verdictOn(person, right)])) as Rights
}
