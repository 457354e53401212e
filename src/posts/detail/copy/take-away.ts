// Taking a post elsewhere by hand. Every function answers with what really happened. None opens a tab, which Safari
// refuses after any waiting: that takes a press of its own.
import { copyText } from '#core/browser/clipboard.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { type SavedFile, saveFile } from '#media/save/save-file.ts'
import { ensureImageDataUrl } from '#media/upload/image-data-url.ts'
import type { Post } from '#posts/post.ts'
import { googleBusinessText, imageFileName } from './copy-text.ts'

/** `unreadable`: the file cannot be had, but the picture may be seen at its address. */
type TakenImage = SavedFile | 'unreadable'

async function saveImage(image: string, name = imageFileName('')): Promise<TakenImage | 'skipped'> {
  const address = image.trim()
  if (address.startsWith('data:')) return saveFile(address, name)
  if (!safeHref(address)) return 'skipped'
  try {
    const response = await fetch(address, { credentials: 'same-origin' })
    if (!response.ok) throw new Error(`The image answered ${response.status}`)
    return await saveFile(await response.blob(), name)
  } catch {
    return 'unreadable'
  }
}

export async function downloadPostImage(
  post: Pick<Post, 'productName' | 'processedImage'>,
): Promise<TakenImage> {
  const image = await ensureImageDataUrl(post.processedImage)
  const outcome = await saveImage(image, imageFileName(post.productName))
  if (outcome === 'skipped') throw new Error('Görsel alınamadı')
  return outcome
}

export async function copyForGoogleBusiness(
  post: Record<'caption' | 'hashtags' | 'imageUrl', string>,
): Promise<'both' | 'text' | 'image' | 'nothing'> {
  const hasText = await copyText(googleBusinessText(post.caption, post.hashtags))
  const image = await saveImage(post.imageUrl).catch(() => undefined)
  const hasImage = image === 'saved' || image === 'downloaded'
  if (!hasText && !hasImage) return 'nothing'
  if (hasText && hasImage) return 'both'
  return hasText ? 'text' : 'image'
}
