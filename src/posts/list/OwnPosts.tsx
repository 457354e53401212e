/*
 * Draws the person's own posts as cards, or one of two empty notices. The query supplies the state
 * of loading while `visible` replaces its data, so the cards are what filter and search leave. A
 * card only reports its id through onDelete; asking and deleting are up to the caller. Beyond
 * MOST_CARDS the shelves change to a way of drawing whose code is loaded on demand.
 */
import type { UseQueryResult } from '@tanstack/react-query'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import type { Post } from '#posts/post.ts'
import { PostCard } from './PostCard.tsx'
import { EmptyShelf } from './shelves/EmptyShelf.tsx'
import { PendingShelves } from './shelves/PendingShelves.tsx'
import { MOST_CARDS, Shelves, type ShelvesProps } from './shelves/Shelves.tsx'

const LongShelves = lazyPart(async () => (await import('./shelves/LongShelves.tsx')).LongShelves<Post>)

const HOW_TO_DELETE = defineTexts({
  tr: 'Silmek için gönderiye uzun bas.',
  en: 'Press and hold a post to delete it.',
})

interface OwnPostsProps {
  query: UseQueryResult<Post[]>
  /** What filter and search leave; none until the posts have come. */
  visible: Post[] | undefined
  /**
   * Picks the empty notice: true means that filter or search left nothing, false that there was
   * nothing to filter.
   */
  hasAny: boolean
  onDelete: (id: string) => void
}

export function OwnPosts({ query, visible, hasAny, onDelete }: OwnPostsProps) {
  const t = usePostWords()
  const howToDelete = useTexts(HOW_TO_DELETE)
  return (
    <Loaded query={{ ...query, data: visible }} failed={t('feed.error')} waiting={<PendingShelves />}>
      {(posts) =>
        posts.length > 0 ? (
          <>
            <p className="mb-3 hidden text-smallest text-soft pointer-coarse:block">{howToDelete}</p>
            <PostShelves label={t('feed.title')} items={posts}>
              {(post) => <PostCard post={post} onLongPress={onDelete} />}
            </PostShelves>
          </>
        ) : hasAny ? (
          <EmptyShelf title="feed.emptyTitle" body="feed.emptyBody" />
        ) : (
          <EmptyShelf title="empty.homeTitle" body="empty.homeBody" />
        )
      }
    </Loaded>
  )
}

/** Once long, the list stays with that way to draw it, or a card that goes would take the focus from the others. */
function PostShelves(props: ShelvesProps<Post>) {
  const [isLong, setLong] = useState(false)
  // Setting state while rendering makes React render this component again at once; the isLong test
  // keeps that from looping. The state goes when the component does, so a list that was emptied
  // starts short again.
  if (!isLong && props.items.length > MOST_CARDS) setLong(true)
  const shelves = <Shelves {...props} />
  return isLong ? <LongShelves {...props} beginning={shelves} /> : shelves
}
