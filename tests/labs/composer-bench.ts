import { convertImageFile } from '#media/convert/convert-file.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { processPostImage } from '#media/process.ts'

export { cameraPhoto } from './intake-bench.ts'

/** From the file to a picture with its layout, without any screen: the milliseconds that it takes. */
export async function timePipeline(file: File): Promise<number> {
  const start = performance.now()
  const { master, pick } = await convertImageFile(file)
  const photoDataUrl = URL.createObjectURL(master)
  await processPostImage({
    photoDataUrl,
    platform: 'instagram',
    size: INSTAGRAM_FORMATS[pick.format],
    adjust: true,
    score: true,
    templateLayoutId: 1,
    templateAutoColor: true,
    businessName: 'Taş Fırın',
  })
  URL.revokeObjectURL(photoDataUrl)
  return performance.now() - start
}
