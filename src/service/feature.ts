import type { FamilySite } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import type { ShellSummary } from '#core/session/shell-summary.ts'
import type { Actor } from './accounts/actor.ts'
import type { SessionGuard } from './accounts/guards.ts'
import type { PersonName } from './accounts/people.ts'
import type { MetaEvent } from './automation/meta-payload.ts'
import type { JobKind } from './jobs/jobs.ts'
import type { UserId, WorkspaceId } from './store/owner.ts'

export interface Call {
  request: Request
  url: URL
  /** The named segments of the address's path, decoded. */
  params: Record<string, string>
  /** From `?lang=`, else the page's, else the language cookie, else Turkish. */
  locale: Locale
}

export interface SignedInCall extends Call {
  actor: Actor
}

interface Place {
  /** `sites` is the product and the shop desk. */
  host: 'sites' | FamilySite
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  /** A URL pattern: `/api/jobs/:id`, `/(login|register)`. */
  path: string
  /** Stand-ins for the outside world exist on development hosts only. */
  devOnly?: boolean
}

export interface OpenAddress extends Place {
  guard: 'open'
  answer: (call: Call) => Response | Promise<Response>
}

export interface GuardedAddress extends Place {
  guard: SessionGuard
  answer: (call: SignedInCall) => Response | Promise<Response>
}

/** A REST address or a plain page. It is asked before the router, and may throw a `Refusal`. */
export type Address = OpenAddress | GuardedAddress

/** What a feature adds to the service: the export `handlers` of its `*.handlers.ts`. */
export interface Handlers {
  addresses?: Address[]
  jobs?: JobKind[]
  /** What it adds to this person's badges and notices. Asked every minute, so it must be quick. */
  summary?: (actor: Actor) => Partial<ShellSummary>
  /** Once for each event on a shop's Instagram or Facebook account. It waits for nothing; a throw undoes the event. */
  metaEvent?: (workspaceId: WorkspaceId, event: MetaEvent) => void
  /** When an account is removed: clears what it owns outside the store. Its records go by themselves. */
  forget?: (userId: UserId) => void | Promise<void>
  /** When the owner of an address takes over the account that somebody has opened with it. It waits for nothing. */
  takeOver?: (userId: UserId) => void
  /** Lines for whoever starts the service. */
  report?: () => string[] | Promise<string[]>
}

export interface SeedContext {
  people: Record<PersonName, UserId>
  /** Each person's own shop; the member works in `shops.shop`. */
  shops: Record<PersonName, WorkspaceId>
  now: Date
}

/** The export `seed` of a `*.seed.ts`. It runs once for each installation. */
export type Seed = (context: SeedContext) => void | Promise<void>
