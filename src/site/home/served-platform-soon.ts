import { createIsomorphicFn } from '@tanstack/react-start'
import { API_ORIGIN } from '#core/config/build-env.ts'
import { listPlatformSoon } from '#service/family/platform-statuses.ts'

/** Known only where the server that renders is the service itself. */
export const servedPlatformSoon = createIsomorphicFn()
  .server((): string[] | null => (API_ORIGIN ? null : listPlatformSoon()))
  .client((): string[] | null => null)
