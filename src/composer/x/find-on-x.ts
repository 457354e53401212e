import { longAnswer } from '#core/operations/answers.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { listPosts } from '#posts/operations.ts'
import type { Post } from '#posts/post.ts'

/** The addresses of the shop's posts on X that have this text. */
export async function findOnX(text: string): Promise<string[]> {
  const posts = await longAnswer<Post[]>(listPosts())
  return posts
    .filter(({ caption }) => captionForPlatform(caption, 'x') === text)
    .flatMap(({ publishRefs }) => publishRefs.find(({ platform }) => platform === 'x')?.url ?? [])
}
