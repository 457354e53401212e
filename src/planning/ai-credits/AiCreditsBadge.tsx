/*
 * Shows the remaining AI credits as a small pill, or nothing while the credits are absent or leave
 * no text to show.
 */
import { Sparkles } from 'lucide-react'
import type { Locale } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type AiCredits, creditsLeftText } from './ai-credits.ts'

interface AiCreditsBadgeProps {
  credits: AiCredits | undefined
  className?: string
  /**
   * Wins over the reader's own language when given.
   */
  lang?: Locale
}

export function AiCreditsBadge({ credits, className, lang }: AiCreditsBadgeProps) {
  const { locale } = useLocale()
  if (!credits) return null
  // Passing undefined drops the video part, whereas null would read as unlimited and 0 as none
  // left.
  const showsVideo = credits.videoVisible || credits.videoCredits > 0
  const text = creditsLeftText(credits.imageLeft, showsVideo ? credits.videoLeft : undefined, lang ?? locale)
  if (!text) return null
  return (
    <span
      role="status"
      data-testid="ai-credits"
      className={cx(
        'inline-flex min-h-8 w-fit items-center gap-1.5 rounded-full bg-idle-ground px-3 text-smallest font-medium tabular-nums',
        className,
      )}
    >
      <Sparkles aria-hidden className="size-4 text-primary" />
      {text}
    </span>
  )
}
