import { Link } from '@tanstack/react-router'
import { Button } from '#core/ui/Button.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import type { DictionaryKey } from '#locale/dictionary/dictionary.ts'
import { useDictionary } from '#locale/use-dictionary.ts'

interface EmptyShelfProps {
  title: DictionaryKey
  body: DictionaryKey
  action?: DictionaryKey
  to?: '/create' | '/connect'
}

export function EmptyShelf({ title, body, action = 'home.share', to = '/create' }: EmptyShelfProps) {
  const t = useDictionary()
  return (
    <div role="status">
      <EmptyState
        title={t(title)}
        body={t(body)}
        action={
          <Button asChild>
            <Link to={to}>{t(action)}</Link>
          </Button>
        }
      />
    </div>
  )
}
