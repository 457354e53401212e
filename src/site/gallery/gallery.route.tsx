/*
 * Serves the gallery at /ui on development hosts only.
 */
import { createFileRoute, notFound } from '@tanstack/react-router'
import { currentUrl } from '#core/browser/current-request.ts'
import { isDevHost } from '#core/config/hosts.ts'
import { GalleryPage } from './GalleryPage.tsx'

export const Route = createFileRoute('/ui')({
  beforeLoad() {
    // Thrown before the route loads, so elsewhere the page is not drawn. Unlike hostname, host
    // includes a port, as in localhost:3000.
    if (!isDevHost(new URL(currentUrl()).host)) throw notFound()
  },
  component: GalleryPage,
})
