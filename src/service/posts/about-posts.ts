import type { Post } from '#posts/post.ts'
import type { Stand } from '#service/notifications/items.ts'
import type { Message } from '#service/notifications/notify.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { requireDetails } from './posts.ts'

/** What every notice about posts has. With a `stand` it goes by itself, once none of them stands so any more. */
export function aboutPosts(
  workspaceId: WorkspaceId,
  posts: [Post, ...Post[]],
  stand?: Stand,
): Pick<Message, 'product' | 'path' | 'shop' | 'isOpen' | 'matter'> {
  const [{ id }] = posts
  return {
    product: requireDetails(workspaceId, id).shareDesk,
    path: `/posts/${id}`,
    shop: workspaceId,
    isOpen: stand !== undefined,
    matter: stand && { posts: posts.map((post) => post.id), stand },
  }
}
