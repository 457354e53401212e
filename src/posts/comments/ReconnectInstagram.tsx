/*
 * Renders an inline link for renewing the connection, with its target built from the post's id.
 * The comments card shows it after a notice that has `reconnect` set.
 */
import { Link } from '@tanstack/react-router'
import { connectFrom } from '#connections/connect-from.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'

const LABEL = defineTexts({ tr: "Instagram'ı yeniden bağla", en: 'Reconnect Instagram' })

export function ReconnectInstagram({ postId }: { postId: string }) {
  const label = useTexts(LABEL)
  return (
    <Link {...connectFrom(postId)} data-testid="ig-comments-reconnect" className="ui-link">
      {label}
    </Link>
  )
}
