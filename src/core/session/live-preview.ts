import { hostName, LIVE_PREVIEW_HOST_SUFFIX } from '#core/config/hosts.ts'

/** The builder's live preview runs in a frame that gets no cookies, so its session is the bearer token alone. */
export function isLivePreviewHost(host = typeof location === 'undefined' ? '' : location.host): boolean {
  return hostName(host).endsWith(LIVE_PREVIEW_HOST_SUFFIX)
}
