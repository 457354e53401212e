import { createFileRoute } from '@tanstack/react-router'
import { LoginPage } from './LoginPage.tsx'

export const Route = createFileRoute('/login')({
  validateSearch: (search: { next?: unknown }) => search,
  component: LoginPage,
})
