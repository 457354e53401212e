/*
 * Serves the auto-reply page at /otoyanit and, on the server alone, names the listing of keyword
 * rules as the page's first read.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { AutoRepliesPage } from './auto-replies/AutoRepliesPage.tsx'
import { listKeywordRules } from './auto-replies/operations.ts'

export const Route = createFileRoute('/otoyanit')({
  component: AutoRepliesPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listKeywordRules)) },
})
