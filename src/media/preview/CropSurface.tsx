/*
 * Turns input on a transparent button into new crops. Pointers go through one `CropGesture`, which
 * remembers where each finger began, while the wheel and the arrow keys work out a crop in a
 * single step. All of them start from `currentCrop()` and end in `onChange`; the crop itself lives
 * with the caller. `onHoldChange` tells the caller when the first finger lands and the last one
 * leaves.
 */
import { Move } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState, type KeyboardEvent, type PointerEvent } from 'react'
import type { Crop, Size } from '#media/formats.ts'
import { moveByArrow } from './arrow-keys.ts'
import { CropGesture, zoomBy } from './crop-gesture.ts'

const WHEEL_STEP = 0.15

interface CropSurfaceProps {
  /** Asked for at each event: several may come before the next render. */
  currentCrop: () => Crop
  frameSize: () => Size
  onChange: (crop: Crop) => void
  onHoldChange: (held: boolean) => void
}

/** Lies over the photo and turns fingers, mouse, wheel and arrow keys into crops. */
export function CropSurface({ currentCrop, frameSize, onChange, onHoldChange }: CropSurfaceProps) {
  const surface = useRef<HTMLButtonElement>(null)
  // One gesture for the life of the component. It changes in place, so a move causes no render by
  // itself.
  const [gesture] = useState(() => new CropGesture())
  const [touched, setTouched] = useState(false)

  // The listener is attached once, but an effect event sees the props of the latest render.
  const zoomByWheel = useEffectEvent((event: WheelEvent) => {
    event.preventDefault()
    onChange(zoomBy(currentCrop(), event.deltaY < 0 ? WHEEL_STEP : -WHEEL_STEP))
  })
  // React listens to the wheel passively, which cannot keep the page from scrolling.
  useEffect(() => {
    const listening = new AbortController()
    surface.current?.addEventListener('wheel', zoomByWheel, { passive: false, signal: listening.signal })
    return () => listening.abort()
  }, [])

  function take(event: PointerEvent) {
    // Only the main button or a touch starts a drag; a right click does not.
    if (event.button !== 0) return
    // Moves keep coming here even when the pointer leaves the photo.
    event.currentTarget.setPointerCapture(event.pointerId)
    gesture.down(event.pointerId, { x: event.clientX, y: event.clientY }, currentCrop())
    setTouched(true)
    onHoldChange(true)
  }

  function move(event: PointerEvent) {
    // A mouse that merely hovers also sends moves; they end here, before the frame is measured.
    if (!gesture.active) return
    const crop = gesture.move(event.pointerId, { x: event.clientX, y: event.clientY }, frameSize())
    if (crop) onChange(crop)
  }

  function letGo(event: PointerEvent) {
    // The finger must be taken out before `active` is read: when one of two lifts, the photo is
    // still held, and the other drags on from the current crop.
    gesture.up(event.pointerId, currentCrop())
    onHoldChange(gesture.active)
  }

  function nudge(event: KeyboardEvent) {
    const crop = currentCrop()
    const shift = moveByArrow(event, crop)
    // The arrow gives only x and y, so the scale is kept.
    if (shift) onChange({ ...crop, ...shift })
  }

  return (
    <button
      ref={surface}
      type="button"
      className="absolute inset-0 size-full cursor-grab touch-none rounded-[inherit] -outline-offset-3 select-none focus-visible:z-1 active:cursor-grabbing"
      onPointerDown={take}
      onPointerMove={move}
      onPointerUp={letGo}
      onPointerCancel={letGo}
      onKeyDown={nudge}
    >
      {!touched && (
        <span className="absolute top-2 right-2 z-1 hidden items-center gap-1.5 rounded-full bg-sheet px-2.5 py-1 text-smallest font-semibold text-ink sm:flex">
          <Move className="size-3.5" />
          Sürükle
        </span>
      )}
      <span className="sr-only"> Fotoğrafı ok tuşlarıyla taşı</span>
    </button>
  )
}
