import { useState } from 'react'
import { CropButtons } from './CropButtons.tsx'
import { CropSurface } from './CropSurface.tsx'
import { PlacedPhoto } from './PlacedPhoto.tsx'
import { DEFAULT_ASPECT_RATIO, PreviewFrame, type PreviewFrameProps } from './PreviewFrame.tsx'
import { usePreviewCrop, type PreviewCropProps } from './use-preview-crop.ts'

export interface PhotoPreviewProps extends PreviewFrameProps, PreviewCropProps {
  alt?: string
  /** Only shows the crop: no gestures and no buttons, and the page scrolls under the finger. */
  readOnly?: boolean
  /** What the photo stands on. Without it, that is a blur of itself. */
  ground?: string
}

export function PhotoPreview(props: PhotoPreviewProps) {
  const { src, alt = '', readOnly, ground, aspectRatio = DEFAULT_ASPECT_RATIO, grading } = props
  const { frame, frameSize, crop, currentCrop, change, fill, measurePhoto } = usePreviewCrop(
    props,
    aspectRatio,
  )
  const [held, setHeld] = useState(false)

  return (
    <div>
      <PreviewFrame {...props} ref={frame} grading={grading && !held}>
        <PlacedPhoto {...{ src, alt, crop, ground, held }} onLoad={measurePhoto} />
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
