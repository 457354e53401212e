import jsQR from 'jsqr'
import type { Page } from 'playwright-core'

/** Of the copy that is read. */
const SIDE = 400

/** What a camera reads from a picture, and how wide that is. */
export async function readQrCode(page: Page, address: string) {
  const { width, pixels } = await page.evaluate(
    async ({ src, side }) => {
      const image = Object.assign(new Image(), { src })
      await image.decode()
      const context = new OffscreenCanvas(side, side).getContext('2d')!
      context.drawImage(image, 0, 0, side, side)
      return { width: image.naturalWidth, pixels: context.getImageData(0, 0, side, side).data.join() }
    },
    { src: address, side: SIDE },
  )
  return { width, text: jsQR(Uint8ClampedArray.from(pixels.split(','), Number), SIDE, SIDE)?.data }
}

/** What a camera reads from the QR code on the page. */
export async function scanQrCode(page: Page): Promise<string> {
  const address = await page.getByRole('img', { name: /QR/ }).getAttribute('src')
  return (await readQrCode(page, address!)).text ?? ''
}
