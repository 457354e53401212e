export const APK_VERSION = '13.1.0'
export const APK_VERSION_CODE = 64
export const APK_FILE_NAME = `DovrelWorks-${APK_VERSION}-release.apk`
export const APK_MEDIA_TYPE = 'application/vnd.android.package-archive'

export const APK_DOWNLOAD_PATH = '/apk/dovrelworks.apk'

/** The package's address for search engines; it stays the same from one version to the next. */
export const APK_RELEASE_PATH = '/apk/pelora-release.apk'

export interface ReleaseAccess {
  available: boolean
  sha256: string
  sizeBytes?: number
}

/** Empty for a size that is not known. */
export function packageSizeText(sizeBytes = 0): string {
  return sizeBytes > 0 ? `${(sizeBytes / 1_048_576).toFixed(1)} MB` : ''
}
