import type { FocusBox } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { loadImage } from '#media/load-image.ts'
import { runMediaJob } from '#media/worker/client.ts'
import type { StoryFrame } from './search-story-frame.ts'
import type { StorySpot } from './story-spot.ts'

type FaceDetectorClass = new (options: { fastMode: boolean }) => {
  detect: (image: HTMLImageElement) => Promise<{ boundingBox: Rect }[]>
}

/** Few browsers can find faces; without them only the product is kept clear. */
async function findFaces(photoDataUrl: string): Promise<FocusBox[]> {
  const { FaceDetector } = globalThis as { FaceDetector?: FaceDetectorClass }
  if (!FaceDetector) return []
  try {
    const photo = await loadImage(photoDataUrl)
    const faces = await new FaceDetector({ fastMode: true }).detect(photo)
    return faces.map(({ boundingBox: face }) => ({
      x: face.x / photo.width,
      y: face.y / photo.height,
      w: face.width / photo.width,
      h: face.height / photo.height,
    }))
  } catch {
    return []
  }
}

/** Where the Story line should stand on this picture, and in which tone. */
export async function analyzeStoryFrame({
  focus,
  ...frame
}: Omit<StoryFrame, 'avoid'> & { focus: FocusBox }): Promise<StorySpot> {
  // Faces are found in the photo as it is, and an edit moves them.
  const faces = frame.photoEdit ? [] : await findFaces(frame.request.photoDataUrl)
  return runMediaJob('searchStoryFrame', { ...frame, avoid: [focus, ...faces] })
}
