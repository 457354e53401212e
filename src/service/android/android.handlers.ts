import type { Handlers } from '#service/feature.ts'
import { APK_RELEASE_PATH, APK_VERSION } from '#site/content/android-release.ts'

/** The phone app is built and signed elsewhere. On a development machine a line of text holds its place. */
function standInPackage(): Response {
  return new Response(
    `This file stands in for the Android package ${APK_VERSION}. It cannot be installed.\n`,
    {
      headers: { 'content-type': 'application/vnd.android.package-archive' },
    },
  )
}

export const handlers: Handlers = {
  addresses: [
    {
      host: 'sites',
      method: 'GET',
      path: APK_RELEASE_PATH,
      devOnly: true,
      guard: 'open',
      answer: standInPackage,
    },
  ],
}
