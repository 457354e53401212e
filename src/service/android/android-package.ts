// The phone app is built and signed elsewhere. Whoever runs the service puts its file here.
import { createHash } from 'node:crypto'
import { createReadStream, statSync } from 'node:fs'
import { join } from 'node:path'
import { DATA_DIR } from '#service/store/data-dir.ts'
import type { ReleaseAccess } from '#site/content/android-release.ts'

export const PACKAGE_FILE = join(DATA_DIR, 'apk', 'dovrelworks.apk')

let lastDigest: { stamp: string; sha256: Promise<string> } | undefined

async function digestOfPackage(): Promise<string> {
  const hash = createHash('sha256')
  for await (const chunk of createReadStream(PACKAGE_FILE)) hash.update(chunk)
  return hash.digest('hex')
}

/** The file as it is now. Its digest is computed again only when it was replaced or changed. */
export async function findPackage() {
  const file = statSync(PACKAGE_FILE, { throwIfNoEntry: false })
  if (!file?.isFile() || file.size === 0) return undefined
  const stamp = [file.ino, file.size, file.ctimeMs].join()
  if (lastDigest?.stamp !== stamp) {
    lastDigest = { stamp, sha256: digestOfPackage() }
    lastDigest.sha256.catch(() => (lastDigest = undefined))
  }
  return { size: file.size, sha256: await lastDigest.sha256, publishedAt: file.mtime.toISOString() }
}

export async function readReleaseAccess(): Promise<ReleaseAccess> {
  const found = await findPackage()
  return { available: Boolean(found), sha256: found?.sha256 ?? '', sizeBytes: found?.size ?? 0 }
}
