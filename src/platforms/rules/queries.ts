/*
 * Wraps the caption fix as mutation options for React Query; retryIfLost decides whether a failed
 * call is sent again.
 */
import { mutationOptions } from '@tanstack/react-query'
import type { PlatformId } from '#core/config/platforms.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { fixCaptionForPlatformFn } from './operations.ts'

export const fixCaptionMutation = () =>
  mutationOptions({
    mutationFn: (data: { platform: PlatformId; caption: string }) => fixCaptionForPlatformFn({ data }),
    retry: retryIfLost,
  })
