/*
 * Shows the Story's text as a plate of HTML over the preview and reports where somebody moves it.
 * Line breaks, font size and colours come from the same story helpers, worked out for the full
 * frame width and turned into fractions of the layer. Pointer and arrow keys both end in `moveTo`,
 * which hands a corrected centre to `onMove`. The plate moves only when the caller passes that
 * position back in `value`.
 */
import { useMemo, useRef, type KeyboardEvent, type PointerEvent } from 'react'
import { tryCreateCanvas } from '#media/canvas.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import type { Point } from '#media/geometry.ts'
import { setStoryLines } from '#media/story/draw-story-text.ts'
import {
  clampStoryTextPosition,
  cleanStoryText,
  legibleStoryColor,
  placeStoryPlate,
  STORY_TEXT_SAFE_ZONE,
  storyTextFontSize,
  storyTextStyle,
  type StoryText,
} from '#media/story/story-text.ts'
import { moveByArrow } from './arrow-keys.ts'

const FRAME_WIDTH = INSTAGRAM_FORMATS.story.width
const { top, bottom, side } = STORY_TEXT_SAFE_ZONE

/**
 * 0.5 becomes 50cqw, half of the layer's width at any preview size. This relies on the layer being
 * a size container.
 */
const across = (fraction: number) => `${fraction * 100}cqw`
const down = (fraction: number) => `${fraction * 100}cqh`

/** The lines as the published picture breaks them; one that is too wide there is squeezed here as well. */
function breakLines(text: string): { text: string; squeeze: number }[] {
  // Only the context is needed, for setting the lines, so one pixel will do. Where there is none,
  // the text stays a single line.
  const ctx = typeof document === 'undefined' ? null : tryCreateCanvas(1, 1)
  if (!ctx) return [{ text, squeeze: 1 }]
  const { lines, maxWidth } = setStoryLines(ctx, FRAME_WIDTH, text)
  // With room for 900, a line of 1000 is squeezed to 0.9; shorter ones keep 1.
  return lines.map((line) => ({ text: line.text, squeeze: Math.min(1, maxWidth / line.width) }))
}

/** From the layer's corner to the plate's. A percentage here is of the plate itself, so nothing is measured. */
function plateOffset({ x, y }: Point): string {
  // Minus 50% centres the plate on x, and half of `side` stays free at either edge. If the plate
  // is too wide for both, `clamp` lets the left limit win.
  const left = `clamp(${across(side / 2)}, ${across(x)} - 50%, ${across(1 - side / 2)} - 100%)`
  // Here the outer `min` lets the lower limit win when a plate is taller than the band.
  return `${left} min(max(${down(top)}, ${down(y)} - 50%), ${down(bottom)} - 100%)`
}

interface StoryTextLayerProps {
  value: StoryText
  /** The text colour of the brand layout, while one is on. */
  color?: string
  /** Without it the line is only shown. */
  onMove?: (position: Point) => void
}

/** The Story's line over the preview, to be moved by pointer or arrow keys inside the safe band. */
export function StoryTextLayer({ value, color, onMove }: StoryTextLayerProps) {
  const layer = useRef<HTMLDivElement>(null)
  const text = cleanStoryText(value.text)
  // A drag changes the position many times but not the text, so the lines are not set again.
  const lines = useMemo(() => breakLines(text), [text])
  // This has to stay below the hooks, which must run in every render.
  if (!text) return null

  const centre = clampStoryTextPosition(value.x, value.y)
  const style = storyTextStyle(value.tone, legibleStoryColor(value.tone, color))

  function moveTo({ x, y }: Point, plate: HTMLElement) {
    const layerHeight = layer.current?.clientHeight
    // The height is passed as a share of the layer, 40 of 400 as 0.1, to keep the whole plate in
    // the band and not just its centre. A layer without height gives 0 instead of a division by
    // zero.
    onMove?.(placeStoryPlate(x, y, layerHeight ? plate.offsetHeight / layerHeight : 0))
  }

  function take(event: PointerEvent) {
    // Keeps the press from handlers further up, which could take it for a gesture of their own.
    event.stopPropagation()
    event.currentTarget.setPointerCapture(event.pointerId)
  }

  function drag(event: PointerEvent<HTMLElement>) {
    event.stopPropagation()
    // Capture marks a press that began on the plate; hovering has none.
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return
    const box = layer.current?.getBoundingClientRect()
    if (!box?.width || !box.height) return
    // The pointer becomes the plate's centre, wherever the plate was gripped.
    const pointer = { x: (event.clientX - box.left) / box.width, y: (event.clientY - box.top) / box.height }
    moveTo(pointer, event.currentTarget)
  }

  function nudge(event: KeyboardEvent<HTMLElement>) {
    // Starts from the clamped centre, so a stored position outside the limits costs no extra key
    // presses.
    const wish = moveByArrow(event, centre)
    if (wish) moveTo(wish, event.currentTarget)
  }

  return (
    <div ref={layer} inert={!onMove} className="pointer-events-none absolute inset-0 [container-type:size]">
      <div
        aria-hidden
        hidden={!onMove}
        className="absolute inset-x-0 border-y border-dashed border-white/80 drop-shadow-[0_0_1px_black]"
        style={{ top: down(top), height: down(bottom - top) }}
      />
      <button
        type="button"
        className="pointer-events-auto absolute top-0 left-0 flex max-w-[92cqw] cursor-grab touch-none flex-col items-center rounded-[0.45em] px-[0.6em] py-[0.35em] font-[sans-serif] leading-[1.22] font-[800] [text-rendering:geometricPrecision] select-none active:cursor-grabbing"
        style={{
          translate: plateOffset(centre),
          fontSize: across(storyTextFontSize(FRAME_WIDTH, text) / FRAME_WIDTH),
          color: style.color,
          background: style.plate,
          textShadow: `0 1px 4px ${style.shadow}`,
        }}
        onPointerDown={take}
        onPointerMove={drag}
        onPointerUp={(event) => event.stopPropagation()}
        onKeyDown={nudge}
      >
        {lines.map((line, index) => (
          <span key={index} className="whitespace-pre" style={{ scale: `${line.squeeze} 1` }}>
            {line.text}
          </span>
        ))}
        <span lang="tr" className="sr-only">
          Hikâye yazısını taşı
        </span>
      </button>
    </div>
  )
}
