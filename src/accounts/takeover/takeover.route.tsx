import { createFileRoute } from '@tanstack/react-router'
import { TakeoverPage } from './TakeoverPage.tsx'

export const Route = createFileRoute('/hesap-devri')({
  head: () => ({
    meta: [{ title: 'Hesabın yeniden senin · Pelora' }, { name: 'robots', content: 'noindex' }],
  }),
  component: TakeoverPage,
})
