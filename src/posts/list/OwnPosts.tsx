import type { UseQueryResult } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { usePostWords } from '#locale/use-post-words.ts'
import type { Post } from '#posts/post.ts'
import { PostCard } from './PostCard.tsx'
import { EmptyShelf } from './shelves/EmptyShelf.tsx'
import { PendingShelves } from './shelves/PendingShelves.tsx'
import { Shelves } from './shelves/Shelves.tsx'

interface OwnPostsProps {
  query: UseQueryResult<Post[]>
  /** What filter and search leave; none until the posts have come. */
  visible: Post[] | undefined
  hasAny: boolean
  onDelete: (id: string) => void
}

export function OwnPosts({ query, visible, hasAny, onDelete }: OwnPostsProps) {
  const t = usePostWords()
  return (
    <Loaded query={{ ...query, data: visible }} failed={t('feed.error')} waiting={<PendingShelves />}>
      {(posts) =>
        posts.length > 0 ? (
          <Shelves label={t('feed.title')} items={posts}>
            {(post) => <PostCard post={post} onLongPress={onDelete} />}
          </Shelves>
        ) : hasAny ? (
          <EmptyShelf title="feed.emptyTitle" body="feed.emptyBody" />
        ) : (
          <EmptyShelf title="empty.homeTitle" body="empty.homeBody" />
        )
      }
    </Loaded>
  )
}
