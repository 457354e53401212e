export const APK_VERSION = '13.1.0'

/** The package's address for search engines; it stays the same from one version to the next. */
export const APK_RELEASE_PATH = '/apk/pelora-release.apk'
