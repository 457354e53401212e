export const HERO_PHOTO_FILES = [
  { path: '/samples/borek-360.webp', width: 360 },
  { path: '/samples/borek-720.webp', width: 720 },
] as const

/** The head's preload and the picture itself must agree in all three, or the photo is fetched twice. */
export const HERO_PHOTO = {
  src: HERO_PHOTO_FILES[0].path,
  srcSet: HERO_PHOTO_FILES.map(({ path, width }) => `${path} ${width}w`).join(', '),
  sizes: '(min-width: 1024px) 316px, 80vw',
}

/** Products cut out of their photos, in the size of their files. */
export const CUTOUTS = {
  'coffee-cup': { width: 256, height: 153 },
  'olive-oil': { width: 192, height: 612 },
  tulips: { width: 416, height: 540 },
}

/** The photos of the landing's examples, by the file that each is made from. */
export const EXAMPLE_PHOTOS = {
  'sourdough-loaf': 'sourdough-loaf.jpg',
  'linen-shirt': 'linen-shirt.svg',
  'espresso-cup': 'coffee-cup.jpg',
}
export const EXAMPLE_PHOTO_SIZE = { width: 480, height: 600 }

export type ExamplePhoto = keyof typeof EXAMPLE_PHOTOS

export const samplePath = (name: string) => `/samples/${name}.webp`
