import type { PhotoMarks } from '#media/editor/photo-edit.ts'
import type { Crop, Size } from '#media/formats.ts'
import type { StoryText } from '#media/story/story-text.ts'

interface CompanyData {
  businessName?: string | null
  phone?: string | null
  location?: string | null
  address?: string | null
}

export interface PostImageRequest {
  /** Its frame is used unless `size` is given. */
  platform: string
  size?: Size | null
  /** Any address that can be loaded with anonymous cross-origin access. */
  photoDataUrl: string
  crop?: Crop
  /** The photo is a cut-out: its score is that of the product, without the white around it. */
  hasAlpha?: boolean
  /** Improve colour and sharpness. */
  adjust?: boolean
  /** The colour behind the photo, in place of its own blur. */
  ground?: string
  templateLayoutId?: number | null
  logoDataUrl?: string | null
  companyData?: CompanyData
  businessName?: string | null
  templateLineColor?: string
  templateBandColor?: string
  templateTextColor?: string
  templateAutoColor?: boolean
  /** The business's own overlay or logo; a layout goes first. */
  templateDataUrl?: string | null
  /** The editor's logo and words, which stand clear of the layout. */
  marks?: PhotoMarks | null
  storyText?: StoryText | null
  /** `upload` gives a blob at the best quality, `inline` (the default) a data URL of bounded length. */
  output?: 'upload' | 'inline'
  score?: boolean
}
