import { drawnTemplate, type BrandLayout } from '#composer/layout/brand-layout.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import type { Crop } from '#media/formats.ts'
import { marksOf, type WordlessDraft } from './draft.ts'
import { frameOf } from './frame.ts'

/** How the post's picture is drawn. The preview and the picture that is sent both come from this. */
export function pictureRequest(
  photo: string,
  draft: WordlessDraft,
  crop: Crop,
  layout: BrandLayout,
): PostImageRequest {
  const frame = frameOf(draft)
  const ground = draft.photoMeta?.ground
  const { businessName, phone, address, lineColor, bandColor, textColor, autoColor } = layout.details
  return {
    photoDataUrl: photo,
    platform: frame.primarySpec.id,
    size: frame.size,
    crop,
    hasAlpha: draft.photoMeta?.hasAlpha,
    adjust: !ground,
    ground,
    score: true,
    templateLayoutId: layout.useBuiltInLayout ? layout.layoutId : null,
    templateDataUrl: drawnTemplate(layout)?.imageData,
    templateLineColor: lineColor,
    templateBandColor: bandColor,
    templateTextColor: textColor,
    templateAutoColor: autoColor,
    companyData: { businessName, phone, address },
    businessName,
    logoDataUrl: layout.logoUrl,
    marks: marksOf(draft),
  }
}

const TELLING_LENGTH = 200

/** Equal for requests that draw the same picture. A picture's long address is known by its length and its end. */
export function pictureKey(request: PostImageRequest): string {
  return JSON.stringify({ ...request, platform: undefined }, (_name, value: unknown) =>
    typeof value === 'string' && value.length > TELLING_LENGTH
      ? `${value.length}:${value.slice(-TELLING_LENGTH)}`
      : value,
  )
}
