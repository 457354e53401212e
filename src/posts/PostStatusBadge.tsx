import { State, type StateTone } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { APPROVAL_STATES, postStatusPresentation, type StatusPresentation } from './post-status.ts'
import { isPublished, type Post } from './post.ts'

const STATE_TONES: Record<StatusPresentation['tone'], StateTone> = {
  success: 'done',
  warning: 'warning',
  neutral: 'idle',
  danger: 'failed',
}

interface PostStatusBadgeProps extends Pick<Post, 'status' | 'approval' | 'publishedAt'> {
  publishRefs?: Post['publishRefs']
  className?: string
}

export function PostStatusBadge({
  status,
  approval,
  publishedAt,
  publishRefs,
  className,
}: PostStatusBadgeProps) {
  const { locale } = useLocale()
  const held =
    approval && approval !== 'approved' && !isPublished(status) ? APPROVAL_STATES[approval] : undefined
  const presentation = held ?? postStatusPresentation(status, publishedAt, publishRefs)
  return (
    <State
      pill
      tone={status === 'scheduled' && !held ? 'due' : STATE_TONES[presentation.tone]}
      className={className}
    >
      {presentation[locale]}
    </State>
  )
}
