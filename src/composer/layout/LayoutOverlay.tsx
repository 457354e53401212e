import type { ComponentProps } from 'react'
import { TemplateOverlayCanvas } from '#media/preview/TemplateOverlayCanvas.tsx'
import { drawnTemplate, type BrandLayout } from './brand-layout.ts'

type OverlayProps = ComponentProps<typeof TemplateOverlayCanvas>

/** What the shop lays over its photo, and the editor's logo and words clear of it. */
export function LayoutOverlay({
  layout,
  ...others
}: { layout: BrandLayout } & Pick<
  OverlayProps,
  'size' | 'photoSrc' | 'crop' | 'photoEdit' | 'ground' | 'marks' | 'restMs'
>) {
  return (
    <TemplateOverlayCanvas
      layoutId={layout.useBuiltInLayout ? layout.layoutId : null}
      templateDataUrl={drawnTemplate(layout)?.imageData}
      companyData={layout.details}
      logoUrl={layout.logoUrl}
      {...others}
    />
  )
}
