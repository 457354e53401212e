/**
 * Downloads through a click on a detached link; a blob's address lives four seconds longer, as the
 * download still reads from it.
 */
const DOWNLOAD_START_MS = 4000

export function downloadAddress(href: string, name: string): void {
  Object.assign(document.createElement('a'), { href, download: name }).click()
}

export function downloadBlob(blob: Blob, name: string): void {
  const address = URL.createObjectURL(blob)
  downloadAddress(address, name)
  setTimeout(() => URL.revokeObjectURL(address), DOWNLOAD_START_MS)
}
