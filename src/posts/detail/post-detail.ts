import { createContext, use } from 'react'
import type { PostDetail } from './use-post-state.ts'

export const PostDetailContext = createContext<PostDetail | null>(null)

/** What the sections of a post's page share. */
export function usePostDetail(): PostDetail {
  const detail = use(PostDetailContext)
  if (!detail) throw new Error('A section of the post page stands outside it')
  return detail
}
