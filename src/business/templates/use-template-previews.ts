import { useEffect, useState } from 'react'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { BrandTemplateOptions } from '#media/templates/catalog.ts'
import type { PhotoBeneath } from '#media/templates/overlay.ts'
import type { TemplatePreviews } from '#media/templates/previews.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { whenSettled } from '#media/worker/when-settled.ts'

/** Small pictures of all layouts. The last ones stay until all the new ones are there. */
export function useTemplatePreviews(
  data: BrandTemplateOptions,
  logoUrl?: string | null,
  photo?: PhotoBeneath,
): TemplatePreviews {
  const [previews, setPreviews] = useState<TemplatePreviews>({})
  const { businessName, phone, address, lineColor, bandColor, textColor, autoColor } = data
  const src = photo?.src
  const { x, y, scale } = photo?.crop ?? DEFAULT_CROP
  useEffect(
    () =>
      whenSettled(async (isCurrent) => {
        const options = { businessName, phone, address, lineColor, bandColor, textColor, autoColor }
        const beneath = src ? { src, crop: { x, y, scale } } : undefined
        const drawn = await runMediaJob('drawTemplatePreviews', { options, logoUrl, photo: beneath })
        if (isCurrent()) setPreviews(drawn)
      }),
    [businessName, phone, address, lineColor, bandColor, textColor, autoColor, logoUrl, src, x, y, scale],
  )
  return previews
}
