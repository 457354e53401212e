import { createFileRoute } from '@tanstack/react-router'
import { CampaignsPage } from './CampaignsPage.tsx'

export const Route = createFileRoute('/kampanyalar')({ component: CampaignsPage })
