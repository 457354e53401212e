/*
 * Chooses the badge for a post's state. A scheduled post that no open approval holds up goes to
 * `PlanState`, which may show a warning in place of the usual words. Other posts get a plain pill,
 * worded by the approval or by the status.
 */
import type { ComponentProps } from 'react'
import { State, type StateTone } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { PlanState } from './PlanState.tsx'
import { APPROVAL_STATES, postStatusPresentation, type StatusPresentation } from './post-status.ts'
import { isPublished, targetsLeft, type Post } from './post.ts'

/**
 * The `Record` type makes a new presentation tone fail to compile until it is mapped here.
 */
const STATE_TONES: Record<StatusPresentation['tone'], StateTone> = {
  success: 'done',
  warning: 'warning',
  neutral: 'idle',
  danger: 'failed',
}

interface PostStatusBadgeProps extends Pick<ComponentProps<typeof PlanState>, 'isTold' | 'className'> {
  post: Post
}

export function PostStatusBadge({ post, isTold, className }: PostStatusBadgeProps) {
  const { status, approval, publishedAt, publishRefs } = post
  const { locale } = useLocale()
  const presentation = postStatusPresentation(status, publishedAt, publishRefs)
  // An open approval outranks the status until the post is published: a scheduled post that is
  // still pending shows its approval, not its plan.
  const isHeld = (approval === 'pending' || approval === 'changes') && !isPublished(status)
  if (status === 'scheduled' && !isHeld)
    return (
      <PlanState
        pill
        platforms={targetsLeft(post)}
        at={post.scheduledAt}
        held={{ heldBy: post.heldBy }}
        isTold={isTold}
        className={className}
      >
        {presentation[locale]}
      </PlanState>
    )
  // Approval states already carry a tone that `State` knows; only those of the status need
  // mapping. What is left in `words` is the text by language.
  const { tone, ...words } = isHeld
    ? APPROVAL_STATES[approval]
    : { ...presentation, tone: STATE_TONES[presentation.tone] }
  return (
    <State pill tone={tone} className={className}>
      {words[locale]}
    </State>
  )
}
