/*
 * Holds the place of a post's page while it loads, in the same `post-layout` that PostWorkspace
 * uses.
 */
import { Skeleton } from '#core/ui/status/Skeleton.tsx'

export function PostSkeleton() {
  return (
    <div aria-busy className="post-layout">
      <Skeleton className="h-11 w-3/5 max-md:mt-5" />
      <div className="post-stand max-lg:counter-wide lg:counter">
        <Skeleton className="aspect-4/5 w-[136px] rounded-b-none lg:w-full" />
      </div>
      <Skeleton className="h-96" />
    </div>
  )
}
