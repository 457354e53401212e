import { createFileRoute } from '@tanstack/react-router'
import { TemplatesPage } from './TemplatesPage.tsx'

export const Route = createFileRoute('/sablonlar')({ component: TemplatesPage })
