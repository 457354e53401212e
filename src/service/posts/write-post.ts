import type { Locale } from '#core/config/locale.ts'
import { targetsOf, type Post } from '#posts/post.ts'
import { readAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { cards } from '#service/products/cards.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { brandFor } from '#service/voice/brands.ts'
import { voiceOf } from '#service/voice/shop-voice.ts'
import { canSeePhotos } from '#service/writer/ask.ts'
import type { ShopFacts, Style } from '#service/writer/assignment.ts'
import { writeCaptions, type WrittenCaption } from '#service/writer/captions.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { MAX_PHOTO_CHARACTERS } from '#service/writer/providers/call-provider.ts'
import { writeStoryLine } from '#service/writer/short-texts.ts'
import { pictureAsDataUrl } from './pictures.ts'
import { listPosts, type PostDetails } from './posts.ts'

/** Enough to tell what a shop sells. */
const PRODUCTS_TOLD = 30
/** A working week of a shop that posts ten times a day. */
const POSTS_READ = 60

/** For the text of one post, what that says itself is no reason to say it last. */
export function shopFacts(workspaceId: WorkspaceId, brandId?: string | null, postId?: string): ShopFacts {
  const { location } = readAccount(ownerOf(workspaceId))
  const { sector, hashtagTopics, pinnedHashtags } = readShopSettings(workspaceId)
  const posts = listPosts(workspaceId, {}, { limit: POSTS_READ })
  return {
    name: brandFor(workspaceId, brandId).name,
    place: location.trim(),
    sector,
    products: [
      ...cards.list(workspaceId, { limit: PRODUCTS_TOLD }).map(({ name }) => name),
      ...posts.flatMap(({ productName }) => productName ?? []),
    ].slice(0, PRODUCTS_TOLD),
    lastCaptions: posts.filter(({ id }) => id !== postId).map(({ caption }) => caption),
    topics: hashtagTopics,
    pinnedHashtags,
  }
}

/** The photo as it is, or where that is too large to send its small picture, which may carry the shop's own strip. */
async function photoToShow(workspaceId: WorkspaceId, { originalImage, thumbnail }: Post) {
  const original = await pictureAsDataUrl(workspaceId, originalImage, MAX_PHOTO_CHARACTERS)
  return original ?? pictureAsDataUrl(workspaceId, thumbnail)
}

/** Tells the writer what is known of a post and its shop. */
export async function writePost(
  workspaceId: WorkspaceId,
  post: Post,
  details: PostDetails,
  { locale, ...style }: Style & { locale: Locale },
): Promise<WrittenCaption> {
  const { topicBrief: notes, schemaId, brandId } = details
  const product = post.productName ?? ''
  await readAhead(notes, `${product}\n${notes}`)
  const shop = shopFacts(workspaceId, brandId, post.id)
  return writeCaptions(
    {
      locale,
      product,
      notes,
      shop: details.locationOff ? { ...shop, place: '' } : shop,
      voice: voiceOf(workspaceId, { style, schemaId, notes, brandId }),
      date: new Date(post.scheduledAt ?? Date.now()),
      take: details.rewrites,
    },
    {
      platforms: targetsOf(post),
      chosenTags: details.chosenTags,
      shop: workspaceId,
      photo: canSeePhotos(workspaceId) ? await photoToShow(workspaceId, post) : undefined,
    },
  )
}

/** The product that a person last asked a Story line for, so that asking again brings another line. */
const lastStoryLine = collection<{ product: string; take: number }, UserId>('story-line')

export async function storyLineFor(
  actor: Actor,
  { product, brief, en }: { product: string; brief: string; en: boolean },
): Promise<{ text: string }> {
  await readAhead(brief)
  const last = lastStoryLine.get(actor.userId, 'own')
  const { take } = lastStoryLine.put(actor.userId, 'own', {
    product,
    take: last?.product === product ? last.take + 1 : 0,
  })
  const shop = shopFacts(actor.workspaceId)
  return {
    text: await writeStoryLine(
      {
        locale: en ? 'en' : 'tr',
        product,
        notes: brief,
        shop,
        voice: voiceOf(actor.workspaceId),
        date: new Date(),
        take,
      },
      actor.workspaceId,
    ),
  }
}
