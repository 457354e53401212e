import { TriangleAlert } from 'lucide-react'
import type { ComponentProps, ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'

const GROUNDS = {
  plain: 'bg-idle-ground',
  turn: 'bg-tint',
  warning: 'bg-field',
  done: 'bg-ok-ground',
  failed: 'bg-bad-ground',
}

interface NoticeProps extends Omit<ComponentProps<'div'>, 'title'> {
  /** `turn` offers the user something to do. A `failed` one is read aloud when it appears. */
  tone?: keyof typeof GROUNDS
  icon?: ReactNode
  title?: ReactNode
  /** A small button or a link. It stands beside the text, and under it where there is no room. */
  action?: ReactNode
}

/** What the page has to say and keeps saying, unlike a toast. */
export function Notice({ tone = 'plain', icon, title, action, className, children, ...rest }: NoticeProps) {
  return (
    <div
      role={tone === 'failed' ? 'alert' : undefined}
      className={cx(
        'flex flex-wrap items-center gap-x-4 gap-y-2 rounded px-4 py-3 text-small text-ink',
        GROUNDS[tone],
        className,
      )}
      {...rest}
    >
      <div className="flex min-w-0 flex-[1_1_12rem] gap-3">
        {icon ?? (tone === 'warning' && <TriangleAlert />)}
        <div className="min-w-0 flex-1">
          {title && <p className={cx('font-bold', tone === 'failed' && 'text-bad')}>{title}</p>}
          {children}
        </div>
      </div>
      {action && <div className="tools">{action}</div>}
    </div>
  )
}
