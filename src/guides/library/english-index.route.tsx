/*
 * Binds the /en/guides/ path to the English guides index page, with no loader.
 */
import { createFileRoute } from '@tanstack/react-router'
import { EnglishGuidesIndexPage } from './EnglishGuidesIndexPage.tsx'

export const Route = createFileRoute('/en/guides/')({ component: EnglishGuidesIndexPage })
