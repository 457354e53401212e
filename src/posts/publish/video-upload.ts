/*
 * Takes one video from the picked file to the platform and on to the server's verdict.
 * `uploadVideoDirect` asks the injected `VideoServer` for a ticket, has the bytes transferred,
 * turns the result into a report and returns the server's answer to it. Reports of arrived videos
 * are kept by file until the server answers, so that a retry repeats the report and not the
 * upload. Errors carry what is still uncertain: `UnansweredUpload` comes from the transfer, and
 * `LostReport` goes to the caller.
 */
import type { PlatformId } from '#core/config/platforms.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import type { Shown } from '#posts/goes-out.ts'
import { normalizeVideoMime, VIDEO_UNREADABLE, type VideoMime } from '#posts/picked-video.ts'
import type { Post } from '#posts/post.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { TikTokPostOptions } from './tiktok-options.ts'
import type { VideoPlatform } from './video-platform.ts'
import {
  idFromJson,
  tiktokUploadMessage,
  videoUploadErrorText,
  youtubeUploadMessage,
  youtubeWatchUrl,
  type VideoUploadResult,
} from './video-texts.ts'

export const VIDEO_RELAY_ROUTE = '/api/video/relay'
/**
 * A file of 7,000,000 bytes is relayed as 0–2,999,999, 3,000,000–5,999,999 and
 * 6,000,000–6,999,999.
 */
export const VIDEO_RELAY_CHUNK_BYTES = 3_000_000

/** `end` is included. */
export interface ByteRange {
  start: number
  /**
   * The length is therefore `end - start + 1`, and a slice is cut with `end + 1`.
   */
  end: number
}

interface VideoPost {
  postId: string
  platform: VideoPlatform
  caption: string
  hashtags: string
  targets?: PlatformId[]
  shown?: Shown
  tiktok?: TikTokPostOptions
}

export interface VideoUploadRequest extends VideoPost {
  mime: VideoMime
  size: number
  fileName: string
  /**
   * Settled before the ticket is asked for. The transfer decides for itself again and may fall
   * back from the app to the page.
   */
  transport: 'native' | 'browser'
}

export interface OpenTicket {
  ok: true
  message: string
  platform: VideoPlatform
  uploadUrl: string
  mime: string
  size: number
  /** As agreed with TikTok; YouTube takes the file whole. */
  chunks: ByteRange[]
  publishId: string
  privacy: string
}

/**
 * `ok` tells the two apart: only an open ticket has an address to upload to.
 */
export type DirectVideoUploadTicket = OpenTicket | (VideoOutcome & { ok: false })

export interface VideoOutcome extends Submitted {
  ok: boolean
  message: string
}

export interface VideoUploadReport extends VideoOutcome {
  postId: string
  platform: VideoPlatform
  publishId?: string
  privacy?: string
  remoteId?: string
  url?: string
}

export type OnFraction = (fraction: number) => void

export interface VideoServer {
  videoTransport: () => VideoUploadRequest['transport']
  startVideoUpload: (request: VideoUploadRequest) => Promise<DirectVideoUploadTicket>
  /**
   * Resolves with `ok: false` when the upload fails; it rejects with `UnansweredUpload` when the
   * app stays silent.
   */
  transferVideo: (
    ticket: OpenTicket,
    file: File,
    postId: string,
    onFraction: OnFraction,
  ) => Promise<VideoUploadResult>
  reportVideoUpload: (report: VideoUploadReport) => Promise<VideoOutcome>
  /** What it reads is shown, too. */
  readPost: (postId: string) => Promise<Pick<Post, 'publishRefs' | 'approval' | 'refusals'>>
}

/** A platform may have a video of which the server has not heard. */
export class LostReport extends TypeError {
  /**
   * The words to show if the video turns out to have arrived after all.
   */
  readonly ifLive: string

  constructor({ platform, privacy = '', message }: VideoUploadReport) {
    super(lostAnswer().message)
    // The post itself tells the copy's address.
    this.ifLive = platform === 'youtube' ? youtubeUploadMessage('', privacy) : message
  }
}

/** The phone app has been silent for too long. It may have sent the video, and may still say so. */
export class UnansweredUpload extends TypeError {
  /**
   * May stay pending for good, so nothing should wait for it before going on.
   */
  readonly lateAnswer: Promise<VideoUploadResult | undefined>

  constructor(lateAnswer: Promise<VideoUploadResult | undefined>) {
    super(lostAnswer().message)
    this.lateAnswer = lateAnswer
  }
}

/** Videos that a platform has, while the server has not answered their report. Another file starts afresh. */
const unreported = new WeakMap<File, Map<string, VideoUploadReport>>()

/**
 * A failure still carries `publishId`. An arrived TikTok video is known by that id alone, while
 * YouTube's own id is read from the body of the upload's answer.
 */
function reportOf(postId: string, ticket: OpenTicket, result: VideoUploadResult): VideoUploadReport {
  const { platform, publishId, privacy } = ticket
  if (!result.ok)
    return { postId, platform, ok: false, message: videoUploadErrorText(platform, result), publishId }

  const arrived = { postId, platform, ok: true, privacy }
  if (platform === 'tiktok')
    return { ...arrived, message: tiktokUploadMessage(privacy), publishId, remoteId: '', url: '' }
  const remoteId = idFromJson(result.body)
  // Any privacy other than `public` is worded as private.
  const message = youtubeUploadMessage(remoteId, privacy === 'public' ? 'public' : 'private')
  return { ...arrived, message, remoteId, url: youtubeWatchUrl(remoteId) }
}

/** Gets a ticket, brings the file to the platform, and reports how that went. The server has the last word. */
export async function uploadVideoDirect(
  server: VideoServer,
  { file, onProgress, ...post }: VideoPost & { file: File; onProgress: (status: string) => void },
): Promise<VideoOutcome> {
  const mime = normalizeVideoMime(file.type, file.name)
  // An unreadable type ends here, before the server is asked for anything.
  if (!mime) return { ok: false, message: VIDEO_UNREADABLE[pageLocale()] }
  const tell = (status: string) => onProgress(`${platformDisplayName(post.platform)} ${status}`)
  // A fraction of 0.456 is told as %46; the cap keeps rounding or an overshoot from going past
  // %100.
  const tellFraction: OnFraction = (fraction) =>
    tell(`yükleniyor… %${Math.min(100, Math.round(fraction * 100))}`)

  const kept = unreported.get(file) ?? new Map<string, VideoUploadReport>()
  unreported.set(file, kept)
  // One file may go to several posts and platforms, each with its own report.
  const slot = `${post.postId}/${post.platform}`
  let report = kept.get(slot)
  if (!report) {
    tell('hazırlanıyor…')
    const transport = server.videoTransport()
    const ticket = await server.startVideoUpload({
      ...post,
      mime,
      size: file.size,
      fileName: file.name,
      transport,
    })
    // A refused ticket is itself the outcome: nothing was sent, so there is nothing to report.
    if (!ticket.ok) return ticket
    tellFraction(0)
    const reportResult = (result: VideoUploadResult) => reportOf(post.postId, ticket, result)
    // Only a late success is worth reporting. Reading the post afterwards brings the page up to
    // date, since the caller has already had its error.
    async function takeLate(late?: VideoUploadResult) {
      if (!late?.ok) return
      await server.reportVideoUpload(reportResult(late))
      await server.readPost(post.postId)
    }
    const result = await server.transferVideo(ticket, file, post.postId, tellFraction).catch((error) => {
      if (!(error instanceof UnansweredUpload)) throw error
      // Not awaited: the caller gets `LostReport` at once, and a failure of the late report has
      // nobody left to tell.
      void error.lateAnswer.then(takeLate).catch(() => {})
      throw new LostReport(reportResult({ ok: true, status: 0, body: '', message: '' }))
    })
    report = reportResult(result)
  }
  // Kept before it is sent: if the call below fails, the next try with this file skips the ticket
  // and the transfer. A failed upload is not kept, so its retry starts with a new ticket.
  if (report.ok) {
    kept.set(slot, report)
    tell('kontrol ediliyor…')
  }
  const outcome = await server.reportVideoUpload(report).catch((error: unknown) => {
    // Even where the report has not left the device, the platform may have the video.
    throw report.ok && isUnanswered(error) ? new LostReport(report) : error
  })
  // Any answer settles the report, even one with `ok: false`; a later call then uploads anew.
  kept.delete(slot)
  return outcome
}
