import { defineTexts } from '#core/config/locale.ts'
import type { Post } from '#posts/post.ts'
import { type OwnChanges, storedValue } from './own-changes.ts'

/** What a page changes part by part, and what it stores at once. */
export const PART_NAMES = defineTexts({
  tr: {
    title: 'Başlık',
    caption: 'Gönderi açıklaması',
    hashtags: 'Etiketler',
    time: 'Yayın zamanı',
    accounts: 'Hesaplar',
    place: 'Konum',
    story: 'Hikâye',
    video: 'Video',
  },
  en: {
    title: 'Title',
    caption: 'Caption',
    hashtags: 'Hashtags',
    time: 'Publish time',
    accounts: 'Accounts',
    place: 'Location',
    story: 'Story',
    video: 'Video',
  },
})

type PartName = keyof typeof PART_NAMES.tr

function valueOf(post: Post, part: PartName): unknown {
  const { locationOff, place, alsoStory, videoUrl } = post
  if (part === 'place') return locationOff === undefined ? undefined : !locationOff && (place?.name ?? false)
  if (part === 'story') return alsoStory
  return part === 'video' ? videoUrl : storedValue(post, part)
}

/** Where the page now shows something else than before, which may lie far below. The hosted server tells less. */
export function partsWithNews(before: Post, now: Post, own: OwnChanges): PartName[] {
  return (Object.keys(PART_NAMES.tr) as PartName[]).filter((part) => {
    const value = valueOf(now, part)
    return !(part in own) && value !== undefined && value !== valueOf(before, part)
  })
}
