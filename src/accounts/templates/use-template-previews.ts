/*
 * Has the layout previews drawn by a media job and returns them as state, empty until the first
 * job is done. A changed option or logo starts a new job.
 */
import { useEffect, useState } from 'react'
import type { BrandTemplateOptions } from '#media/templates/catalog.ts'
import type { TemplatePreviews } from '#media/templates/previews.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { whenSettled } from '#media/worker/when-settled.ts'

/** Small pictures of all layouts. The last ones stay until all the new ones are there. */
export function useTemplatePreviews(data: BrandTemplateOptions, logoUrl?: string | null): TemplatePreviews {
  const [previews, setPreviews] = useState<TemplatePreviews>({})
  // Taken apart so that the effect compares the values: a fresh object with the same contents
  // starts no new job.
  const { businessName, phone, address, lineColor, bandColor, textColor } = data
  useEffect(
    () =>
      whenSettled(async (isCurrent) => {
        const options = { businessName, phone, address, lineColor, bandColor, textColor }
        const drawn = await runMediaJob('drawTemplatePreviews', { options, logoUrl })
        // A run that has been overtaken drops its result, so a slow old job cannot replace newer
        // pictures.
        if (isCurrent()) setPreviews(drawn)
      }),
    [businessName, phone, address, lineColor, bandColor, textColor, logoUrl],
  )
  return previews
}
