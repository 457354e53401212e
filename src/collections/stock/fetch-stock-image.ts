/*
 * Downloads a stock photo by way of the image proxy and wraps it as a File.
 */
import { defineTexts } from '#core/config/locale.ts'
import { proxyAddress } from './stock-photo.ts'

export const PHOTO_NOT_LOADED = defineTexts({ tr: 'Fotoğraf yüklenemedi.', en: 'Photo could not be loaded.' })

export async function fetchStockImage(address: string): Promise<File> {
  const answer = await fetch(proxyAddress(address))
  // `fetch` resolves on a 404 or 500 too, so a failed status must be thrown.
  if (!answer.ok) throw new Error('stock')
  const body = await answer.blob()
  return new File([body], 'stok.jpg', { type: body.type || 'image/jpeg' })
}
