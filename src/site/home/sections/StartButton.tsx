import { ArrowRight } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'

/** A plain link, because the sign-up address is the server's and no screen. */
export function StartButton({ href = '/register', label }: { href?: string; label: string }) {
  return (
    <Button asChild size="lg" className="max-sm:w-full">
      <a href={href}>
        {label}
        <ArrowRight />
      </a>
    </Button>
  )
}
