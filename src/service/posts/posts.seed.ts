/*
 * Fills the sample workspaces with posts. Shop settings are written first, then the samples of
 * both shops are sown in parallel; each one waits for its two pictures before its post and details
 * are added together.
 */
import { DAY_MS } from '#locale/dates.ts'
import { isPublished } from '#posts/post.ts'
import { updateShopSettings } from '#service/business/shop-profile.ts'
import type { Seed } from '#service/feature.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { newDetails, newPost } from './new-post.ts'
import { checkPicture } from './pictures.ts'
import { addPost } from './posts.ts'
import { BAKERY_POSTS, FLORIST_POSTS, type SamplePost } from './sample-posts.ts'
import { sampleTime } from './sample-time.ts'
import { seedPhoto } from './seed-photos.ts'

async function sow(owner: WorkspaceId, sample: SamplePost, now: Date, member?: UserId): Promise<void> {
  const { photo, day, time, notes, ...given } = sample
  // Photo "a_b" with status "review" becomes "a-b-review". Two samples of one workspace with the
  // same photo and status would share an id.
  const id = `${photo}-${given.status}`.replaceAll('_', '-')
  const at = sampleTime({ status: given.status, day, time }, now).toISOString()
  const isPlanned = given.status === 'scheduled'
  // A scheduled sample's own time goes into scheduledAt, and createdAt is counted back from now:
  // day 2 gives three days ago.
  const post = newPost({
    ...given,
    id,
    processedImage: await checkPicture(owner, seedPhoto(photo), 'processed')(),
    thumbnail: await checkPicture(owner, seedPhoto(`thumbnails/${photo}`), 'variant')(),
    igFormat: given.targets.includes('instagram') ? 'portrait' : null,
    createdAt: isPlanned ? new Date(now.getTime() - (day + 1) * DAY_MS).toISOString() : at,
    scheduledAt: isPlanned ? at : null,
    ...(isPublished(given.status) && {
      publishedAt: at,
      publishRefs: given.targets.map((platform) => ({ platform, url: '', remoteId: `${platform}-${id}` })),
    }),
  })
  // Without an approval state or a member this is falsy, and the owner becomes the creator below.
  const submittedBy = given.approval && member
  addPost(
    owner,
    post,
    newDetails({ createdBy: submittedBy ?? ownerOf(owner), submittedBy, topicBrief: notes }),
  )
}

export const seed: Seed = async ({ people, shops, now }) => {
  updateShopSettings(shops.shop, {
    sector: 'food',
    bio: 'Mahallenin fırını: ekmek, simit, börek.',
    address: 'Moda Caddesi, Kadıköy',
    hashtagTopics: 'fırın, yerel lezzet',
  })
  updateShopSettings(shops.newcomer, { sector: 'craft' })
  updateShopSettings(shops.owner, { sector: 'retail' })
  // The florist's samples name no member, so they all belong to the owner.
  await Promise.all([
    ...BAKERY_POSTS.map((sample) => sow(shops.shop, sample, now, people.member)),
    ...FLORIST_POSTS.map((sample) => sow(shops.owner, sample, now)),
  ])
}
