import type { BrandLayout } from '#composer/layout/brand-layout.ts'
import { TemplateOverlayCanvas } from '#composer/preview/TemplateOverlayCanvas.tsx'
import type { Crop, Size } from '#media/formats.ts'

interface LayoutOverlayProps {
  layout: BrandLayout
  size: Size
  /** What lies under the layout; without a crop it is framed already. */
  photo: string
  crop?: Crop
}

export function LayoutOverlay({ layout, size, photo, crop }: LayoutOverlayProps) {
  if (!layout.useBuiltInLayout) return null
  return (
    <TemplateOverlayCanvas
      layoutId={layout.layoutId}
      companyData={layout.details}
      logoUrl={layout.logoUrl}
      size={size}
      photoSrc={photo}
      crop={crop}
    />
  )
}
