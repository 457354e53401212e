/*
 * Turns a chosen file into the photo that the formats are drawn from. The converted master gets an
 * object URL, and the small stamp is drawn from that URL, so the URL has to exist first.
 */
import { convertImageFile } from '#media/convert/convert-file.ts'
import { fitToLongEdge, type Size } from '#media/formats.ts'
import { processPostImage } from '#media/process.ts'
import { baseName, type ResizerPhoto } from './resizer.ts'

const STAMP_LONG_EDGE = 360

async function drawStamp(url: string, { width, height }: Size): Promise<string> {
  const size = fitToLongEdge(width, height, STAMP_LONG_EDGE)
  return (await processPostImage({ photoDataUrl: url, platform: 'instagram', size })).processed
}

/** The caller revokes the `url`. */
export async function openPhoto(file: File, onPercent: (percent: number) => void): Promise<ResizerPhoto> {
  const { master, width, height, focus, pick } = await convertImageFile(file, (_stage, percent) =>
    onPercent(percent),
  )
  const url = URL.createObjectURL(master)
  try {
    const stamp = await drawStamp(url, { width, height })
    return { url, stamp, width, height, focus, pick: pick.format, name: baseName(file.name) }
  } catch (error) {
    // Without a returned photo the caller has nothing to revoke, so the URL is released here
    // before the error goes on.
    URL.revokeObjectURL(url)
    throw error
  }
}
