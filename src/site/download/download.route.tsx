/*
 * Serves `/indir`: the loader waits for the release known at render time, and the page gets the
 * result, which may be null, as `served`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ApkDownloadPage } from './ApkDownloadPage.tsx'
import { servedRelease } from './served-release.ts'

export const Route = createFileRoute('/indir')({ loader: () => servedRelease(), component: DownloadScreen })

function DownloadScreen() {
  return <ApkDownloadPage served={Route.useLoaderData()} />
}
