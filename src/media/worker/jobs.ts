import { composeJpegUnder, composePicture, composeTransparentFrame } from '#media/compose/compose-picture.ts'
import { readFrameShape } from '#media/compose/template-picture.ts'
import { convertImage } from '#media/convert/convert-image.ts'
import type { ConvertOptions, ConvertStage, OnConvertProgress } from '#media/convert/convert-image.ts'
import { renderEditedPhoto } from '#media/editor/render-edited-photo.ts'
import type { EnhanceRequest } from '#media/enhance/enhance-image.ts'
import { failAsNotLoaded } from '#media/failures.ts'
import { measurePicture } from '#media/score/score-image.ts'
import { searchStoryFrame } from '#media/story/search-story-frame.ts'
import { drawLiveOverlay } from '#media/templates/overlay.ts'
import { drawTemplatePreviews } from '#media/templates/previews.ts'

/**
 * The work that is kept off the page's thread. Input and output are copied between threads, so they are plain
 * data, blobs or bitmaps; and a job must also run on the page, which stands in for a missing worker.
 */
const JOBS = {
  convert: (
    { file, name, options }: { file: Blob; name: string; options?: ConvertOptions },
    report?: OnConvertProgress,
  ) => convertImage(file, name, report, options),
  composePicture,
  composeJpegUnder,
  composeTransparentFrame,
  searchStoryFrame,
  drawLiveOverlay,
  drawTemplatePreviews,
  readFrameShape,
  /** This one needs a worker, or the page would stand still for seconds. */
  cutOut: async (address: string, report?: OnConvertProgress) =>
    (await import('#media/cutout/cut-out.ts').catch(failAsNotLoaded)).cutOut(address, (percentage) =>
      report?.('download', percentage),
    ),
  renderEditedPhoto,
  measurePicture,
  enhanceImage: async (request: EnhanceRequest) =>
    (await import('#media/enhance/enhance-image.ts')).enhanceImage(request),
}

export type JobName = keyof typeof JOBS
export type JobInput<Name extends JobName> = Parameters<(typeof JOBS)[Name]>[0]
export type JobOutput<Name extends JobName> = Awaited<ReturnType<(typeof JOBS)[Name]>>

export interface JobRequest<Name extends JobName = JobName> {
  id: number
  job: Name
  input: JobInput<Name>
}

export type JobReply = { id: number } & (
  | { type: 'progress'; stage: ConvertStage; pct: number }
  | { type: 'done'; result: unknown }
  | { type: 'error'; message: string }
)

type JobTable = {
  [Name in JobName]: (input: JobInput<Name>, report?: OnConvertProgress) => Promise<JobOutput<Name>>
}

export function runJob<Name extends JobName>(job: Name, input: JobInput<Name>, report?: OnConvertProgress) {
  const jobs: JobTable = JOBS
  return jobs[job](input, report)
}
