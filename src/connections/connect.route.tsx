import { createFileRoute } from '@tanstack/react-router'
import { ConnectAccountsPage } from './accounts/ConnectAccountsPage.tsx'

export const Route = createFileRoute('/connect')({ component: ConnectAccountsPage })
