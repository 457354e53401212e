/*
 * Serves `/features` with the English features page; it needs no loader.
 */
import { createFileRoute } from '@tanstack/react-router'
import { EnglishFeaturesPage } from './EnglishFeaturesPage.tsx'

export const Route = createFileRoute('/features')({ component: EnglishFeaturesPage })
