import { createFileRoute } from '@tanstack/react-router'
import { XComposerPage } from './XComposerPage.tsx'

export const Route = createFileRoute('/x')({ component: XComposerPage })
