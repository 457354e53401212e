import { CUTOUTS, samplePath } from '#site/content/hero-photo.ts'

/** A product cut out of its photo, to stand on a counter. */
export function Cutout({ name, className }: { name: keyof typeof CUTOUTS; className: string }) {
  return <img src={samplePath(name)} {...CUTOUTS[name]} alt="" loading="lazy" className={className} />
}
