/*
 * Renders posts as a divided list in which the whole row links to the post's page. The caller
 * gives the second line of a row as a function of its post, so the same list serves panels with
 * one fixed word and panels that work out a line for each post.
 */
import { Link } from '@tanstack/react-router'
import { ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { BoardPost } from './today-board.ts'
import { WAITING_TEXTS } from './waiting-texts.ts'

/**
 * Generic so that the function gets the caller's own type: UnsentPosts can read heldBy from its
 * rows without a cast.
 */
interface PostRowsProps<Post> {
  posts: Post[]
  /** What a row says under the post's name. */
  children: (post: Post) => ReactNode
}

/** Posts of a board that are dealt with on their own pages. */
export function PostRows<Post extends BoardPost>({ posts, children }: PostRowsProps<Post>) {
  const { untitled } = useTexts(WAITING_TEXTS)
  return (
    <ul className="divide-y border-y">
      {posts.map((post) => (
        <li key={post.id}>
          <Link to="/posts/$id" params={{ id: post.id }} className="ui-row">
            <Photo
              src={post.thumbnail}
              alt=""
              isVideo={post.mediaKind === 'video'}
              className="w-[48px] flex-none rounded-thumb"
            />
            <span className="min-w-0 flex-1">
              <span translate="no" className="block text-name">
                <BreakableName>{post.title || untitled}</BreakableName>
              </span>{' '}
              <span className="block text-small text-soft">{children(post)}</span>
            </span>
            <ChevronRight className="text-soft" />
          </Link>
        </li>
      ))}
    </ul>
  )
}
