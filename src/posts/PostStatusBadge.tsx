import { State, type StateTone } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { postStatusPresentation, type StatusPresentation } from './post-status.ts'
import type { Post } from './post.ts'

const STATE_TONES: Record<StatusPresentation['tone'], StateTone> = {
  success: 'done',
  warning: 'warning',
  neutral: 'idle',
  danger: 'failed',
}

interface PostStatusBadgeProps extends Pick<Post, 'status' | 'publishedAt'> {
  publishRefs?: Post['publishRefs']
  className?: string
}

export function PostStatusBadge({ status, publishedAt, publishRefs, className }: PostStatusBadgeProps) {
  const { locale } = useLocale()
  const presentation = postStatusPresentation(status, publishedAt, publishRefs)
  return (
    <State pill tone={status === 'scheduled' ? 'due' : STATE_TONES[presentation.tone]} className={className}>
      {presentation[locale]}
    </State>
  )
}
