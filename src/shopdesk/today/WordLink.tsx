import { Link, type LinkProps } from '@tanstack/react-router'
import { Button } from '#core/ui/Button.tsx'

/** A quiet way on: an underlined word. */
export function WordLink({ className, ...link }: LinkProps & { className?: string }) {
  return (
    <Button asChild variant="ghost" size="sm" className={className}>
      <Link {...link} />
    </Button>
  )
}
