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
