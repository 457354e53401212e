import { createFileRoute } from '@tanstack/react-router'
import { CommunityPage } from './community/CommunityPage.tsx'

export const Route = createFileRoute('/topluluk')({ component: CommunityPage })
