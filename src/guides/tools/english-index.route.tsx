/*
 * Serves the index of tools in English at `/en/tools/`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ToolsIndexPage } from './ToolsIndexPage.tsx'

export const Route = createFileRoute('/en/tools/')({ component: () => <ToolsIndexPage lang="en" /> })
