import jsQR from 'jsqr'
import type { Page } from 'playwright-core'
import { codeOfStep, stepAt } from '#service/accounts/two-step/totp.ts'

/** What an authenticator app shows for this key: now, or so many codes later. */
export function appCode(key: string, later = 0): string {
  const bits = key.replace(/./g, (letter) =>
    'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'.indexOf(letter).toString(2).padStart(5, '0'),
  )
  const secret = Buffer.from(bits.match(/.{8}/g)?.map((byte) => parseInt(byte, 2)) ?? [])
  return codeOfStep(secret, stepAt(new Date()) + later)
}

/** What a camera reads from the QR code on the page. */
export async function scanQrCode(page: Page): Promise<string> {
  const side = 400
  const pixels = await page
    .getByRole('img', { name: /QR/ })
    .evaluate(async (image: HTMLImageElement, size) => {
      await image.decode()
      const context = new OffscreenCanvas(size, size).getContext('2d')
      context?.drawImage(image, 0, 0, size, size)
      return context?.getImageData(0, 0, size, size).data.join() ?? ''
    }, side)
  return jsQR(Uint8ClampedArray.from(pixels.split(','), Number), side, side)?.data ?? ''
}
