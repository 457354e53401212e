// The sandbox plays the provider with the project's own photos. Their addresses have the provider's form, and are
// never fetched.
import {
  PEXELS_IMAGE_HOST,
  proxyAddress,
  type StockAccess,
  type StockPhoto,
} from '#collections/stock/stock-photo.ts'
import { seedPhoto } from '#service/posts/seed-photos.ts'

/**
 * `name` serves as the photo's id, as the file name in its address and as the key for reading its
 * bytes. The search sees only `alt` and `words`, so a term that appears in the name alone finds
 * nothing.
 */
const PHOTOS = [
  { name: 'coffee-cup', alt: 'A cup of coffee', words: 'turkish cafe drink breakfast morning ceramic' },
  { name: 'honey', alt: 'A jar of honey', words: 'food sweet breakfast natural gift' },
  { name: 'lemon-cake', alt: 'Lemon cake', words: 'food bakery sweet dessert celebration birthday' },
  { name: 'nigella-buns', alt: 'Buns with nigella seeds', words: 'food bakery pastry breakfast' },
  {
    name: 'pistachio-baklava',
    alt: 'Pistachio baklava',
    words: 'food turkish sweet dessert pastry celebration',
  },
  { name: 'sesame-rings', alt: 'Sesame rings', words: 'food turkish bakery bread simit breakfast' },
  { name: 'sourdough-loaf', alt: 'A sourdough loaf', words: 'food bakery bread' },
  { name: 'spinach-borek', alt: 'Spinach börek', words: 'food turkish bakery pastry borek' },
  {
    name: 'sugar-cookies',
    alt: 'Sugar cookies',
    words: 'food bakery sweet dessert biscuit gift celebration',
  },
  { name: 'tulips', alt: 'Tulips', words: 'flowers bouquet spring gift love celebration' },
]

const GENERAL_WORDS = ['food', 'bakery', 'coffee', 'dessert', 'flowers']

/**
 * Each word here must match at least one photo through its `alt` or `words`, or a suggestion would
 * lead to an empty result.
 */
const OCCASIONS = [
  { keys: ['yilbasi', 'yilbasi-gecesi'], words: ['celebration', 'cookies', 'gift'] },
  { keys: ['sevgililer', 'kadinlar', 'anneler', 'ogretmenler'], words: ['flowers', 'gift', 'cake'] },
  { keys: ['babalar'], words: ['gift', 'coffee', 'breakfast'] },
  { keys: ['23nisan', 'okul'], words: ['cookies', 'cake', 'breakfast'] },
  { keys: ['1mayis', '19mayis', '15temmuz', '30agustos', '29ekim', '10kasim'], words: ['flowers'] },
  { keys: ['ramazan'], words: ['bread', 'dessert', 'pastry'] },
  {
    keys: ['ramazan-arife', 'ramazan-bayrami', 'kurban-arife', 'kurban-bayrami'],
    words: ['baklava', 'sweet', 'coffee'],
  },
]

const addressOf = (file: string) => `https://${PEXELS_IMAGE_HOST}/sandbox/${file}.jpg`

/** Each once, and the same in the singular as in the plural. */
const wordsOf = (text: string) =>
  new Set(
    text
      .toLowerCase()
      .match(/\p{L}+/gu)
      ?.map((word) => word.replace(/s$/, '')),
  )

/**
 * An occasion that is in no list, the empty default included, gets the general words.
 */
export function stockAccessFor(occasion = ''): StockAccess {
  const suggestions = OCCASIONS.find(({ keys }) => keys.includes(occasion))?.words ?? GENERAL_WORDS
  return { configured: true, provider: 'pexels', sample: true, suggestions }
}

/** The photos to which all of the words apply. */
export function findStockPhotos(query: string): StockPhoto[] {
  const asked = wordsOf(query)
  // The size is checked because an empty set is a subset of every set: a query such as '?' would
  // otherwise return all photos. 'Turkish  coffee' becomes {turkish, coffee}, and only the coffee
  // cup has both.
  const found = PHOTOS.filter(
    ({ alt, words }) => asked.size > 0 && asked.isSubsetOf(wordsOf(`${alt} ${words}`)),
  )
  // `large` stays a plain provider address, the form that `readStockImage` compares with. The
  // thumbnail and the link are wrapped by `proxyAddress`.
  return found.map(({ name, alt }) => ({
    id: name,
    thumb: proxyAddress(addressOf(`thumbnails/${name}`)),
    large: addressOf(name),
    alt,
    link: proxyAddress(addressOf(name)),
    credit: 'sandbox',
    provider: 'pexels',
  }))
}

/**
 * Finds the file by building the address of each photo in both sizes and comparing whole strings,
 * so nothing from the caller's address ever becomes part of a file name. An address with an added
 * query does not match either.
 */
export function readStockImage(address: string): Buffer<ArrayBuffer> | undefined {
  const file = PHOTOS.flatMap(({ name }) => [name, `thumbnails/${name}`]).find(
    (one) => addressOf(one) === address,
  )
  // The image comes as text with its base64 data after the first comma; only that part is decoded.
  return file ? Buffer.from(seedPhoto(file).split(',')[1] ?? '', 'base64') : undefined
}
