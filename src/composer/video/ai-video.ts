import { MAX_SLIDES, type SlideshowItem, type SlideshowOptions } from './slideshow.ts'

/** Title, lines and a price together are what a slide holds in letters that can be read on a phone. */
export const VIDEO_TITLE_MAX = 40
export const VIDEO_LINES_MAX = 80
export const VIDEO_PROMPT_MIN = 10
export const VIDEO_PROMPT_MAX = 600

export interface AiVideoItem {
  id: string
  /** A template video's title, or the description of a generated one. */
  prompt: string
  /** `running`, `done`, or anything else for a failure. */
  status: string
  /** Whether the server holds a file to play. */
  ready: boolean
  error: string
}

export interface AiVideoState {
  visible: boolean
  veoAvailable: boolean
  pexelsAvailable: boolean
  copy: string
  products: SlideshowItem[]
  videos: AiVideoItem[]
}

export interface VideoStockHit {
  id: string | number
  url: string
}

export interface VideoStockAnswer {
  items: VideoStockHit[]
  credit?: string
}

export interface VideoText {
  title: string
  lines: string
}

/** The clip, or why there is none. */
export interface Voiceover {
  audioBase64?: string
  note?: string
}

export const joinVideoText = ({ title, lines }: VideoText) =>
  [title.trim(), lines.trim()].filter(Boolean).join(' · ')

/** What a suggested text names. It stands on every slide, so of several products it names none. */
export const onlySubject = ([only, another]: SlideshowItem[], title: string) =>
  another ? '' : only?.name || title

/** Two seconds for each slide. Without words, products show their names, and in the price style their prices. */
export function templateVideoOptions(style: string, words: VideoText, slides: number): SlideshowOptions {
  const text = joinVideoText(words) || (style === 'price' ? undefined : '{urun}')
  return { style, ratio: '1:1', seconds: Math.max(4, 2 * Math.min(slides, MAX_SLIDES)), text }
}
