import { createFileRoute } from '@tanstack/react-router'
import { AutoRepliesPage } from './auto-replies/AutoRepliesPage.tsx'

export const Route = createFileRoute('/otoyanit')({
  component: AutoRepliesPage,
})
