/*
 * Shows the first broken rule among all targets, and the shortened text for the platforms that get
 * one. It hides through CSS while a preceding sibling marked as peer is open, and also when it has
 * no content.
 */
import { useDraft } from '#composer/draft/draft-store.ts'
import { State } from '#core/ui/status/State.tsx'
import { textsToSend } from '#platforms/caption/combined-caption.ts'
import { withOwnText } from '#platforms/caption/sections.ts'
import { SHORTENED_FOR } from '#platforms/rules/shorten.ts'
import { ShortenedText } from '#platforms/rules/ShortenedText.tsx'
import { takeShortened } from './custom-texts.ts'
import { useTargetChecks } from './use-target-checks.ts'

/** What own words break of the platforms' rules, and what is sent where they are too long. */
export function BrokenRule() {
  const { wish, checks } = useTargetChecks(useDraft())
  // Only the first error of the flattened list is kept, in the order of the checks.
  const [error] = checks.flatMap(({ errors }) => errors)
  const { targets, customTexts, readyCaption } = wish
  const sent = textsToSend(targets, customTexts, readyCaption)
  // Accepting a shortened text stores it as the platform's own, so a platform without its own text
  // gets no accept handler.
  const speaking = withOwnText(targets)
  return (
    <div className="mt-2 grid grid-cols-1 gap-2 peer-open:hidden empty:hidden">
      {error && <State tone="failed">{error}</State>}
      {targets
        .filter((platform) => SHORTENED_FOR.includes(platform))
        .map((platform) => (
          <ShortenedText
            key={platform}
            platform={platform}
            text={sent?.[platform] ?? ''}
            onAccept={speaking.includes(platform) ? (text) => takeShortened(platform, text) : undefined}
          />
        ))}
    </div>
  )
}
