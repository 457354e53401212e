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
  const presentation = postStatusPresentation(status, publishedAt, publishRefs)
  const isHeld = (approval === 'pending' || approval === 'changes') && !isPublished(status)
  const { tone, ...words } = isHeld
    ? APPROVAL_STATES[approval]
    : { ...presentation, tone: status === 'scheduled' ? ('due' as const) : STATE_TONES[presentation.tone] }
  return (
    <State pill tone={tone} className={className}>
      {words[locale]}
    </State>
  )
}
