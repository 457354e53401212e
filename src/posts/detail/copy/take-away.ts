import { copyText } from '#core/browser/clipboard.ts'
// Taking a post elsewhere by hand. Every function answers with what really happened.
import { downloadAddress, downloadBlob } from '#core/browser/download.ts'
import { getNativeBridge } from '#core/browser/native-bridge.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { ensureImageDataUrl } from '#media/upload/image-data-url.ts'
import type { Post } from '#posts/post.ts'
import { googleBusinessText, imageFileName } from './copy-text.ts'

const GOOGLE_BUSINESS_URL = 'https://business.google.com/'

function openInNewTab(address: string): void {
  window.open(address, '_blank', 'noopener,noreferrer')
}

async function downloadImageUrl(
  image: string,
  name = imageFileName(''),
): Promise<'downloaded' | 'opened' | 'skipped'> {
  const address = image.trim()
  if (address.startsWith('data:')) {
    downloadAddress(address, name)
    return 'downloaded'
  }
  if (!safeHref(address)) return 'skipped'
  try {
    const response = await fetch(address, { credentials: 'same-origin' })
    if (!response.ok) throw new Error(`The image answered ${response.status}`)
    downloadBlob(await response.blob(), name)
    return 'downloaded'
  } catch {
    openInNewTab(address)
    return 'opened'
  }
}

/** `saved`: the phone app has put it into the gallery. */
export async function downloadPostImage(
  post: Pick<Post, 'productName' | 'processedImage'>,
): Promise<'saved' | 'downloaded' | 'opened'> {
  const name = imageFileName(post.productName)
  const image = await ensureImageDataUrl(post.processedImage)
  const bridge = getNativeBridge()
  if (image && bridge?.saveImage) {
    bridge.saveImage(image, name)
    return 'saved'
  }
  const outcome = await downloadImageUrl(image, name)
  if (outcome === 'skipped') throw new Error('Görsel alınamadı')
  return outcome
}

/** Google's page opens only when there is something to bring along. */
export async function copyForGoogleBusiness(
  post: Record<'caption' | 'hashtags' | 'imageUrl', string>,
): Promise<'both' | 'text' | 'image' | 'nothing'> {
  const hasText = await copyText(googleBusinessText(post.caption, post.hashtags))
  const hasImage = (await downloadImageUrl(post.imageUrl)) === 'downloaded'
  if (!hasText && !hasImage) return 'nothing'
  openInNewTab(GOOGLE_BUSINESS_URL)
  if (hasText && hasImage) return 'both'
  return hasText ? 'text' : 'image'
}
