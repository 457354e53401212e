import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'

const LABEL = defineTexts({ tr: "Instagram'ı yeniden bağla", en: 'Reconnect Instagram' })

export function ReconnectInstagram() {
  const label = useTexts(LABEL)
  return (
    <Link to="/connect" data-testid="ig-comments-reconnect" className="ui-link">
      {label}
    </Link>
  )
}
