import type { Size } from './formats.ts'

export interface Point {
  x: number
  y: number
}

export interface Rect extends Point, Size {}

/** Whether the width is about this multiple of the height. */
export const hasShape = ({ width, height }: Size, shape: number) => Math.abs(width / height - shape) < 0.1

/** Where the two bounds cross, the upper one holds. */
export function clamp(value: number, min: number, max: number): number {
  return Math.min(max, Math.max(min, value))
}

export function finiteOr(value: unknown, otherwise: number): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : otherwise
}
