/*
 * Listens for clicks on download links, and either stops the download where the file would be lost
 * or tells where it will arrive.
 */
import { useEffect } from 'react'
import { isFileLost, tellWhereFilesArrive } from '#media/save/save-file.ts'

function tellOfDownload(event: MouseEvent): void {
  // The click may land on something inside the link, so the link is looked for upwards.
  const link = event.target instanceof Element && event.target.closest('a[download]')
  if (!link || event.defaultPrevented) return
  if (isFileLost()) event.preventDefault()
  else tellWhereFilesArrive()
}

/** What every page does in another app's view of it. */
export function OtherAppEffects() {
  useEffect(() => {
    document.addEventListener('click', tellOfDownload)
    return () => document.removeEventListener('click', tellOfDownload)
  }, [])
  return null
}
