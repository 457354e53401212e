import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { connectFrom } from '#connections/connect-from.ts'
import { Button } from '#core/ui/Button.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'

/** A notice's way to the accounts and back. What was typed on the post's page is saved first. */
export function ConnectButton({ children }: { children: ReactNode }) {
  const { post, prepare } = usePostDetail()
  return (
    <Button asChild variant="outline" size="sm">
      <Link {...connectFrom(post.id)} onClick={() => prepare()}>
        {children}
      </Link>
    </Button>
  )
}
