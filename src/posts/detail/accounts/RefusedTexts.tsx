/*
 * Compares the text as it would go out with the limit of each platform in the current run, and
 * warns about those it is too long for. Platforms in `SHORTENED_FOR` are passed over.
 */
import { defineTexts } from '#core/config/locale.ts'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'
import { SHORTENED_FOR } from '#platforms/rules/shorten.ts'
import { captionLimit } from '#platforms/rules/validate.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { targetLabel } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    refuse: 'Metni kısaltmazsan reddeder:',
    limit: (name: string, max: number) => `${name} (en fazla ${max} karakter)`,
  },
  en: {
    refuse: 'The text will be refused unless you shorten it:',
    limit: (name, max) => `${name} (up to ${max} characters)`,
  },
})

/** Names the accounts for which the text is too long and is not shortened, before it is sent to them. */
export function RefusedTexts() {
  const { own, run, isTextOpen } = usePostDetail()
  const texts = useTexts(TEXTS)
  // Taken from what is in the fields now, so the warning comes and goes while the person types.
  const typed = { caption: own.caption, hashtags: own.valueOf('hashtags') }
  const limitOf = (platform: string) => captionLimit(getPlatformRules(platform), true)
  // The limit itself still fits: with a limit of 500, a text of 500 characters passes and one of
  // 501 is named. The length is measured per platform, since `textToPublish` builds the text for
  // each.
  const refusing = run.plan.runnable.filter(
    (platform) =>
      isTextOpen &&
      !SHORTENED_FOR.includes(platform) &&
      textToPublish(typed, platform).length > limitOf(platform),
  )
  // The status element stays in place even when empty, because screen readers announce changes
  // reliably only inside a region that was already there.
  return (
    <div role="status" className="not-empty:mb-2">
      {refusing.length > 0 && (
        <State tone="warning">
          <span>
            {texts.refuse} {refusing.map((id) => texts.limit(targetLabel(id), limitOf(id))).join(', ')}
          </span>
        </State>
      )}
    </div>
  )
}
