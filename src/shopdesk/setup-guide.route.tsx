import { createFileRoute } from '@tanstack/react-router'
import { SetupGuidePage } from './setup/SetupGuidePage.tsx'

export const Route = createFileRoute('/kurulum')({
  component: SetupGuidePage,
})
