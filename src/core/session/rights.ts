export type TeamDuty = 'preparer' | 'approver'

/**
 * What not everybody in a shop may do. Reading it, and making and changing its posts, notes, products, orders, plan
 * items, templates, hashtags and voice is open to the whole team.
 */
export type Right =
  /** Publish or plan a post. */
  | 'publish'
  /** Send what is no post (to X, a broadcast, to a store), and start or change a queue. */
  | 'sendDirectly'
  /** Delete a post that is planned or has a live copy. */
  | 'deleteShared'
  /** Make or change an automatic reply. */
  | 'autoReply'
  /** Answer customers, and decide on reply drafts. */
  | 'answerCustomers'
  /** Approvals and their rule, team, business details, keys, connections, stores, channels, bio page, community. */
  | 'manage'

/** `waits`: it is taken, and goes out once somebody who may has approved it. */
export type Verdict = 'yes' | 'waits' | 'no'

export type Rights = Record<Right, Verdict>

/** Of the hosted server the page only knows that a member manages nothing; the rest is tried, and may be refused. */
export function verdictIn(
  { rights, teamRole }: { rights?: Rights; teamRole: string },
  right: Right,
): Verdict {
  return rights?.[right] ?? (right === 'manage' && teamRole === 'member' ? 'no' : 'yes')
}
