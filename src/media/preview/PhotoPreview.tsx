import { useState } from 'react'
import { cx } from '#core/ui/cx.ts'
import { CropButtons } from './CropButtons.tsx'
import { CropSurface } from './CropSurface.tsx'
import { DEFAULT_ASPECT_RATIO, PreviewFrame, type PreviewFrameProps } from './PreviewFrame.tsx'
import { usePreviewCrop, type PreviewCropProps } from './use-preview-crop.ts'

export interface PhotoPreviewProps extends PreviewFrameProps, PreviewCropProps {
  alt?: string
  /** Only shows the crop: no gestures and no buttons, and the page scrolls under the finger. */
  readOnly?: boolean
  /** A photo with transparency stands on plain white. */
  hasAlpha?: boolean
}

export function PhotoPreview(props: PhotoPreviewProps) {
  const { src, alt = '', readOnly, hasAlpha, aspectRatio = DEFAULT_ASPECT_RATIO, grading } = props
  const { frame, frameSize, crop, currentCrop, change, fill, measurePhoto } = usePreviewCrop(
    props,
    aspectRatio,
  )
  const [held, setHeld] = useState(false)

  return (
    <div>
      <PreviewFrame {...props} ref={frame} grading={grading && !held}>
        {/* Where the photo leaves room, the published picture has a dimmed blur of it. */}
        <div aria-hidden className={cx('@container absolute inset-0 bg-white', !hasAlpha && 'brightness-88')}>
          {!hasAlpha && (
            <img
              src={src}
              alt=""
              decoding="async"
              className="size-full scale-115 object-cover blur-[2.5cqw]"
            />
          )}
        </div>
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
          style={{ transform: `translate(${crop.x * 100}%, ${crop.y * 100}%) scale(${crop.scale})` }}
          onLoad={(event) => measurePhoto(event.currentTarget)}
        />
        {!readOnly && (
          <CropSurface
            currentCrop={currentCrop}
            frameSize={frameSize}
            onChange={change}
            onHoldChange={setHeld}
          />
        )}
      </PreviewFrame>
      {!readOnly && <CropButtons crop={crop} onChange={change} onFill={fill} />}
    </div>
  )
}
