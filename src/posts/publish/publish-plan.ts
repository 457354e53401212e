import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { parseAddress } from '#core/config/safe-href.ts'
import { platformName } from '#platforms/names.ts'
import { isVideoPlatform } from './video-platform.ts'

export interface PublishPlanInput {
  connectionsReady: boolean
  connected: readonly PlatformId[]
  alreadyLive: readonly PlatformId[]
  /** In the order in which they were selected, which is the order of publishing. */
  platforms: readonly PlatformId[]
  fallbackPlatform: PlatformId
  imageDataUrl: string
  mediaKind?: MediaKind | null
  videoReady: boolean
  professionalId: boolean
  busy: boolean
  retryOnly?: readonly PlatformId[]
}

interface SkippedPlatform {
  platform: PlatformId
  kind: 'live' | 'blocked' | 'unlinked'
  message: string
}

/** Its texts are Turkish in both languages. */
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
  return /^data:image\/jpe?g;base64,[a-z\d+/=\s]+$/i.test(text.trim())
}

function isOwnMediaJpeg(text: string): boolean {
  const address = text.trim()
  const path = /^https?:\/\//i.test(address) ? parseAddress(address)?.pathname : address
  const ending = /^\/api\/media\/[\w-]{20,}\.(\w+)$/.exec(path ?? '')?.[1]
  return /^jpe?g$/i.test(ending ?? '')
}

function blockOf(platform: PlatformId, input: PublishPlanInput): string | undefined {
  const isVideo = input.mediaKind === 'video'
  if (platform === 'instagram') {
    if (!input.professionalId) return 'Instagram hesabı tanınmadı. Hesabı yeniden bağla.'
    const isTaken = isVideo || isJpegDataUrl(input.imageDataUrl) || isOwnMediaJpeg(input.imageDataUrl)
    return isTaken ? undefined : 'Instagram bu fotoğrafı kabul etmedi. Görseli yeniden yükle.'
  }
  if (!isVideoPlatform(platform)) return undefined
  if (!isVideo) return `${platformName(platform, 'connect')} yalnız video kabul eder.`
  return input.videoReady ? undefined : 'Video yayını için dosyayı yeniden seç.'
}

function skipOf(platform: PlatformId, input: PublishPlanInput): SkippedPlatform | undefined {
  if (input.alreadyLive.includes(platform)) {
    const message =
      platform === 'instagram' ? "Bu paylaşım Instagram'da zaten yayında." : 'Bu paylaşım zaten yayında.'
    return { platform, kind: 'live', message }
  }
  if (!input.connected.includes(platform))
    return { platform, kind: 'unlinked', message: 'Bu hesap bağlı değil.' }
  const message = blockOf(platform, input)
  return message ? { platform, kind: 'blocked', message } : undefined
}

/** Which platforms can be published now, which are skipped and why, and what the button says and does. */
export function buildPublishPlan(input: PublishPlanInput): PublishPlan {
  const { platforms, fallbackPlatform, retryOnly = [] } = input
  const isRetry = retryOnly.length > 0
  const closed: PublishPlan = {
    label: isRetry ? 'Başarısızları yeniden dene' : 'Paylaş',
    disabled: true,
    reason: '',
    mode: 'publish',
    runnable: [],
    skipped: [],
  }
  if (!input.connectionsReady)
    return { ...closed, label: 'Paylaş', reason: 'Bağlantı kontrol ediliyor.', mode: 'wait' }
  if (input.busy) return { ...closed, reason: 'Yayın sürüyor.' }

  const selected = platforms.length > 0 ? platforms : [fallbackPlatform]
  const candidates = selected.filter((platform) => !isRetry || retryOnly.includes(platform))
  const skipped = candidates.flatMap((platform) => skipOf(platform, input) ?? [])
  const runnable = candidates.filter((platform) => !skipped.some((skip) => skip.platform === platform))
  if (runnable.length > 0) return { ...closed, disabled: false, runnable, skipped }

  if (skipped.length > 0 && skipped.every(({ kind }) => kind === 'unlinked')) {
    const reason = 'Seçilen hesap bağlı değil. Hesabı bağla.'
    return { ...closed, label: 'Hesap bağla', disabled: false, reason, mode: 'connect', skipped }
  }
  const reason =
    [...new Set(skipped.map(({ message }) => message))].join(' ') || 'Yayınlanacak hesap kalmadı.'
  return { ...closed, reason, skipped }
}

export function canRun(plan: PublishPlan): boolean {
  return plan.mode === 'publish' && !plan.disabled && plan.runnable.length > 0
}
