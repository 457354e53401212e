/*
 * Serves `/sss` with the Turkish questions page; it needs no loader.
 */
import { createFileRoute } from '@tanstack/react-router'
import { FaqPage } from './FaqPage.tsx'

export const Route = createFileRoute('/sss')({ component: FaqPage })
