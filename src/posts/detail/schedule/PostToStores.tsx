/*
 * Offers the post to the store block as a product. The block first gets stored values with the
 * title typed here, and calls latest for fresh ones, which come after prepare has stored the
 * changed texts.
 */
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { storedValue } from '#posts/detail/own/own-changes.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import type { Post } from '#posts/post.ts'
import { StoresRow } from '#shopdesk/stores/StoresRow.tsx'

const StoreWriteBlock = lazyPart(
  async () => (await import('#shopdesk/stores/StoreWriteBlock.tsx')).StoreWriteBlock,
)

export function PostToStores() {
  const { post, own, caption, prepare, isTextOpen } = usePostDetail()
  // The description follows the open caption tab, and is the shared caption when no tab is set.
  const productOf = (now: Post) => ({
    title: storedValue(now, 'title'),
    description: storedValue(now, caption.tab ?? 'caption'),
    imageUrl: now.processedImage,
  })
  const shown = productOf(post)

  async function latest() {
    // When prepare stops, its undefined is passed on in place of a product.
    const ready = await prepare({ sends: [caption.tab ?? post.platform] })
    return ready && productOf(ready.post)
  }

  return (
    <StoresRow className="-mb-2 w-full border-t">
      <StoreWriteBlock
        product={{ ...shown, title: (isTextOpen && own.valueOf('title')) || shown.title }}
        latest={latest}
        postId={post.id}
        fallback={<Skeleton className="h-40" />}
      />
    </StoresRow>
  )
}
