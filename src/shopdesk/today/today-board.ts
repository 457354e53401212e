import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import type { Shown } from '#posts/goes-out.ts'
import type { Held } from '#posts/post.ts'
import type { TeamNote } from '#posts/review/approval.ts'
import type { SetupProgress } from '#shopdesk/setup/setup.ts'

export interface BoardPost {
  id: string
  title: string
  /** May be empty. */
  thumbnail: string
  /** Only the local service says this. */
  mediaKind?: MediaKind | null
}

interface TimedPost extends BoardPost, Held {
  /** When it goes out; empty while it is not planned. */
  at: string
  /** Where it is still to go. Only the local service says this, and what holds it back. */
  awaited?: PlatformId[]
}

export interface WaitingPost extends TimedPost {
  /** Its beginning. Only the local service says this and what follows. */
  caption?: string
  platforms?: PlatformId[]
  videoUrl?: string
  isSample?: boolean
  /** The whole post as it was when the board was read. It goes with the approval. */
  shown?: Shown
  /** The last of the team's, oldest first. */
  notes?: TeamNote[]
}

export interface DayPost extends TimedPost {
  /** Ids, separated by commas or white space. */
  platforms: string
  /** `pending` while it waits for approval, `published` once it is out; anything else is ready. */
  approval: string
  /** It is out, but customers see it nowhere. Only the local service says this. */
  isHidden?: boolean
}

/** Its time has come, and it has not gone out. */
export interface UnsentPost extends BoardPost, Held {
  /** The planned time. */
  at: string
  /** The service was off then. */
  isMissed: boolean
  /** The viewer's press would only send it for approval. */
  asksOwner: boolean
}

/** Pelora's day. */
export interface TodayBoard {
  setup: SetupProgress
  /** The most urgent first. */
  approvals: WaitingPost[]
  /** Approved, but neither planned nor out. Only the local service says this. */
  approved?: BoardPost[]
  /** Those of the viewer that the owner has sent back. Only the local service says this. */
  sentBack?: BoardPost[]
  /** Of the last week, until somebody shares, plans or deletes them. Only the local service says this. */
  unsent?: UnsentPost[]
  /** In the order of their hours. */
  today: DayPost[]
  /** The post behind each of Instagram's media ids. */
  igToPost: Record<string, string>
  /** A product of the shop desk that has no post yet. */
  newProduct: { id: string; name: string; priceTl?: number | null } | null
  /** Of the last seven days; null for a shop that takes no orders here. */
  ordersWeek: number | null
}
