/*
 * Shows the photo with the edit that is still being made, without changing the stored draft. The
 * draft is first projected to what it would be after the edit, and layout, crop and frame size are
 * then worked out from that projection. The photo is placed by percentages and a transform, with
 * the layout drawn over it and, where the draft has one, the story line on top. The spot for that
 * line arrives later through `useStorySpot` and is kept in state.
 */
import { useState, type CSSProperties } from 'react'
import { useStorySpot } from '#composer/aside/story-line.ts'
import { useDraft } from '#composer/draft/draft-store.ts'
import { groundOf } from '#composer/draft/draft.ts'
import { frameOf, storyLineOf } from '#composer/draft/frame.ts'
import { pictureRequest } from '#composer/draft/picture-request.ts'
import { automaticCropOf } from '#composer/layout/automatic-crop.ts'
import { layoutTextColor } from '#composer/layout/brand-layout.ts'
import { LayoutOverlay } from '#composer/layout/LayoutOverlay.tsx'
import { useBrandLayout } from '#composer/layout/use-brand-layout.ts'
import { placePhoto } from '#media/crop.ts'
import { changeOf, cropRectOf, type PhotoEdit } from '#media/editor/photo-edit.ts'
import { cssFilterOf } from '#media/editor/photo-filters.ts'
import type { Size } from '#media/formats.ts'
import { PhotoBackdrop } from '#media/preview/PlacedPhoto.tsx'
import { StoryTextLayer } from '#media/preview/StoryTextLayer.tsx'
import type { StorySpot } from '#media/story/story-spot.ts'
import { draftAfter } from './editing.ts'

interface EditedPreviewProps {
  /** The photo, or a smaller copy of it. */
  src: string
  photo: Size
  edit: PhotoEdit
}

const percent = (share: number) => `${100 * share}%`

/**
 * The photo as it will go out, in its frame and under its layout. Crop and filter are styles of the photo, so that
 * nothing is drawn while their sliders move.
 */
export function EditedPreview({ src, photo, edit }: EditedPreviewProps) {
  // This draft is a projection and is not stored. `handCrop` comes back only while the edit keeps
  // the same part of the photo, as with a mere change of filter. Otherwise the hand-made crop no
  // longer fits, and the automatic one takes over.
  const { draft, handCrop } = draftAfter(useDraft(), photo, edit)
  const layout = useBrandLayout(draft)
  const crop = handCrop ?? automaticCropOf(draft, layout)
  const { size } = frameOf(draft)
  const storyLine = storyLineOf(draft)
  // Undefined until a spot is reported. Spreading undefined adds nothing, so until then the story
  // line is drawn with its own values.
  const [spot, setSpot] = useState<StorySpot>()
  const change = changeOf(edit)
  // Without a story line there is nothing to find a spot for, so no request is made. `marks`
  // stands after the spread so that the settings on screen win over those of the draft.
  const request = storyLine ? { ...pictureRequest(src, draft, crop, layout), marks: edit } : undefined
  useStorySpot(draft, request, setSpot, change)

  const { x, y, w, h } = cropRectOf(photo, edit)
  // The frame gets the cut-out part, not the whole photo. The result is in the frame's units and
  // is turned into shares of the frame below, so the preview can be displayed at any size.
  const place = placePhoto({ width: w, height: h }, size, crop)
  // The box has the size of the cut-out part, and the image is enlarged and moved until that part
  // fills it. For a photo 1000 wide with x = 250 and w = 500, the scale is 2 and the shift -50%,
  // so 250 to 750 shows. The translation must stand before the scale: its percentages then refer
  // to the unscaled box.
  const transform = `translate(${percent(-x / w)}, ${percent(-y / h)}) scale(${photo.width / w}, ${photo.height / h})`
  return (
    <div
      aria-hidden
      className="ui-photo editor-preview"
      style={{ '--ratio': size.width / size.height } as CSSProperties}
    >
      <div className="absolute inset-0" style={{ filter: cssFilterOf(edit.filter) }}>
        <PhotoBackdrop src={src} ground={groundOf(draft)} />
        <div
          className="absolute overflow-hidden"
          style={{
            left: percent(place.x / size.width),
            top: percent(place.y / size.height),
            width: percent(place.width / size.width),
            height: percent(place.height / size.height),
          }}
        >
          <img src={src} alt="" draggable={false} style={{ transform }} />
        </div>
      </div>
      <LayoutOverlay
        layout={layout}
        size={size}
        photoSrc={src}
        crop={crop}
        photoEdit={change}
        ground={draft.photoMeta?.ground}
        marks={edit}
      />
      {storyLine && <StoryTextLayer value={{ ...storyLine, ...spot }} color={layoutTextColor(layout)} />}
    </div>
  )
}
