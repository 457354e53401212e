/*
 * Fills the seeded shop with a bakery's cards. Each card names a picture, which is stored in full
 * and as a thumbnail before all the cards are saved in one call.
 */
import type { Seed } from '#service/feature.ts'
import { seedPhoto } from '#service/posts/seed-photos.ts'
import { keepCardPhoto } from './card-photo.ts'
import { type CardInput, saveCards } from './cards.ts'

/** `photo` is the name of a picture in `seed-photos/`. */
const BAKERY_CARDS: (CardInput & { photo: string })[] = [
  {
    name: 'Susamlı simit',
    photo: 'sesame-rings',
    priceTl: 20,
    stockCount: 140,
    savedTags: '#simit #kadıköy',
  },
  { name: 'Ekşi mayalı ekmek', photo: 'sourdough-loaf', priceTl: 120, stockCount: 24 },
  {
    name: 'Fıstıklı baklava',
    photo: 'pistachio-baklava',
    priceTl: 1100,
    stockCount: 0,
    material: 'Antep fıstığı',
  },
  { name: 'Süzme çiçek balı', photo: 'honey', priceTl: 380, stockCount: 2, location: 'Muğla' },
  { name: 'Ispanaklı börek', photo: 'spinach-borek', priceTl: 90, stockCount: 16 },
  { name: 'Un kurabiyesi', photo: 'sugar-cookies', priceTl: 220, stockCount: 12 },
  { name: 'Filtre kahve', photo: 'coffee-cup', priceTl: 85 },
]

export const seed: Seed = async ({ shops, now }) => {
  // What keepCardPhoto returns must come after the spread, or the bare picture name would stay in
  // `photo`. Each name needs a picture under `thumbnails/` as well.
  const withPhotos = BAKERY_CARDS.map(async (card) => ({
    ...card,
    photo: await keepCardPhoto(shops.shop, seedPhoto(card.photo)),
    thumbnail: await keepCardPhoto(shops.shop, seedPhoto(`thumbnails/${card.photo}`)),
  }))
  saveCards(shops.shop, await Promise.all(withPhotos), { now })
}
