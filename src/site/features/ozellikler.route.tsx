/*
 * Serves `/ozellikler` with the Turkish features page; it needs no loader.
 */
import { createFileRoute } from '@tanstack/react-router'
import { FeaturesPage } from './FeaturesPage.tsx'

export const Route = createFileRoute('/ozellikler')({ component: FeaturesPage })
