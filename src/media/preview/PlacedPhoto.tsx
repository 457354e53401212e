import { cx } from '#core/ui/cx.ts'
import type { Crop } from '#media/formats.ts'

interface PlacedPhotoProps {
  src: string
  alt: string
  /** None for a picture that was drawn with its crop. */
  crop?: Crop
  /** The colour behind it, in place of its own blur. */
  ground?: string
  /** A finger or the mouse is moving it. */
  held?: boolean
  onLoad?: (image: HTMLImageElement) => void
}

/** Where the photo leaves room, the published picture has a dimmed blur of it. */
export function PhotoBackdrop({ src, ground }: Pick<PlacedPhotoProps, 'src' | 'ground'>) {
  return (
    <div
      aria-hidden
      className={cx('@container absolute inset-0 bg-white', !ground && 'brightness-88')}
      style={{ background: ground }}
    >
      {!ground && (
        <img src={src} alt="" decoding="async" className="size-full scale-115 object-cover blur-[2.5cqw]" />
      )}
    </div>
  )
}

/** A photo as it lies in a `PreviewFrame`. */
export function PlacedPhoto({ src, alt, crop, ground, held, onLoad }: PlacedPhotoProps) {
  return (
    <>
      <PhotoBackdrop src={src} ground={ground} />
      <img
        src={src}
        alt={alt}
        decoding="async"
        draggable={false}
        className={cx(
          'absolute inset-0 size-full object-contain',
          // Only the transform changes during a gesture, on a layer of its own: nothing is painted again.
          held ? 'will-change-transform' : 'transition-transform duration-200 ease-[ease-out]',
        )}
        style={crop && { transform: `translate(${crop.x * 100}%, ${crop.y * 100}%) scale(${crop.scale})` }}
        onLoad={(event) => onLoad?.(event.currentTarget)}
      />
    </>
  )
}
