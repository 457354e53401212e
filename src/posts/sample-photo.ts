import { tellFailure } from '#core/errors/tell-failure.ts'
import type { Post } from './post.ts'

let isAsked = false

/** Whoever has only tried the composer is asked before the sample reaches their customers. */
export async function maySendSample({ isSample }: Partial<Pick<Post, 'isSample'>>): Promise<boolean> {
  if (!isSample) return true
  // By a press before this one, whose question may still be on its way.
  if (isAsked) return false
  isAsked = true
  try {
    return await (await import('./ask-about-sample.ts')).askAboutSample()
  } catch (error) {
    tellFailure(error)
    return false
  } finally {
    isAsked = false
  }
}
