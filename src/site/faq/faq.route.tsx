/*
 * Serves `/faq` with the English questions page; it needs no loader.
 */
import { createFileRoute } from '@tanstack/react-router'
import { EnglishFaqPage } from './EnglishFaqPage.tsx'

export const Route = createFileRoute('/faq')({ component: EnglishFaqPage })
