/*
 * Serves the about page at its Turkish path, /hakkimizda.
 */
import { createFileRoute } from '@tanstack/react-router'
import { AboutPage } from './AboutPage.tsx'

export const Route = createFileRoute('/hakkimizda')({ component: AboutPage })
