/*
 * Starts a generation job for a wish, waits until it has completed and returns its result as the
 * post.
 */
import { expect } from 'vitest'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { jobStatus } from '#service/jobs/jobs.ts'
import { startPostGeneration } from '#service/posts/create-post.ts'
import { makeWish } from './make-post.ts'

/** A post as the composer makes it. The test's file runs `postJob`, with `startJobs`. */
export async function makeDraft(actor: Actor, changes: Partial<PostGenerationInput> = {}): Promise<Post> {
  const { jobId } = await startPostGeneration(actor, makeWish(changes))
  // A job that fails never reaches this status, so the poll runs out of time and the test fails
  // here.
  await expect.poll(() => jobStatus(actor.workspaceId, jobId)?.status, { interval: 5 }).toBe('completed')
  return jobStatus(actor.workspaceId, jobId)?.result as Post
}
