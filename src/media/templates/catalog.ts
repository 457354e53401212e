/**
 * Holds the list of brand templates, the options a business can set for them, and the rules for
 * reading stored values. Ids are computed from level and place in `NAMES`, and the layouts are
 * looked up by the same ids. Stored ids and colours are normalised on reading.
 */
export const TEMPLATE_LEVELS = [1, 2, 3, 4] as const
type TemplateLevel = (typeof TEMPLATE_LEVELS)[number]

interface BrandTemplate {
  id: number
  name: string
  level: TemplateLevel
}

export const TEMPLATE_LEVEL_NAMES: Record<TemplateLevel, string> = {
  1: 'Temel',
  2: 'İyi',
  3: 'Çok iyi',
  4: 'Profesyonel',
}

/**
 * Each level needs exactly five names: `Kesik köşe` gets (3 - 1) * 5 + 2 + 1 = 13, and a sixth
 * name in level 1 would get 6, the first id of level 2.
 */
const NAMES: Record<TemplateLevel, string[]> = {
  1: ['Alt şerit', 'Köşe etiketi', 'İnce çerçeve', 'Üst başlık', 'Minimal imza'],
  2: ['Cam kart', 'Gölgeli alt', 'Yan şerit', 'Çift çizgi', 'Rozet'],
  3: ['Editoryal', 'Paspartu', 'Kesik köşe', 'Kapsül', 'Dergi kapağı'],
  4: ['Lüks', 'Modern blok', 'Galeri etiketi', 'Panel', 'İmza köşeler'],
}

/** Profiles store the ids, so the order never changes. */
export const BRAND_TEMPLATES: readonly BrandTemplate[] = TEMPLATE_LEVELS.flatMap((level) =>
  NAMES[level].map((name, index) => ({ id: (level - 1) * 5 + index + 1, name, level })),
)

export interface BrandTemplateOptions {
  businessName?: string | null
  phone?: string | null
  address?: string | null
  /** Travels with the others; no layout draws it. */
  location?: string | null
  lineColor?: string
  bandColor?: string
  textColor?: string
  /** Lines and texts take their colours from the picture beneath them. */
  autoColor?: boolean
}

export const DEFAULT_TEMPLATE_COLORS = { lineColor: '#d97706', bandColor: '#1e293b', textColor: '#ffffff' }

export function isTemplateLayoutId(value: unknown): value is number {
  return typeof value === 'number' && value >= 1 && value <= BRAND_TEMPLATES.length
}

export function normalizeTemplateLayoutId(value: unknown): number {
  // `'7'` and 7.4 both become 7; null becomes 0 and text becomes NaN, and both end as layout 1.
  const id = Math.round(Number(value))
  return isTemplateLayoutId(id) ? id : 1
}

/** Without a word on it, colours are automatic as long as nobody has chosen any. */
export function isTemplateAutoColor(options: BrandTemplateOptions): boolean {
  if (typeof options.autoColor === 'boolean') return options.autoColor
  // Trimmed and in lower case, so `#D97706` still counts as the default line colour.
  const written = (key: keyof typeof DEFAULT_TEMPLATE_COLORS) => options[key]?.trim().toLowerCase()
  return (
    written('lineColor') === 'auto' ||
    (['lineColor', 'bandColor', 'textColor'] as const).every(
      (key) => written(key) === DEFAULT_TEMPLATE_COLORS[key],
    )
  )
}

export function templateInitials(businessName: string): string {
  // Two words at most: `istanbul simit evi` gives `İS`, with the Turkish dotted capital. An empty
  // name gives an empty string.
  const words = businessName.trim().split(/\s+/, 2)
  return words.map(([letter = '']) => letter.toLocaleUpperCase('tr')).join('')
}
