import type { FamilySite } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import type { ShellSummary } from '#core/session/shell-summary.ts'
import type { Actor } from './accounts/actor.ts'
import type { PersonName } from './accounts/people.ts'
import type { JobKind } from './jobs/jobs.ts'

export interface Call {
  request: Request
  url: URL
  /** The named segments of the address's path, decoded. */
  params: Record<string, string>
  /** From `?lang=`, else the language cookie, else Turkish. */
  locale: Locale
}

/** A REST address or a plain page. It is asked before the router, and may throw a `Refusal`. */
export interface Address {
  /** `sites` is the product and the shop desk. */
  host: 'sites' | FamilySite
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  /** A URL pattern: `/api/jobs/:id`, `/api/auth/*`. */
  path: string
  /** Stand-ins for the outside world exist on development hosts only. */
  devOnly?: boolean
  answer: (call: Call) => Response | Promise<Response>
}

/** What a feature adds to the service: the export `handlers` of its `*.handlers.ts`. */
export interface Handlers {
  addresses?: Address[]
  jobs?: JobKind[]
  /** What it adds to this person's badges and notices. Asked every minute, so it must be quick. */
  summary?: (actor: Actor) => Partial<ShellSummary>
  /** When an account is removed: clears what it owns outside the store. Its records go by themselves. */
  forget?: (ownerId: string) => void | Promise<void>
  /** Lines for whoever starts the service. */
  report?: () => string[] | Promise<string[]>
}

/** The export `seed` of a `*.seed.ts`. It runs once for each installation and gets the seeded people's ids. */
export type Seed = (people: Record<PersonName, string>, now: Date) => void | Promise<void>
