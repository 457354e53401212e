import { BIO_CLICK_PATH, type BioClickBeacon, type BioTapKind, MAX_TAP_SOURCE_LENGTH } from './bio-page.ts'

/** The report outlives the page, and the tap goes on to its link whatever becomes of it. */
export function sendBioClick(slug: string, kind: BioTapKind, target = ''): void {
  const source = new URLSearchParams(location.search).get('utm_source') ?? ''
  const beacon: BioClickBeacon = { slug, kind, target, src: source.slice(0, MAX_TAP_SOURCE_LENGTH) }
  const body = new Blob([JSON.stringify(beacon)], { type: 'text/plain' })
  try {
    if (navigator.sendBeacon) navigator.sendBeacon(BIO_CLICK_PATH, body)
    else fetch(BIO_CLICK_PATH, { method: 'POST', body, keepalive: true }).catch(() => undefined)
  } catch {
    // A tap that is not counted troubles nobody.
  }
}
