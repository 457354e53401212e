import { Link, type LinkProps } from '@tanstack/react-router'
import { Button } from '#core/ui/Button.tsx'

/** A quiet way on: an underlined word. */
export function WordLink(link: LinkProps) {
  return (
    <Button asChild variant="ghost" size="sm">
      <Link {...link} />
    </Button>
  )
}
