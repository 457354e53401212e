const TEMPLATE_SANS_FONT = "-apple-system, 'Segoe UI', Roboto, Arial, sans-serif"
export const TEMPLATE_SERIF_FONT = "Georgia, 'Times New Roman', 'Noto Serif', 'DejaVu Serif', serif"

const TEMPLATE_FONT_FAMILIES = ['Georgia', 'Times New Roman', 'Noto Serif', 'DejaVu Serif']

export interface Font {
  /** What stands before the size in a CSS font: the weight, perhaps after `italic`. */
  style: string
  size: number
  family: string
}

export const sans = (weight: number, size: number): Font => ({
  style: `${weight}`,
  size,
  family: TEMPLATE_SANS_FONT,
})
export const serif = (weight: number, size: number): Font => ({
  style: `${weight}`,
  size,
  family: TEMPLATE_SERIF_FONT,
})
export const italic = (font: Font): Font => ({ ...font, style: `italic ${font.style}` })

export function cssFont({ style, size, family }: Font, scale: number): string {
  return `${style} ${Math.round(size * scale)}px ${family}`
}

/** A canvas does not wait for fonts. One that fails leaves its place to the next of its stack. */
export async function loadTemplateFonts(): Promise<void> {
  const fonts = typeof document === 'undefined' ? undefined : document.fonts
  if (!fonts) return
  await Promise.allSettled(
    TEMPLATE_FONT_FAMILIES.flatMap((family) =>
      [400, 700].map((weight) => fonts.load(`${weight} 48px "${family}"`)),
    ),
  )
}
