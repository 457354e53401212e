import { createFileRoute } from '@tanstack/react-router'
import { CollectionsPage } from './CollectionsPage.tsx'

export const Route = createFileRoute('/koleksiyonlar')({ component: CollectionsPage })
