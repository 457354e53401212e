import { Link, type LinkProps } from '@tanstack/react-router'
import type { ComponentProps } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'

const FOR_MEMBERS = defineTexts({
  tr: 'Bağlantıları işletme sahibi kurar.',
  en: 'The owner sets up the connections.',
})

interface ConnectLinkProps extends Omit<ComponentProps<typeof Button>, 'asChild' | 'type'> {
  to?: '/connect' | '/otomasyon'
  state?: LinkProps['state']
}

/** The way on from a screen that lacks an account or a store. A member is told whose work it is. */
export function ConnectLink({ to = '/connect', state, children, ...button }: ConnectLinkProps) {
  const forMembers = useTexts(FOR_MEMBERS)
  if (useRight('manage') === 'no') return <p className="text-small">{forMembers}</p>
  return (
    <Button asChild {...button}>
      <Link to={to} state={state}>
        {children}
      </Link>
    </Button>
  )
}
