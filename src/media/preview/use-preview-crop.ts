import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { clampCrop, computeAutoCoverCrop, DEFAULT_CROP } from '#media/crop.ts'
import type { Crop, Size } from '#media/formats.ts'

export interface PreviewCropProps {
  src: string
  crop?: Crop | null
  onCropChange?: (crop: Crop) => void
  /** The same change, with the shift in pixels. */
  onPanChange?: (pan: Crop) => void
  /** The automatic crop, where that is not just what covers the frame. */
  automaticCrop?: Crop
}

function sameCrop(one: Crop | null | undefined, other: Crop | null | undefined): boolean {
  return (['x', 'y', 'scale'] as const).every((key) => Object.is(one?.[key], other?.[key]))
}

function parseAspectRatio(aspectRatio: string): Size {
  const [width = 0, height = 1] = aspectRatio.split('/').map(Number)
  return { width, height }
}

/** The crop that a preview shows: the caller's whenever that changes, the person's own moves in between. */
export function usePreviewCrop(
  { src, crop: given, onCropChange, onPanChange, automaticCrop }: PreviewCropProps,
  aspectRatio: string,
) {
  const frame = useRef<HTMLDivElement>(null)
  const [photo, setPhoto] = useState<Size | null>(null)
  const [own, setOwn] = useState(given ?? DEFAULT_CROP)
  const [followed, setFollowed] = useState({ src, given })
  if (src !== followed.src || !sameCrop(given, followed.given)) {
    setFollowed({ src, given })
    // A caller that takes its crop back, for the same photo, leaves the person's own.
    if (given || src !== followed.src) setOwn(given ?? DEFAULT_CROP)
  }

  // Until the photo has loaded it counts as filling the frame.
  const shape = parseAspectRatio(aspectRatio)
  const { width, height } = photo ?? shape
  const fit = (wish: Crop) => clampCrop(wish, width, height, shape.width, shape.height)
  const crop = photo ? fit(own) : own

  const latest = useRef(crop)
  useLayoutEffect(() => {
    latest.current = crop
  })

  const frameSize = () => ({
    width: frame.current?.clientWidth || 360,
    height: frame.current?.clientHeight || 450,
  })

  function report(next: Crop) {
    onCropChange?.(next)
    if (!onPanChange) return
    const pixels = frameSize()
    onPanChange({ x: next.x * pixels.width, y: next.y * pixels.height, scale: next.scale })
  }

  const reportedSrc = useRef(src)
  const reportReset = useEffectEvent(() => {
    if (!given) report(DEFAULT_CROP)
  })
  useEffect(() => {
    if (reportedSrc.current !== src) reportReset()
    reportedSrc.current = src
  }, [src])

  function change(wish: Crop) {
    latest.current = fit(wish)
    setOwn(latest.current)
    report(latest.current)
  }

  return {
    frame,
    frameSize,
    crop,
    currentCrop: () => latest.current,
    change,
    fill: () => change(automaticCrop ?? computeAutoCoverCrop(width, height, shape.width, shape.height)),
    measurePhoto: (image: HTMLImageElement) =>
      setPhoto({ width: image.naturalWidth, height: image.naturalHeight }),
  }
}
