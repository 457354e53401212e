import { useQuery } from '@tanstack/react-query'
import { aiVideoStateQuery } from './queries.ts'

/** Whether the settings offer template videos. Until that is known they do not. */
export function useAiVideoVisible(): boolean {
  return useQuery({ ...aiVideoStateQuery(), staleTime: 60_000 }).data?.visible === true
}
