import { createFileRoute } from '@tanstack/react-router'
import { TryOnPage } from './TryOnPage.tsx'

export const Route = createFileRoute('/giydirme')({ component: TryOnPage })
