/*
 * Serves the ReviewDemoPage component at the path /demo.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ReviewDemoPage } from './ReviewDemoPage.tsx'

export const Route = createFileRoute('/demo')({ component: ReviewDemoPage })
