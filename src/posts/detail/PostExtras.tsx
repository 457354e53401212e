import { RepostPanel } from './accounts/RepostPanel.tsx'
import { CopyTools } from './copy/CopyTools.tsx'
import { PostScore } from './media/PostScore.tsx'
import { usePostDetail } from './post-detail.ts'
import { RejectPost } from './RejectPost.tsx'
import { InstagramLook } from './text/InstagramLook.tsx'

/** All that stands below the accounts, where no first view reaches. */
export function PostExtras() {
  const { published } = usePostDetail()
  return (
    <>
      {published && <RepostPanel />}
      <div className="grid gap-x-8 sm:grid-cols-2">
        <CopyTools />
        <RejectPost />
      </div>
      <div className="flex flex-wrap items-start gap-8">
        <InstagramLook />
        <PostScore />
      </div>
    </>
  )
}
