/*
 * Turns a seed into a list of overlay looks, with layout, label, colours, font and title size. One
 * generator feeds the shuffle, then the palette, font and size of one look after another. Every
 * call moves it a step on, so the number and order of the draws decide the result: a draw that is
 * added, removed or moved changes the looks of existing seeds.
 */
import { clamp } from '#media/geometry.ts'
import { TEMPLATE_SERIF_FONT } from '#media/templates/fonts.ts'

/** The order counts: a seed must always give the same overlays. */
const OVERLAY_LAYOUTS = [
  'top-bar',
  'bottom-band',
  'corner-card',
  'frame',
  'side-rail',
  'stamp',
  'split-title',
  'pill',
] as const

export type OverlayLayout = (typeof OVERLAY_LAYOUTS)[number]

const OVERLAY_LAYOUT_LABELS: Record<OverlayLayout, string> = {
  'top-bar': 'Üst şerit',
  'bottom-band': 'Alt bant',
  'corner-card': 'Köşe kartı',
  frame: 'İnce çerçeve',
  'side-rail': 'Yan ray',
  stamp: 'Mühür',
  'split-title': 'Ayrık başlık',
  pill: 'Alt kapsül',
}

const OVERLAY_FONTS = [
  TEMPLATE_SERIF_FONT,
  "Palatino, Georgia, 'Times New Roman', 'Noto Serif', serif",
  "'Trebuchet MS', 'Segoe UI', sans-serif",
  "'Gill Sans', 'Trebuchet MS', sans-serif",
]

export interface OverlayVariant {
  label: string
  layout: OverlayLayout
  ink: string
  paper: string
  accent: string
  font: string
  titleSize: number
}

/** Mulberry32: numbers from 0 up to 1, the same ones for the same seed. */
export function createSeededRandom(seed: number): () => number {
  let state = seed >>> 0
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    // Made unsigned before the division, since a negative 32-bit number would give a result below
    // 0.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}

function hslColor(hue: number, saturation: number, lightness: number): string {
  return `hsl(${Math.round(hue)} ${Math.round(saturation)}% ${Math.round(lightness)}%)`
}

/**
 * Ink and paper share a hue, dark on light. The accent lies 24 to 72 degrees further round the
 * circle, so a hue of 350 with a shift of 30 becomes 20.
 */
function makeOverlayPalette(draw: () => number) {
  const hue = draw() * 360
  return {
    ink: hslColor(hue, 16 + draw() * 22, 10 + draw() * 8),
    paper: hslColor(hue, 10 + draw() * 16, 93 + draw() * 5),
    accent: hslColor((hue + 24 + draw() * 48) % 360, 48 + draw() * 28, 36 + draw() * 14),
  }
}

function shuffled<T>(items: readonly T[], draw: () => number): T[] {
  const list = [...items]
  // With seed 1 the first draw is 0.627, and floor(0.627 * 8) = 5 swaps the last entry, 'pill',
  // with 'stamp'.
  for (let last = list.length - 1; last > 0; last--) {
    const other = Math.floor(draw() * (last + 1))
    ;[list[last], list[other]] = [list[other]!, list[last]!]
  }
  return list
}

export function pickOverlayVariants(seed: number, count = 4): OverlayVariant[] {
  const draw = createSeededRandom(seed || 1)
  // The whole list is shuffled before the cut, which takes seven draws whatever the count, so a
  // smaller count gives the start of the longer list.
  return shuffled(OVERLAY_LAYOUTS, draw)
    .slice(0, clamp(count, 1, OVERLAY_LAYOUTS.length))
    .map((layout) => ({
      label: OVERLAY_LAYOUT_LABELS[layout],
      layout,
      ...makeOverlayPalette(draw),
      font: OVERLAY_FONTS[Math.floor(draw() * OVERLAY_FONTS.length)]!,
      titleSize: 36 + Math.floor(draw() * 22),
    }))
}
