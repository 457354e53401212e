import { Skeleton } from '#core/ui/status/Skeleton.tsx'

export function PostSkeleton() {
  return (
    <div aria-busy className="post-layout">
      <Skeleton className="h-11 w-3/5" />
      <div className="post-media">
        <div className="counter">
          <Skeleton className="aspect-4/5 w-[48%] rounded-b-none lg:w-full" />
        </div>
      </div>
      <Skeleton className="h-96" />
    </div>
  )
}
