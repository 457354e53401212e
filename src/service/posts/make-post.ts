import type { Post } from '#posts/post.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { transaction } from '#service/store/store.ts'
import { removeDraftsReplacedBy } from './drafts.ts'
import { addPost, findPost, type PostDetails } from './posts.ts'
import { readPost } from './read-post.ts'
import { countUse } from './usage.ts'
import { writePost } from './write-post.ts'

/** A post that has everything but, perhaps, its caption. */
export interface PreparedPost {
  post: Post
  details: PostDetails
  needsWriter: boolean
}

async function makePost({ id, owner, locale, input }: Job<PreparedPost>): Promise<Post> {
  const { post, details, needsWriter } = input
  // A job that a restart interrupted runs again, perhaps after its post was stored.
  const isStored = () => findPost(owner, post.id) !== undefined
  const written = needsWriter && !isStored() ? await writePost(owner, post, details, { locale }) : undefined
  if (isStored()) return readPost(owner, post.id)
  // The form was corrected meanwhile: the same job comes again, and makes the post from that.
  const wanted = postJob.openInput(owner, id) ?? input
  if (wanted.details.wishKey !== details.wishKey) return post

  const draftedCaption = written?.caption ?? post.caption
  transaction(() => {
    removeDraftsReplacedBy(owner, wanted.post)
    // The same form may have come again with pictures of its own, in place of these.
    addPost(owner, { ...wanted.post, ...written }, { ...wanted.details, draftedCaption })
    countUse(owner, 'postsUsed', new Date())
    if (written) countUse(owner, 'aiTextUsed', new Date())
  })
  return readPost(owner, post.id)
}

export const postJob = defineJob('make-post', makePost)
