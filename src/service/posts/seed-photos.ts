const PHOTOS = import.meta.glob<string>('./seed-photos/**/*.jpg', {
  query: '?inline',
  import: 'default',
  eager: true,
})

/** A sample picture as a data URL, by its name in `seed-photos/`. */
export const seedPhoto = (name: string) => PHOTOS[`./seed-photos/${name}.jpg`] ?? ''
