import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { connectFrom } from '#connections/connect-from.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const CONNECT = defineTexts({ tr: 'Hesap bağla', en: 'Connect account' })

/** A notice's way to the accounts and back. What was typed on the post's page is saved first. */
export function ConnectButton({ children }: { children?: ReactNode }) {
  const { post, prepare } = usePostDetail()
  const connect = useTexts(CONNECT)
  return (
    <Button asChild variant="outline" size="sm">
      <Link {...connectFrom(post.id)} onClick={() => prepare()}>
        {children ?? connect}
      </Link>
    </Button>
  )
}
