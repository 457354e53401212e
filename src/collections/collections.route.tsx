/*
 * Binds the collections page to its path and names, on the server, the list as its first read; in
 * the browser `firstRead` gives nothing.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { CollectionsPage } from './CollectionsPage.tsx'
import { listCollections } from './operations.ts'

export const Route = createFileRoute('/koleksiyonlar')({
  component: CollectionsPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listCollections)) },
})
