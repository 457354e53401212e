/*
 * Serves the about page at its English path, /about.
 */
import { createFileRoute } from '@tanstack/react-router'
import { AboutPage } from './AboutPage.tsx'

export const Route = createFileRoute('/about')({ component: AboutPage })
