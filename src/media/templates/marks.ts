import type { Size } from '#media/formats.ts'
import type { Font } from './fonts.ts'

// A layout is a list of marks, painted in order. Its lengths are those of a picture 1080 wide.

/** Pixels for each unit of a layout. In a wide frame it follows the height too, or it would cover the product. */
export function layoutScale({ width, height }: Size): number {
  return Math.min(width / 1080, height / 800)
}

/** The margin. */
export const M = 56

/** Between address and phone, where they share a line. */
export const CONTACT_GAP = '   ·   '

/** What a layout is made from. Texts may be empty; their marks then paint nothing. */
export interface Brand {
  /** The size of the picture. */
  W: number
  H: number
  /** The width between the margins. */
  inner: number
  name: string
  address: string
  phone: string
  /** Address and phone on one line. */
  contact: string
  hasLogo: boolean
  /** There is a logo, or a name to take initials from. */
  hasBadge: boolean
  nameWidth: (font: Font) => number
  /** The three colours, each at the given opacity. */
  line: Tint
  band: Tint
  ink: Tint
}

export type Tint = (alpha?: number) => string

/** A mark that waits for something the business has not given is `false` or an empty text. */
export type Layout = (brand: Brand) => (Mark | false | '')[]

interface Paint {
  fill?: string
  stroke?: string
  lineWidth?: number
  /** Lifts the shape off the picture. */
  raised?: boolean
}

interface TextStyle {
  align?: 'left' | 'center' | 'right'
  /** The opacity of a black shadow. */
  shadow?: number
  spacing?: number
  /** Reads from the bottom to the top. */
  upwards?: boolean
}

interface BadgeStyle {
  ring?: string
  /** Disc and letters of the initials; by default the line and the text colour. */
  fill?: string
  letters?: string
}

/** The share of a text's width that lies before its anchor. */
export const BEFORE_ANCHOR = { left: 0, center: 0.5, right: 1 }

type At = [x: number, y: number]

export type ShapeMark =
  | ({ kind: 'rect'; x: number; y: number; width: number; height: number; radius?: number } & Paint)
  | ({ kind: 'disc'; x: number; y: number; radius: number } & Paint)
  | ({ kind: 'path'; points: At[] } & Paint)
  | { kind: 'fade'; top: number; bottom: number; from: string; to: string }

export interface TextMark extends TextStyle {
  kind: 'text'
  value: string
  /** Missing: the middle of the picture's width. */
  x?: number
  y: number
  maxWidth: number
  font: Font
  color: string
}

export interface BadgeMark extends BadgeStyle {
  kind: 'badge' | 'logo'
  x: number
  y: number
  size: number
}

export type Mark = ShapeMark | TextMark | BadgeMark

export function rect(
  x: number,
  y: number,
  width: number,
  height: number,
  paint: string | (Paint & { radius?: number }),
): Mark {
  return { kind: 'rect', x, y, width, height, ...(typeof paint === 'string' ? { fill: paint } : paint) }
}

/** A line around the whole picture, `inset` from its edges. */
export function border(inset: number, W: number, H: number, stroke: string, lineWidth: number): Mark {
  return rect(inset, inset, W - 2 * inset, H - 2 * inset, { stroke, lineWidth })
}

export function disc(x: number, y: number, radius: number, paint: Paint): Mark {
  return { kind: 'disc', x, y, radius, ...paint }
}

export function path(paint: Paint, ...points: At[]): Mark {
  return { kind: 'path', points, ...paint }
}

/** A band across the whole width that changes its colour from top to bottom. */
export function fade(top: number, bottom: number, from: string, to: string): Mark {
  return { kind: 'fade', top, bottom, from, to }
}

/** `y` is the middle of the line. What is wider than `maxWidth` is shortened. */
export function text(
  value: string,
  [x, y]: At,
  maxWidth: number,
  font: Font,
  color: string,
  style?: TextStyle,
): Mark {
  return { kind: 'text', value, x, y, maxWidth, font, color, ...style }
}

/** A text in the middle of the picture's width. */
export function centred(
  value: string,
  y: number,
  maxWidth: number,
  font: Font,
  color: string,
  style?: TextStyle,
): Mark {
  return { kind: 'text', value, y, maxWidth, font, color, align: 'center', ...style }
}

/** The logo, or else the initials, in a disc. `x` and `y` are the corner of its square. */
export function badge(x: number, y: number, size: number, style?: BadgeStyle): Mark {
  return { kind: 'badge', x, y, size, ...style }
}

/** Like `badge`, but only for a real logo. */
export function logo(x: number, y: number, size: number, ring?: string): Mark {
  return { kind: 'logo', x, y, size, ring }
}
