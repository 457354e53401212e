/*
 * Decides, without side effects, what the publish button can do for the current selection. The
 * input is first checked for states that stop everything, then narrowed to the candidates, and
 * each candidate either gets a reason to be skipped or is runnable. One runnable platform is
 * enough to enable the button; with none, the kinds of the skips decide between a link to the
 * accounts and a disabled button with reasons. The texts come from the locale in the input, and
 * `canRun` reads the finished plan.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { parseAddress } from '#core/config/safe-href.ts'
import { platformName } from '#platforms/names.ts'
import { isVideoPlatform } from './video-platform.ts'

const TEXTS = defineTexts({
  tr: {
    share: 'Paylaş',
    retry: 'Başarısızları yeniden dene',
    connect: 'Hesap bağla',
    checking: 'Bağlantı kontrol ediliyor.',
    running: 'Yayın sürüyor.',
    allUnlinked: 'Seçilen hesap bağlı değil. Hesabı bağla.',
    noneLeft: 'Yayınlanacak hesap kalmadı.',
    unknownInstagram: 'Instagram hesabı tanınmadı. Hesabı yeniden bağla.',
    photoRefused: 'Instagram bu fotoğrafı kabul etmedi. Görseli yeniden yükle.',
    videoOnly: (name: string) => `${name} yalnız video kabul eder.`,
    pickVideo: 'Video yayını için dosyayı yeniden seç.',
    liveOnInstagram: "Bu paylaşım Instagram'da zaten yayında.",
    live: 'Bu paylaşım zaten yayında.',
    unlinked: 'Bu hesap bağlı değil.',
  },
  en: {
    share: 'Share',
    retry: 'Try the failed ones again',
    connect: 'Connect account',
    checking: 'Checking the connection.',
    running: 'Publishing is under way.',
    allUnlinked: 'The chosen account is not connected. Connect it.',
    noneLeft: 'No account is left to publish to.',
    unknownInstagram: 'The Instagram account was not recognised. Reconnect it.',
    photoRefused: 'Instagram did not accept this photo. Upload the picture again.',
    videoOnly: (name) => `${name} only accepts video.`,
    pickVideo: 'Pick the video file again to publish it.',
    liveOnInstagram: 'This post is already live on Instagram.',
    live: 'This post is already live.',
    unlinked: 'This account is not connected.',
  },
})

export interface PublishPlanInput {
  locale: Locale
  connectionsReady: boolean
  connected: readonly PlatformId[]
  alreadyLive: readonly PlatformId[]
  /** In the order in which they were selected, which is the order of publishing. */
  platforms: readonly PlatformId[]
  /**
   * Stands in for the selection when `platforms` is empty.
   */
  fallbackPlatform: PlatformId
  imageDataUrl: string
  mediaKind?: MediaKind | null
  /**
   * Looked at only for video platforms; Instagram and the others run a video post without it.
   */
  videoReady: boolean
  professionalId: boolean
  busy: boolean
  /**
   * Missing or empty means an ordinary run. Otherwise it narrows the selection and never adds to
   * it.
   */
  retryOnly?: readonly PlatformId[]
}

interface SkippedPlatform {
  platform: PlatformId
  kind: 'live' | 'blocked' | 'unlinked'
  message: string
}

export interface PublishPlan {
  label: string
  disabled: boolean
  /** Why nothing can run; empty when something can. */
  reason: string
  /** What the button does: wait for the connections, start a run, or lead to the accounts. */
  mode: 'wait' | 'publish' | 'connect'
  runnable: PlatformId[]
  skipped: SkippedPlatform[]
}

function isJpegDataUrl(text: string): boolean {
  // The `+` demands at least one character of data, so a bare `data:image/jpeg;base64,` fails.
  // `\s` lets line breaks inside the data pass. Only the form is tested; nothing is decoded.
  return /^data:image\/jpe?g;base64,[a-z\d+/=\s]+$/i.test(text.trim())
}

function isOwnMediaJpeg(text: string): boolean {
  const address = text.trim()
  // Parsing a full address drops its query, so `….JPEG?v=2` still ends in its extension. Anything
  // else is matched as a path just as it stands.
  const path = /^https?:\/\//i.test(address) ? parseAddress(address)?.pathname : address
  const ending = /^\/api\/media\/[\w-]{20,}\.(\w+)$/.exec(path ?? '')?.[1]
  return /^jpe?g$/i.test(ending ?? '')
}

/**
 * Gives the text of what stands in the way on a linked platform, or undefined when nothing does.
 * Platforms other than Instagram and the video platforms have no conditions here.
 */
function blockOf(platform: PlatformId, input: PublishPlanInput): string | undefined {
  const texts = TEXTS[input.locale]
  const isVideo = input.mediaKind === 'video'
  if (platform === 'instagram') {
    if (!input.professionalId) return texts.unknownInstagram
    // A video post needs no JPEG, so its image address is not looked at.
    const isTaken = isVideo || isJpegDataUrl(input.imageDataUrl) || isOwnMediaJpeg(input.imageDataUrl)
    return isTaken ? undefined : texts.photoRefused
  }
  if (!isVideoPlatform(platform)) return undefined
  if (!isVideo) return texts.videoOnly(platformName(platform, 'connect'))
  return input.videoReady ? undefined : texts.pickVideo
}

function skipOf(platform: PlatformId, input: PublishPlanInput): SkippedPlatform | undefined {
  const texts = TEXTS[input.locale]
  // Comes before the check for a link, so that a platform which has the post is called live even
  // after its account was unlinked.
  if (input.alreadyLive.includes(platform)) {
    const message = platform === 'instagram' ? texts.liveOnInstagram : texts.live
    return { platform, kind: 'live', message }
  }
  if (!input.connected.includes(platform)) return { platform, kind: 'unlinked', message: texts.unlinked }
  const message = blockOf(platform, input)
  return message ? { platform, kind: 'blocked', message } : undefined
}

/** Which platforms can be published now, which are skipped and why, and what the button says and does. */
export function buildPublishPlan(input: PublishPlanInput): PublishPlan {
  const { platforms, fallbackPlatform, retryOnly = [] } = input
  const texts = TEXTS[input.locale]
  const isRetry = retryOnly.length > 0
  // The base of every plan returned below: nothing runs unless a branch says otherwise.
  const closed: PublishPlan = {
    label: isRetry ? texts.retry : texts.share,
    disabled: true,
    reason: '',
    mode: 'publish',
    runnable: [],
    skipped: [],
  }
  // Until the connections are known, `connected` cannot be relied on, so this precedes all else.
  // Even a retry shows the plain share label here.
  if (!input.connectionsReady) return { ...closed, label: texts.share, reason: texts.checking, mode: 'wait' }
  if (input.busy) return { ...closed, reason: texts.running }

  const selected = platforms.length > 0 ? platforms : [fallbackPlatform]
  // Filtering the selection, not `retryOnly`, keeps the order of selection. With `instagram,
  // facebook` selected and `facebook, youtube` to retry, only `facebook` remains.
  const candidates = selected.filter((platform) => !isRetry || retryOnly.includes(platform))
  const skipped = candidates.flatMap((platform) => skipOf(platform, input) ?? [])
  const runnable = candidates.filter((platform) => !skipped.some((skip) => skip.platform === platform))
  if (runnable.length > 0) return { ...closed, disabled: false, runnable, skipped }

  // Live platforms need nothing more, so they do not count when choosing the next step: `x` live
  // and `linkedin` unlinked still leads to the accounts.
  const open = skipped.filter(({ kind }) => kind !== 'live')
  // `every` is true for an empty list, hence the check of the length. One `blocked` platform among
  // them is enough to show the reasons instead.
  if (open.length > 0 && open.every(({ kind }) => kind === 'unlinked')) {
    const { connect: label, allUnlinked: reason } = texts
    return { ...closed, label, disabled: false, reason, mode: 'connect', skipped }
  }
  // The set keeps two live platforms from giving the same sentence twice. The joined text is empty
  // when the retry filter left no candidates, and `noneLeft` then fills in.
  const reason = [...new Set(skipped.map(({ message }) => message))].join(' ') || texts.noneLeft
  return { ...closed, reason, skipped }
}

/**
 * A plan in `connect` mode is enabled too, so `disabled` alone does not tell whether a run may
 * start.
 */
export function canRun(plan: PublishPlan): boolean {
  return plan.mode === 'publish' && !plan.disabled && plan.runnable.length > 0
}
