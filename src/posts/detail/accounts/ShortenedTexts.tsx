import type { PlatformId } from '#core/config/platforms.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { SHORTENED_FOR } from '#platforms/rules/shorten.ts'
import { ShortenedText } from '#platforms/rules/ShortenedText.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'

/** Half of what X takes, which weighs no letter more than twice: nothing this short makes the page load its counting. */
const SURELY_FITS = 140

/** What these accounts get of a text that is too long for them. One that is closed is shortened for all, others refuse. */
export function ShortenedTexts({ platforms }: { platforms: PlatformId[] }) {
  const { live, own, isTextOpen } = usePostDetail()
  const typed = { caption: own.caption, hashtags: own.valueOf('hashtags') }
  return platforms
    .filter((platform) => !live.includes(platform) && (SHORTENED_FOR.includes(platform) || !isTextOpen))
    .map((platform) => ({ platform, text: textToPublish(typed, platform) }))
    .filter(({ text }) => text.length > SURELY_FITS)
    .map((each) => <ShortenedText key={each.platform} {...each} />)
}
