/*
 * Shows the story switch once its stored state has arrived, and nothing before. While a change is
 * being saved, the value shown is the requested one.
 */
import { useQuery } from '@tanstack/react-query'
import { AlsoStoryToggle } from '#posts/AlsoStoryToggle.tsx'
import { alsoStoryMutation, alsoStoryQuery } from '#posts/queries.ts'
import { usePostSwitch } from './use-post-switch.ts'

export function PostAlsoStoryToggle({ postId }: { postId: string }) {
  const stored = useQuery(alsoStoryQuery(postId)).data
  const { on, set } = usePostSwitch(Boolean(stored?.on), alsoStoryMutation(postId))
  return stored ? <AlsoStoryToggle value={on} onChange={set} /> : null
}
