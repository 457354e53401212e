/*
 * Serves the Android package for download, and a JSON record that describes it. Both answers begin
 * with findPackage, so they give 404 while there is no package file, and they follow a replaced
 * file without a restart.
 */
import { createReadStream } from 'node:fs'
import { Readable } from 'node:stream'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json, plainText } from '#service/http/answers.ts'
import {
  APK_DOWNLOAD_PATH,
  APK_FILE_NAME,
  APK_MEDIA_TYPE,
  APK_RELEASE_PATH,
  APK_VERSION,
  APK_VERSION_CODE,
  packageSizeText,
} from '#site/content/android-release.ts'
import { findPackage, PACKAGE_FILE } from './android-package.ts'

async function download(): Promise<Response> {
  // This waits for the digest too, which can mean reading the whole file once before the first
  // byte is sent.
  const found = await findPackage()
  if (!found) return plainText('Not found', 404)
  // The file is streamed, so it is never held in memory as a whole.
  return new Response(Readable.toWeb(createReadStream(PACKAGE_FILE)) as ReadableStream, {
    headers: {
      'content-type': APK_MEDIA_TYPE,
      'content-length': String(found.size),
      'content-disposition': `attachment; filename="${APK_FILE_NAME}"`,
      'cache-control': 'no-store',
    },
  })
}

async function releaseRecord(): Promise<Response> {
  const found = await findPackage()
  if (!found) return plainText('Not found', 404)
  // The spread adds size, sha256 and publishedAt. In sizeFormatted the decimal point becomes a
  // comma, so 12.5 would read 12,5.
  return json({
    version: APK_VERSION,
    versionCode: APK_VERSION_CODE,
    ...found,
    sizeFormatted: packageSizeText(found.size).replace('.', ','),
    downloadUrl: PRODUCT_ORIGIN + APK_DOWNLOAD_PATH,
    minAndroid: '7.0 (API 24)',
  })
}

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', APK_DOWNLOAD_PATH, download),
    openAddress('GET', APK_RELEASE_PATH, download),
    openAddress('GET', '/apk/latest.json', releaseRecord),
  ],
}
