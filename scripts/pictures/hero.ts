/*
 * Cuts the site's photos to their sizes in the browser and publishes them as WebP. Three lists are
 * brought to one form, with a source file, a target path and a size, and pass through the same
 * crop one by one.
 */
import type { Page } from 'playwright-core'
import {
  CUTOUTS,
  EXAMPLE_PHOTO_SIZE,
  EXAMPLE_PHOTOS,
  HERO_PHOTO_FILES,
  samplePath,
} from '#site/content/hero-photo.ts'
import { photo, publish } from './studio.ts'

/** Runs in the browser: the middle of the photo in this size, as WebP in base 64. */
async function cropToWebp({
  source,
  width,
  height,
}: {
  source: string
  width: number
  height: number
}): Promise<string> {
  const image = Object.assign(new Image(), { src: source })
  await image.decode()
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d')!
  // The full height is kept and the sides are cut: 1200 by 800 for a canvas of 300 by 400 is drawn
  // 600 wide from -150.
  const drawnWidth = (image.width * canvas.height) / image.height
  context.imageSmoothingQuality = 'high'
  context.drawImage(image, (width - drawnWidth) / 2, 0, drawnWidth, canvas.height)
  // Drops the data URL's head up to the comma, leaving bare base 64.
  return canvas.toDataURL('image/webp', 0.76).replace(/^.*,/, '')
}

export async function drawHero(page: Page): Promise<void> {
  const pictures = [
    ...HERO_PHOTO_FILES.map((size) => ({ ...size, height: (size.width * 4) / 3, file: 'spinach-borek.jpg' })),
    ...Object.entries(CUTOUTS).map(([name, size]) => ({
      ...size,
      path: samplePath(name),
      file: `${name}.webp`,
    })),
    ...Object.entries(EXAMPLE_PHOTOS).map(([name, file]) => ({
      ...EXAMPLE_PHOTO_SIZE,
      path: samplePath(name),
      file,
    })),
  ]
  for (const { path, file, ...size } of pictures) {
    publish(path, Buffer.from(await page.evaluate(cropToWebp, { source: photo(file), ...size }), 'base64'))
  }
}
