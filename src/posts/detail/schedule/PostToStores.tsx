import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { StoresRow } from '#shopdesk/stores/StoresRow.tsx'

const StoreWriteBlock = lazyPart(
  async () => (await import('#shopdesk/stores/StoreWriteBlock.tsx')).StoreWriteBlock,
)

export function PostToStores() {
  const { post, own, caption } = usePostDetail()
  return (
    <StoresRow className="-mb-2 w-full border-t">
      <StoreWriteBlock
        title={own.valueOf('title') || (post.productName ?? '')}
        description={caption.text}
        imageUrl={post.processedImage}
        fallback={<Skeleton className="h-40" />}
      />
    </StoresRow>
  )
}
