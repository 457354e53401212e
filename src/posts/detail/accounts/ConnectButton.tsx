import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'

/** A notice's way to the accounts. What was typed on the post's page is saved first. */
export function ConnectButton({ children }: { children: ReactNode }) {
  const { prepare } = usePostDetail()
  return (
    <Button asChild variant="outline" size="sm">
      <Link to="/connect" onClick={() => prepare()}>
        {children}
      </Link>
    </Button>
  )
}
