import { createIsomorphicFn } from '@tanstack/react-start'
import { API_ORIGIN } from '#core/config/build-env.ts'
import { readReleaseAccess } from '#service/android/android-package.ts'
import type { ReleaseAccess } from '#site/content/android-release.ts'

/** Known only where the server that renders is the service itself. Otherwise the page asks. */
export const servedRelease = createIsomorphicFn()
  .server(async (): Promise<ReleaseAccess | null> =>
    API_ORIGIN ? null : readReleaseAccess().catch(() => null),
  )
  .client(async (): Promise<ReleaseAccess | null> => null)
