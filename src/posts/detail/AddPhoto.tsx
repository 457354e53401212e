/*
 * Renders the button for a post that needs a photo. The link is built anew on each render from the
 * edited values and not from the stored post, so text that is not saved yet goes along. prepare()
 * is called on the click that follows the link.
 */
import { Link } from '@tanstack/react-router'
import { ImagePlus } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { wholeText } from '#posts/post.ts'
import { usePostDetail } from './post-detail.ts'

const ADD_PHOTO = defineTexts({ tr: 'Fotoğraf ekle', en: 'Add a photo' })

/** Leads to the composer with the texts as they stand here. The post that is made there takes this draft's place. */
export function AddPhoto() {
  const { post, own, prepare, schedule } = usePostDetail()
  const label = useTexts(ADD_PHOTO)
  const hashtags = normalizeHashtagText(own.valueOf('hashtags'))
  // A wish of 2030-05-01T14:30 gives the date 2030-05-01 and the time 14:30; without a wish both
  // are undefined.
  const [date, time] = schedule.wish?.split('T') ?? []
  const link = composerLink({
    product: own.valueOf('title'),
    caption: wholeText({ platform: post.platform, caption: own.caption, hashtags }),
    date,
    time,
  })

  return (
    <Button asChild>
      <Link {...link} onClick={() => prepare()}>
        <ImagePlus /> {label}
      </Link>
    </Button>
  )
}
