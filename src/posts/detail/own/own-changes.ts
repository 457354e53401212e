// What a page has changed of a post, part by part. A part that nobody touched here is shown and sent as it is stored, so
// that no page brings an old text, time or account back.
import { isPlatformId, PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import { toDateTimeLocalValue, wallToInstant } from '#locale/dates.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import {
  captionForPlatform,
  escapeLabels,
  joinSections,
  listSections,
  type Section,
  unescapeLabels,
} from '#platforms/caption/sections.ts'
import { isAsShown, type Shown, shownOf } from '#posts/goes-out.ts'
import { initialTargets, isTextOpen, livePlatforms, type Post } from '#posts/post.ts'

/** `caption` is one text for all platforms. Where a caption has sections, each platform's is a part of its own. */
const PARTS = ['title', 'caption', ...PLATFORM_IDS, 'hashtags', 'time', 'accounts'] as const

export type PostPart = (typeof PARTS)[number]

export interface OwnChange {
  value: string
  /** Stored values that are no news to this page: the one that was changed, and whatever it has sent since. */
  known: string[]
}

export type OwnChanges = Partial<Record<PostPart, OwnChange>>

/** In the order in which they stand on the page. */
export const listChanges = (own: OwnChanges) =>
  PARTS.flatMap((part) => (own[part] ? [[part, own[part]] as const] : []))

/** Those that are typed. */
export const textsOf = (own: OwnChanges): OwnChanges => ({ ...own, time: undefined, accounts: undefined })

export const platformsIn = (accounts: string) => accounts.split(' ').filter(isPlatformId)

/** A time is Turkey wall text, and empty when there is none; accounts stand in the order of choosing. */
export function storedValue(post: Post, part: PostPart): string {
  if (part === 'title') return post.productName ?? ''
  if (part === 'caption') return unescapeLabels(post.caption)
  if (part === 'hashtags') return normalizeHashtagText(post.hashtags)
  if (part === 'time') return toDateTimeLocalValue(post.scheduledAt)
  if (part === 'accounts') return initialTargets(post).join(' ')
  return captionForPlatform(post.caption, part)
}

/** What is left of a value once it is stored. The server adds by itself the accounts that have the post. */
function essenceOf(post: Post, part: PostPart, value: string): string {
  if (part === 'hashtags') return normalizeHashtagText(value)
  if (part !== 'accounts') return value.trim()
  const live = livePlatforms(post)
  return platformsIn(value)
    .filter((id) => !live.includes(id))
    .toSorted()
    .join()
}

/** For a call that stores the accounts. Without any, the stored ones stay. */
export function accountsToSend(post: Post, { accounts }: OwnChanges): PlatformId[] | undefined {
  if (accounts) return platformsIn(accounts.value)
  return post.targets.length > 0 ? undefined : initialTargets(post)
}

const isStored = (post: Post, part: PostPart, value: string) =>
  essenceOf(post, part, value) === essenceOf(post, part, storedValue(post, part))

/** Whether nothing of the change is left to send. */
export function isDone(post: Post, part: PostPart, { value, known }: OwnChange): boolean {
  return value === storedValue(post, part) || (known.includes(value) && isStored(post, part, value))
}

/** Whether somebody else has changed what this page changed too, so that the person has to choose. */
export function isDisputed(post: Post, part: PostPart, { value, known }: OwnChange): boolean {
  return ![value, ...known].some((one) => isStored(post, part, one))
}

/** The stored caption with what was changed here in its place. */
export function captionWith({ caption }: Pick<Post, 'caption'>, own: OwnChanges): string {
  if (own.caption) return escapeLabels(own.caption.value)
  const typed = PLATFORM_IDS.flatMap((id): Section[] => (own[id] ? [[id, own[id].value]] : []))
  if (typed.length === 0) return caption
  const stored = listSections(caption)
  // Somebody else may have made one text of the sections. It then goes to all other platforms, as a first section does.
  const others: Section = [own.instagram ? 'facebook' : 'instagram', unescapeLabels(caption)]
  const sections = new Map([...(stored.length > 0 ? stored : [others]), ...typed])
  return joinSections([...sections].filter(([, text]) => text.trim()))
}

/** What brings back the texts that a post had `before` it was written anew. */
export function changesBack(now: Post, before: Post): OwnChanges {
  const platforms = listSections(before.caption).map(([platform]) => platform)
  const parts: PostPart[] = ['hashtags', ...(platforms.length > 0 ? platforms : (['caption'] as const))]
  return Object.fromEntries(
    parts.map((part) => [part, { value: storedValue(before, part), known: [storedValue(now, part)] }]),
  )
}

/** The post with the texts that were changed here. A corrected title holds on every platform. */
export function withTexts(post: Post, own: OwnChanges): Post {
  const productName = own.title?.value ?? post.productName
  return {
    ...post,
    productName,
    titles: productName === post.productName ? post.titles : {},
    caption: captionWith(post, own),
    hashtags: normalizeHashtagText(own.hashtags?.value ?? post.hashtags),
  }
}

/**
 * What the page has told of its text, which a plan or an approval then means. Of words that were corrected here in one
 * place and not in another, nobody means the rest.
 */
export function toldOf(shown: Post, own: OwnChanges): Pick<Shown, 'heldBy' | 'heldWords'> {
  const { heldBy, heldWords } = shown
  const timesIn = ({ caption }: Post) => (heldWords ? caption.split(heldWords).length : 0)
  return timesIn(withTexts(shown, own)) < timesIn(shown) ? {} : { heldBy, heldWords }
}

/** What a press lets go out: the post with all that the page shows, its plan, or what these platforms get. */
export type Sends = 'all' | 'plan' | PlatformId[]

/** Whether the post as it is `now` would go out as the page shows it, whatever was changed here. */
export function isStillShown(shown: Post, now: Post, own: OwnChanges, sends: Sends): boolean {
  const asSent = (post: Post): Post => ({
    // Once it has gone out, words that were typed here and not saved are not sent.
    ...(isTextOpen(post) ? withTexts(post, own) : post),
    ...(own.accounts && { targets: platformsIn(own.accounts.value) }),
    ...(sends === 'plan' && {
      status: 'scheduled',
      scheduledAt: own.time ? wallToInstant(own.time.value) : post.scheduledAt,
    }),
  })
  return isAsShown(asSent(now), shownOf(asSent(shown)), Array.isArray(sends) ? sends : undefined)
}
