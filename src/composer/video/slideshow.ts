import { wrapWords } from '#media/wrap-words.ts'

export const MAX_SLIDES = 5
export const NO_SLIDES = 'En az bir fotoğraf seç.'

export interface SlideshowOptions {
  /** `zoom`, `slide` or `price`; anything else draws still slides. */
  style: string
  /** `1:1` is square; anything else is upright. */
  ratio?: string
  seconds: number
  /** The caption, with `{urun}` and `{fiyat}` for each slide's name and price. */
  text?: string
}

export interface SlideshowItem {
  id: string
  /** Empty for a photo that nobody has named. */
  name: string
  photo: string
  priceTl: number | null
}

export interface SlideshowAudio {
  audioBase64?: string
  /** Decoding tells the format by itself. */
  audioMime?: string
}

export interface SlideshowResult {
  blob: Blob
  ext: 'mp4'
  /** Only when sound was asked for and could not be added. */
  silentNote?: string
}

export interface VideoTemplate extends SlideshowOptions {
  id: string
  title: string
}

export interface VideoTemplates {
  templates: VideoTemplate[]
  products: SlideshowItem[]
}

/** In the price style the price stands beside any words, unless they have a place for it. */
export function captionPattern({ style, text }: SlideshowOptions): string {
  if (style !== 'price') return text ?? ''
  if (!text) return '{urun} {fiyat}'
  return text.includes('{fiyat}') ? text : `${text} · {fiyat}`
}

/** A slide without a price, or without a name, has no dot in its place. */
export function fillSlideCaption(pattern: string, { name, priceTl }: SlideshowItem): string {
  const price = priceTl && priceTl > 0 ? `${priceTl.toLocaleString('tr-TR')} ₺` : ''
  return pattern
    .replace(/\{urun\}|\{fiyat\}/g, (placeholder) => (placeholder === '{urun}' ? name : price))
    .replace(/\s+/g, ' ')
    .split(/(?:^| )·(?= |$)/)
    .map((part) => part.trim())
    .filter(Boolean)
    .join(' · ')
}

/** A price keeps its sign beside it. */
export function wrapCanvasText(
  context: { measureText: (text: string) => { width: number } },
  text: string,
  maxWidth: number,
): string[] {
  const words = text.split(/\s+(?!₺)/).filter(Boolean)
  return words.length > 0 ? wrapWords(words, maxWidth, (line) => context.measureText(line).width) : [text]
}

/** Which slide shows after this share of the video's length, and how far it has come, from 0 to 1. */
export function slideAt(share: number, count: number): { index: number; progress: number } {
  const index = Math.min(count - 1, Math.floor(share * count))
  return { index, progress: share * count - index }
}
