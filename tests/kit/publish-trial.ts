// The page's own publish code against the service's own functions, over a line that does its worst.
import { setImmediate as nextTurn } from 'node:timers/promises'
import type { PlatformId } from '#core/config/platforms.ts'
import { livePlatforms, type Post } from '#posts/post.ts'
import { buildPublishPlan, canRun } from '#posts/publish/publish-plan.ts'
import { createPublisher } from '#posts/publish/publish-run.ts'
import type { PublishServer } from '#posts/publish/requests.ts'
import { NO_TIKTOK_CHOICES } from '#posts/publish/tiktok-options.ts'
import type { OpenTicket } from '#posts/publish/video-upload.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { keepFile } from '#service/media/assets.ts'
import { requirePost, updateDetails } from '#service/posts/posts.ts'
import { publishPostDirect, publishPostNow } from '#service/publishing/publish.ts'
import { reportVideoUpload, startVideoUpload } from '#service/publishing/video.ts'
import { receivePart } from '#service/sandbox/uploads.ts'
import { copiesOf, link, makeShopWithPost } from './make-shop.ts'
import { randomFrom } from './random.ts'

const PHOTO_TARGETS: PlatformId[] = ['instagram', 'facebook', 'x', 'linkedin']
const VIDEO_TARGETS: PlatformId[] = ['youtube', 'tiktok', 'instagram']
const VIDEO = new Uint8Array(64)
const TIKTOK = { ...NO_TIKTOK_CHOICES, privacy: 'SELF_ONLY', musicConsent: true }

interface Tally {
  posts: number
  /** Of them, those whose account stayed expired: they must have no copy, all others one. */
  refused: number
  /**
   * By the copies found at the end of a round, so these three add up to `posts`. When all went
   * well, `none` equals `refused` and `more` is 0.
   */
  none: number
  one: number
  more: number
  /** Rows that claimed a copy that was not there, and posts whose refs differ from what the platform has. */
  untrue: number
}

function createLine(random: () => number, faults: Record<'calls' | 'lost' | 'late' | 'repeated', number>) {
  const strays: Promise<unknown>[] = []
  let isCalm = false
  const wait = async (longest: number) => {
    // Turns of the event loop, not milliseconds: `wait(20)` lets 0 to 19 of them pass, so that
    // calls made together can overlap in changing order.
    for (let turns = Math.floor(random() * longest); turns > 0; turns--) await nextTurn()
  }
  // Nobody awaits a stray when it starts, so its failure is swallowed here; it is kept in `strays`
  // so that `calmDown` can wait for it.
  const deliverLater = (work: () => unknown) =>
    strays.push(
      wait(400)
        .then(work)
        .catch(() => undefined),
    )
  const lose = (fault: 'lost' | 'late') => {
    faults[fault]++
    return new TypeError('Failed to fetch')
  }

  return {
    // Of 100 calls about 10 are lost on the way, 10 fail for the caller but are delivered later,
    // 15 do their work and lose the answer, and 65 are answered. An error thrown by the work
    // itself reaches the caller unchanged.
    async call<T>(work: () => T | Promise<T>): Promise<T> {
      if (isCalm) return work()
      faults.calls++
      await wait(20)
      // Drawn apart from the fate below, so a call counted as lost can still take effect through
      // its repeat, and a late one can arrive twice.
      if (random() < 0.15) {
        faults.repeated++
        deliverLater(work)
      }
      const fate = random()
      if (fate < 0.1) throw lose('lost')
      if (fate < 0.2) {
        // The caller gives up, and the call arrives all the same.
        deliverLater(work)
        throw lose('late')
      }
      const answer = await work()
      await wait(20)
      if (fate < 0.35) throw lose('lost')
      return answer
    },
    async calmDown(): Promise<void> {
      // Set before the wait, so that a call made meanwhile goes straight through and adds no
      // stray.
      isCalm = true
      await Promise.all(strays)
    },
  }
}

type Line = ReturnType<typeof createLine>

function serverOver({ call }: Pick<Line, 'call'>, shop: Actor): PublishServer {
  async function transferVideo({ publishId }: OpenTicket) {
    const { copyId } = await call(() => receivePart(publishId, undefined, [VIDEO]))
    return { ok: true, status: 201, body: JSON.stringify({ id: copyId }), message: '' }
  }
  return {
    publishPostDirect: (request) => call(() => publishPostDirect(shop, request)),
    startVideoUpload: (request) => call(() => startVideoUpload(shop, request)),
    reportVideoUpload: (report) => call(() => reportVideoUpload(shop, report)),
    readPost: (id) => call(() => requirePost(shop.workspaceId, id)),
    // A broken line becomes an answer with status 0 instead of a rejection, even when
    // `receivePart` has already run and only its answer was lost.
    transferVideo: (ticket) =>
      transferVideo(ticket).catch(() => ({ ok: false, status: 0, body: '', message: 'Video yüklenemedi.' })),
    videoTransport: () => 'browser',
    storeVideo: () => Promise.resolve({}),
  }
}

/** A tab knows the post as it last read it. Pressing answers the platforms of which its rows claim a copy. */
function openTab(line: Line, shop: Actor, post: Post, fileName: string) {
  // One publisher for each tab: two presses in a tab share it and `alreadyLive`, while two tabs
  // meet only in the service.
  const publisher = createPublisher()
  const server = serverOver(line, shop)
  const video = post.mediaKind === 'video' ? new File([VIDEO], fileName) : undefined
  let alreadyLive: PlatformId[] = []

  return async function press(): Promise<PlatformId[]> {
    const plan = buildPublishPlan({
      locale: 'tr',
      connectionsReady: true,
      connected: post.targets,
      alreadyLive,
      platforms: post.targets,
      fallbackPlatform: post.platform,
      imageDataUrl: post.processedImage,
      mediaKind: post.mediaKind,
      videoReady: video !== undefined,
      professionalId: true,
      busy: false,
    })
    if (!canRun(plan)) return []
    const { id: postId, caption, hashtags } = post
    const order = { postId, plan, caption, hashtags, video, tiktok: TIKTOK, noLocation: false }
    const rows = await publisher.run(server, { ...order, locale: 'tr', detailed: false })
    // A failed read keeps the former list, so the next plan may be built without knowing of a
    // platform that is live by now.
    alreadyLive = await server.readPost(postId).then(livePlatforms, () => alreadyLive)
    return rows?.filter((row) => row.ok).map((row) => row.platform) ?? []
  }
}

async function makeCase(random: () => number) {
  const isVideo = random() < 0.3
  const targets = isVideo ? VIDEO_TARGETS : PHOTO_TARGETS
  const { shop, post } = await makeShopWithPost({ targets, mediaKind: isVideo ? 'video' : 'image' })
  if (isVideo) {
    const { assetId } = await keepFile(shop.workspaceId, 'video', 'mp4', VIDEO)
    updateDetails(shop.workspaceId, post.id, { videoAssetId: assetId })
  }
  // Each target expires with a chance of 15%, and about half of those are mended later, so some
  // 7.5% stay expired and must end without a copy.
  const expired = targets.filter(() => random() < 0.15)
  for (const platform of expired) link(shop, platform, { tokenExpiresAt: '2020-01-01T00:00:00.000Z' })
  return { shop, post, expired, mended: expired.filter(() => random() < 0.5) }
}

/** Each post is pressed for in two tabs, twice at once and then again, while "publish now" is called beside. */
export async function runPublishTrial(posts: number, seed: number) {
  const random = randomFrom(seed)
  const faults = { calls: 0, lost: 0, late: 0, repeated: 0 }
  const tallies = new Map<PlatformId, Tally>()
  const tallyOf = (platform: PlatformId) => {
    const tally = tallies.get(platform) ?? { posts: 0, refused: 0, none: 0, one: 0, more: 0, untrue: 0 }
    tallies.set(platform, tally)
    return tally
  }

  for (let round = 0; round < posts; round++) {
    const { shop, post, expired, mended } = await makeCase(random)
    const line = createLine(random, faults)
    const countOn = (platform: PlatformId) =>
      copiesOf(shop).filter((copy) => copy.platform === platform).length
    const press = async (tab: ReturnType<typeof openTab>) => {
      // Checked as soon as the press answers: a row that says ok with no copy behind it is untrue,
      // even if a stray brings the copy later.
      for (const platform of await tab()) if (countOn(platform) === 0) tallyOf(platform).untrue++
    }
    const first = openTab(line, shop, post, 'simit.mp4')
    const second = openTab(line, shop, post, random() < 0.5 ? 'simit.mp4' : 'börek.mov')
    const publishNow = () => line.call(() => publishPostNow(shop, { id: post.id })).catch(() => undefined)

    await Promise.all([press(first), press(first), press(second), random() < 0.3 && publishNow()])
    // Strays of the first wave may still be under way here, so an old call can arrive after the
    // account works again.
    for (const platform of mended) link(shop, platform)
    await Promise.all([press(first), press(second)])
    // Has to come before the last presses and the count: after it no delayed call can add a copy,
    // and the presses meet no faults.
    await line.calmDown()
    // The first of these may still be told the refusal whose answer was lost.
    await press(first)
    await press(first)

    const live = livePlatforms(requirePost(shop.workspaceId, post.id))
    for (const platform of post.targets) {
      const tally = tallyOf(platform)
      const count = countOn(platform)
      tally.posts++
      tally[count === 0 ? 'none' : count === 1 ? 'one' : 'more']++
      const isRefused = expired.includes(platform) && !mended.includes(platform)
      if (isRefused) tally.refused++
      // `>` binds before `!==`. A refused platform with 0 copies that is not live passes both
      // tests; one that is not refused and has 0 copies fails the second, even if the post agrees.
      // A second copy alone shows only in `more`.
      if (live.includes(platform) !== count > 0 || isRefused !== (count === 0)) tally.untrue++
    }
  }
  return { faults, tallies: [...tallies].map(([platform, tally]) => ({ platform, ...tally })) }
}
