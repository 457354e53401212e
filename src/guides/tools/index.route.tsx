/*
 * Serves the index of tools in Turkish at `/araclar/`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ToolsIndexPage } from './ToolsIndexPage.tsx'

export const Route = createFileRoute('/araclar/')({ component: () => <ToolsIndexPage lang="tr" /> })
