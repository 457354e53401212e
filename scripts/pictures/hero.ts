import type { Page } from 'playwright-core'
import { HERO_PHOTO_FILES } from '#site/content/hero-photo.ts'
import { photo, publish } from './studio.ts'

/** Runs in the browser: the middle of the photo at 3:4, as WebP in base 64. */
async function cropToWebp({ source, width }: { source: string; width: number }): Promise<string> {
  const image = Object.assign(new Image(), { src: source })
  await image.decode()
  const canvas = Object.assign(document.createElement('canvas'), { width, height: (width * 4) / 3 })
  const context = canvas.getContext('2d')!
  const drawnWidth = (image.width * canvas.height) / image.height
  context.imageSmoothingQuality = 'high'
  context.drawImage(image, (width - drawnWidth) / 2, 0, drawnWidth, canvas.height)
  return canvas.toDataURL('image/webp', 0.76).replace(/^.*,/, '')
}

export async function drawHero(page: Page): Promise<void> {
  const source = photo('spinach-borek.jpg')
  for (const { path, width } of HERO_PHOTO_FILES) {
    publish(path, Buffer.from(await page.evaluate(cropToWebp, { source, width }), 'base64'))
  }
}
