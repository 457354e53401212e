import type { Size } from './formats.ts'

export interface Point {
  x: number
  y: number
}

export interface Rect extends Point, Size {}

/** Where the two bounds cross, the upper one holds. */
export function clamp(value: number, min: number, max: number): number {
  return Math.min(max, Math.max(min, value))
}

export function finiteOr(value: unknown, otherwise: number): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : otherwise
}
