import { listOf } from '#core/operations/answers.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { listPosts } from '#posts/operations.ts'
import type { Post } from '#posts/post.ts'

const copyOnX = ({ publishRefs }: Post) => publishRefs.find(({ platform, url }) => platform === 'x' && url)

/** The address of the shop's latest post on X, if it has this text. */
export async function findOnX(text: string): Promise<string | undefined> {
  const latest = (await listOf<Post>(listPosts())).find(copyOnX)
  return latest && captionForPlatform(latest.caption, 'x') === text ? copyOnX(latest)?.url : undefined
}
