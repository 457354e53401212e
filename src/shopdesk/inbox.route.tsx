import { createFileRoute } from '@tanstack/react-router'
import { InboxPage } from './inbox/InboxPage.tsx'

export const Route = createFileRoute('/mesajlar')({ component: InboxPage })
