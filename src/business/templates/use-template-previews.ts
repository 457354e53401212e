/*
 * Draws small pictures of the layouts in a media job and keeps the last finished set in state. A
 * change of content starts a new drawing through `whenSettled`, and a result that is no longer
 * current is thrown away.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { BrandTemplateOptions } from '#media/templates/catalog.ts'
import type { PhotoInLayouts, TemplatePreviews } from '#media/templates/previews.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { whenSettled } from '#media/worker/when-settled.ts'

/** Small pictures of all layouts. The last ones stay until all the new ones are there. */
export function useTemplatePreviews(
  data: BrandTemplateOptions,
  logoUrl?: string | null,
  photo?: PhotoInLayouts,
): TemplatePreviews {
  const [previews, setPreviews] = useState<TemplatePreviews>({})
  const { businessName, phone, address, lineColor, bandColor, textColor, autoColor } = data
  const options = { businessName, phone, address, lineColor, bandColor, textColor, autoColor }
  const draw = useEffectEvent(() =>
    whenSettled(async (isCurrent) => {
      const drawn = await runMediaJob('drawTemplatePreviews', { options, logoUrl, photo })
      if (isCurrent()) setPreviews(drawn)
    }),
  )
  // Compares by content, so a caller may pass a fresh `data` object on every render without a new
  // drawing. Fields of `data` that are not picked into `options` do not count. `draw` is an effect
  // event, so it reads the latest values without being a dependency.
  const key = JSON.stringify({ options, photo })
  useEffect(() => draw(), [key, logoUrl])
  return previews
}
