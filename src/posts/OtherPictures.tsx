/*
 * Shows the pictures that some platforms get instead of the post's own. Platforms with the same
 * pictures share one figure, whose caption names them all. Without a post, or without an entry for
 * any of the platforms, nothing appears.
 */
import { groupBy } from '#core/config/group-by.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { cx } from '#core/ui/cx.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import type { Post } from './post.ts'

const TEXTS = defineTexts({
  tr: { pictureFor: (names: string) => `${names} için görsel` },
  en: { pictureFor: (names) => `Picture for ${names}` },
})

interface OtherPicturesProps {
  post?: Pick<Post, 'pictures'>
  platforms: PlatformId[]
  isLarge?: boolean
}

/** What these platforms get in place of the post's picture. Whoever lets a post go out sees all of it. */
export function OtherPictures({ post, platforms, isLarge }: OtherPicturesProps) {
  const { pictures = {} } = post ?? {}
  const { pictureFor } = useTexts(TEXTS)
  // Two arrays with the same content are still different keys, so the addresses are joined into
  // one string: two platforms with `a` and `b` both give "a b" and share a group. Order matters,
  // as "b a" is another group. The filter comes first so that the `!` below holds.
  const byAddresses = groupBy(
    platforms.filter((id) => pictures[id]),
    (id) => pictures[id]!.join(' '),
  )
  // The group's key is split again to get the addresses back, so an address must not contain a
  // space. Within a group each address is also a React key and should occur once.
  return [...byAddresses].map(([addresses, ids]) => (
    <figure key={addresses} className="grid min-w-24 flex-1 justify-items-start gap-1">
      <figcaption className="text-smallest">
        {pictureFor(ids.map((id) => platformDisplayName(id)).join(', '))}
      </figcaption>
      <span className="flex w-full flex-wrap gap-2">
        {addresses.split(' ').map((address) => (
          <Photo
            key={address}
            src={address}
            alt=""
            className={cx(isLarge ? 'w-full' : 'w-24', '*:object-contain')}
          />
        ))}
      </span>
    </figure>
  ))
}
