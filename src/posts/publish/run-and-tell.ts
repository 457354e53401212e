/*
 * Takes one publish order from the server call to the last message the person gets. The publisher
 * works on the shared runs store and hands back rows, which are counted, followed by a refresh of
 * the cached topics. Rows that all have an answer are told at once. If some call went unanswered,
 * the post is watched until it shows what became of it, and the corrected rows are told instead.
 * Toasts about the outcome are held back while the post's own page is open, since the rows are
 * there to read.
 */
import type { QueryClient } from '@tanstack/react-query'
import { offerShareInterstitial } from '#ads/interstitial.ts'
import { trackEvent } from '#analytics/track-event.ts'
import { defineTexts } from '#core/config/locale.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { translateServerMessage } from '#locale/server-messages.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { describeError } from '#posts/describe-error.ts'
import { isFailedResult, isLiveOn } from '#posts/post.ts'
import { postQuery, readPostAnew, saysGone } from '#posts/queries.ts'
import { cameToWait, SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { MAYBE_PUBLISHED, stopWatching, watchPost } from '#posts/watch-post.ts'
import { INSTAGRAM_SUCCESS } from './instagram-outcome.ts'
import { publishPostDirect, reportVideoUpload, startVideoUpload } from './operations.ts'
import { createPublisher, type RunOrder } from './publish-run.ts'
import { PUBLISHING_CHANGES, storeVideoIfPossible } from './queries.ts'
import type { PublishServer } from './requests.ts'
import { correctRows, type RunRow } from './run-rows.ts'
import { isPostOpen, runs } from './run-state.ts'
import { canUploadNatively, transferVideo } from './video-transfer.ts'

const TEXTS = defineTexts({
  tr: {
    someFailed: 'Bazı hesaplar yayınlanamadı. Başarısızlar yeniden denenebilir.',
    done: 'Yayın tamamlandı',
    brokenOff: 'Yayınlanamadı. Yeniden dene.',
  },
  en: {
    someFailed: 'Some accounts failed. You can retry them.',
    done: 'Publishing done',
    brokenOff: 'Could not publish. Try again.',
  },
})

const publisher = createPublisher(runs)

function serverOf(client: QueryClient): PublishServer {
  return {
    publishPostDirect: (data) => publishPostDirect({ data }),
    startVideoUpload: (data) => startVideoUpload({ data }),
    reportVideoUpload: (data) => reportVideoUpload({ data }),
    // Asked at the moment of use, because the answer can change within a page: it turns to browser
    // while the phone app still owes an answer for an earlier video.
    videoTransport: () => (canUploadNatively() ? 'native' : 'browser'),
    transferVideo,
    storeVideo: (id, file, onProgress) => storeVideoIfPossible(client, id, file, { onProgress }),
    readPost: (id) => readPostAnew(client, id),
  }
}

function countShare(platforms: number): void {
  if (platforms > 0) trackEvent('share_success', { source: 'direct', platforms })
}

/** Publishes a post and tells how it ended, also when its screen is left. */
export async function runAndTell(
  client: QueryClient,
  order: RunOrder,
  seesAds: () => boolean,
): Promise<void> {
  const { postId, locale } = order
  const texts = TEXTS[locale]

  // The worst outcome wins: one failed row among three is told as a failure, and no interstitial
  // is offered. The address is read here and not at the start, since the person may have left or
  // come back during the run.
  function tell(rows: RunRow[]) {
    const isListed = isPostOpen(postId)
    const failed = rows.filter(isFailedResult)
    if (failed.length > 0) {
      const reasons = failed.map(({ platform, message }) => `${platformDisplayName(platform)}: ${message}`)
      if (!isListed) toast(texts.someFailed, { description: reasons.join('\n') })
      return
    }
    if (rows.some((row) => row.awaitsApproval)) {
      if (!isListed) toast.success(SENT_FOR_APPROVAL[locale])
      return
    }
    // A copy that was there before the run does not count, so its Instagram line is not repeated
    // as news.
    const isOnInstagram = rows.some((row) => row.platform === 'instagram' && !row.wasLive)
    const told = isOnInstagram ? translateServerMessage(INSTAGRAM_SUCCESS, locale === 'en') : texts.done
    if (!isListed) toast.success(told)
    offerShareInterstitial(postId, seesAds())
  }

  try {
    stopWatching(postId)
    const rows = await publisher.run(serverOf(client), order)
    if (!rows) return
    // Unanswered rows are not ok yet and stay out of this count. With X published and Instagram
    // unanswered, 1 is counted here and 1 more below if Instagram proves live.
    countShare(rows.filter((row) => row.ok && !row.wasLive).length)
    await refreshTopics(client, PUBLISHING_CHANGES)
    // The page says that the post is gone, and there is nothing to try again.
    if (saysGone(client.getQueryState(postQuery(postId).queryKey)?.error)) return

    const open = rows.filter((row) => row.unanswered).map((row) => row.platform)
    if (open.length === 0) return tell(rows)
    if (!isPostOpen(postId)) toast(MAYBE_PUBLISHED[locale])
    // The condition hands back the post itself, not just true, because the rows are corrected from
    // it.
    const late = await watchPost(
      client,
      postId,
      (post) => post && (isLiveOn(post, open) || cameToWait(post, order)) && post,
    )
    // The watch ended without a verdict, so nothing is claimed and the unanswered rows stay as
    // they are.
    if (!late) return
    const known = correctRows(rows, late, locale)
    // Limited to the platforms that were open, or those counted before the watch would be counted
    // twice.
    countShare(known.filter((row) => row.ok && open.includes(row.platform)).length)
    tell(known)
  } catch (error) {
    // Shown even while the post's page is open, as an error thrown here may have left no row that
    // tells of it.
    toast.error(describeError(error, order.detailed, texts.brokenOff))
  }
}
